import { QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QGameConfig } from '../data/QGameConfig';
import { GUIDED_STEPS } from '../logic/QPlank';
import type { QPlatform } from '../logic/QPlatform';
import type { PlankWorld } from '../scenery/PlankWorld';
import { QUtil } from '../util/QUtil';
import type { Rescue } from './Rescue';

/** From the anchor of a plank to where its platform is measured from. */
const PLANK_OFFSET = 0.52;

/** The way ahead: the next platform, how far it is, and what waits on it. */
export class Road {
  /** Number of the gap before the player; 0 between runs. */
  stepCount = 0;
  plankStrenchSpeed = 0;
  randomDistance = 3;
  /** What waited on the platform just reached is offered to the player, who hasn't answered yet. */
  offering = false;

  constructor(
    private readonly world: PlankWorld,
    private readonly rescue: Rescue,
  ) {}

  /** An interrupted run stands where it stood. */
  resume(): void {
    const { world } = this;
    const data = QGameData.instance;
    const [step, size, , , , , score, revives, ...uses] = data.sceneRecoveryData as [
      number,
      number,
      ...number[],
    ];
    data.totalScore = score!;
    data.shareReviveFlag = revives!;
    data.maxUsePropTime = uses;
    this.stepCount = step;
    world.dress(world.current, step - 1, size);
    world.current.setRight(step % 2 === 1);
  }

  /** Another step: its platform rises, by chance, or as an interrupted run had it. */
  CreatePlatform(resume = false): void {
    const { world } = this;
    const saved = QGameData.instance.sceneRecoveryData;
    if (!resume) this.stepCount++;
    this.plankStrenchSpeed = QGameConfig.GetPlankSpeedByStep(this.stepCount);
    const [size, gap] = QGameConfig.getNewPlatformParam(this.stepCount);
    this.randomDistance = resume ? saved[2] : gap;
    const next = world.addPlatform(this.randomDistance, resume ? saved[3] : size, QUtil.getRandomInt(0, 2));

    this.rescue.cage(resume ? saved[4] : QGameConfig.getLockedPetIndexByStep(this.stepCount), next);
    const pet = this.rescue.waiting;
    if (pet >= 0) next.boxData = [0, 0, 0];
    else next.boxData = resume ? [saved[5], 0, 0] : QGameConfig.getBoxByStep(this.stepCount);
    if (next.boxData[0] === 1) world.box.create(next.transBoxPos);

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
    if (this.offering) return;
    const { current, next } = this.world;
    QGameData.instance.useUpRuler();
    QGameData.instance.setSceneRecoverData(
      this.stepCount,
      current.type,
      this.randomDistance,
      next!.type,
      this.rescue.waiting,
      next!.boxData[0],
    );
  }

  /** The offer was taken or declined. One for an earlier platform, whose video ended late, leaves this one open. */
  answer(): void {
    if (!this.offering || QUIMgr.instance.isOpen(UI.UI_GetPetTips)) return;
    this.offering = false;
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
