import { QGameData } from '../core/QGameData';
import { QGameConfig } from '../data/QGameConfig';
import { GUIDED_STEPS } from '../logic/QPlank';
import type { QPlatform } from '../logic/QPlatform';
import type { PlankWorld } from '../scenery/PlankWorld';
import { QUtil } from '../util/QUtil';
import type { Rescue } from './Rescue';

/** From the anchor of a plank to where its platform is measured from. */
const PLANK_OFFSET = 0.52;

/** What a player who has got to a platform may be offered: a pet, by its index, or the wheel in the chest. */
export type Offer = number | 'chest';

/** The way ahead: the next platform, how far it is, and what waits on it. */
export class Road {
  /** Number of the gap before the player; 0 between runs. */
  stepCount = 0;
  plankStrenchSpeed = 0;
  randomDistance = 3;
  /** The player hasn't answered yet. */
  offering: Offer | null = null;
  /** The plank over this gap has been mended, or is about to be. */
  isMended = false;

  constructor(
    private readonly world: PlankWorld,
    private readonly rescue: Rescue,
  ) {}

  /** An interrupted run stands where it stood. */
  resume(): void {
    const { world } = this;
    const data = QGameData.instance;
    const [step, size, , , , , score, revives, ruler, saw, hammer, mended] = data.sceneRecoveryData;
    data.totalScore = score;
    data.shareReviveFlag = revives;
    data.maxUsePropTime = [ruler, saw, hammer];
    this.isMended = mended === 1;
    this.stepCount = step;
    world.dress(world.current, step - 1, size);
    world.current.setRight(step % 2 === 1);
  }

  /** Another step: its platform rises, by chance, or as an interrupted run had it. */
  CreatePlatform(resume = false): void {
    const { world } = this;
    const saved = QGameData.instance.sceneRecoveryData;
    if (!resume) {
      this.stepCount++;
      this.isMended = false;
    }
    this.plankStrenchSpeed = QGameConfig.GetPlankSpeedByStep(this.stepCount);
    const [size, gap] = QGameConfig.getNewPlatformParam(this.stepCount);
    this.randomDistance = resume ? saved[2] : gap;
    const next = world.addPlatform(this.randomDistance, resume ? saved[3] : size, QUtil.getRandomInt(0, 2));

    this.rescue.cage(resume ? saved[4] : QGameConfig.getLockedPetIndexByStep(this.stepCount), next);
    const pet = this.rescue.waiting;
    if (pet >= 0) next.setBoxData([0, 0, 0]);
    else next.setBoxData(resume ? [saved[5], 0, 0] : QGameConfig.getBoxByStep(this.stepCount));

    next.jumpUp();
    world.cameraCtrl.moveCamera(QUtil.getMiddlePoint(world.current.place, next.place), this.randomDistance);
    this.showLine(next);
    this.save();
  }

  /**
   * An interrupted run goes on from here. Until an offer is answered, the step that led to it stays stored: whoever leaves
   * the game then is back before the cage, or the chest.
   */
  save(): void {
    if (this.offering !== null) return;
    const { current, next } = this.world;
    QGameData.instance.useUpRuler();
    QGameData.instance.setSceneRecoverData(
      this.stepCount,
      current.type,
      this.randomDistance,
      next!.type,
      this.rescue.waiting,
      next!.boxData[0],
      this.isMended,
    );
  }

  /** A revive has been paid for: whoever leaves the game before the player has got across finds the plank mended. */
  mend(): void {
    this.isMended = true;
    this.save();
  }

  /** An offer was taken or declined. An earlier one, whose video ended late, leaves the present one open. */
  answer(offer: Offer): void {
    if (offer !== this.offering) return;
    this.offering = null;
    this.save();
  }

  private showLine({ halfSize }: QPlatform): void {
    const { line, current } = this.world;
    line.setActive(this.stepCount <= GUIDED_STEPS);
    if (this.stepCount > GUIDED_STEPS) return;
    const toMiddle = this.randomDistance - PLANK_OFFSET;
    line.setParent(current.transPlankPos);
    line.setLength(toMiddle - 0.01, toMiddle - halfSize, toMiddle + halfSize);
    line.setColor('#ffffff');
  }
}
