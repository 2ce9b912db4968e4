import { QGameData } from '../core/QGameData';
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
    const data = QGameData.instance;
    const saved = data.sceneRecoveryData;
    if (!resume) this.stepCount++;
    this.plankStrenchSpeed = QGameConfig.GetPlankSpeedByStep(this.stepCount);
    const [size, gap] = QGameConfig.getNewPlatformParam(this.stepCount);
    this.randomDistance = resume ? saved[2]! : gap;
    const next = world.addPlatform(this.randomDistance, resume ? saved[3]! : size, QUtil.getRandomInt(0, 2));

    this.rescue.cage(resume ? saved[4]! : QGameConfig.getLockedPetIndexByStep(this.stepCount), next);
    const pet = this.rescue.waiting;
    if (pet >= 0) next.boxData = [0, 0, 0];
    else next.boxData = resume ? [saved[5]!, 0, 0] : QGameConfig.getBoxByStep(this.stepCount);
    if (next.boxData[0] === 1) world.box.create(next.transBoxPos);

    next.jumpUp();
    world.cameraCtrl.moveCamera(QUtil.getMiddlePoint(world.current.place, next.place), this.randomDistance);
    this.showLine(next);
    data.setSceneRecoverData(
      this.stepCount,
      world.current.type,
      this.randomDistance,
      next.type,
      pet,
      next.boxData[0],
    );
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
