import { Animator, type Node3, Script, timer, Vector3 } from '#engine';
import { EEffectType, ELifeState } from '../../world/data/enums';
import { EffectManager } from '../../world/effects/EffectManager';
import { splash } from '../../world/effects/splash';
import type { Deer } from './Deer';
import type { DeerNodes } from './DeerNodes';
import { EDeerAniName as Ani } from './EDeerAniName';

type Foot = 'leftFfoot' | 'leftBfoot' | 'rightFfoot' | 'rightBfoot';
/** When each hoof comes down, 0..1 of its clip. The first of a moment counts. */
const STEPS: Record<string, readonly [Foot, number][]> = {
  [Ani.walk]: [
    ['leftFfoot', 0.4],
    ['leftBfoot', 0],
  ],
  [Ani.run]: [
    ['leftFfoot', 0.1],
    ['leftBfoot', 0.55],
    ['rightFfoot', 0],
    ['rightBfoot', 0.8],
  ],
};

/** Dust under the hooves, and what follows when a clip has played out. */
export class DeerAniStateScirpt extends Script<Node3> {
  deer!: Deer;
  private clip = '';
  private progress = 0;

  override onAwake(): void {
    this.owner.get(Animator)!.on('end', (clip) => timer.afterFrames(1, this, this.onStateExit, clip), this);
  }

  override onDestroy(): void {
    timer.clearAll(this);
  }

  override onUpdate(): void {
    const { current, progress } = this.owner.get(Animator)!;
    const from = current === this.clip ? this.progress : progress;
    this.clip = current;
    this.progress = progress;
    const step = STEPS[current]?.find(([, mark]) => passed(mark, from, progress));
    if (step) this.stepDown(this.deer.nodes[step[0]], this.deer.nodes);
  }

  private stepDown(foot: Node3, { model }: DeerNodes): void {
    const effects = EffectManager.instance;
    const place = foot.worldPosition;
    if (this.deer.onWater) {
      splash(place);
      return;
    }
    void effects.PlayEffectById(EEffectType.shazi, 2, place);
    void effects.PlayEffectById(EEffectType.ptRunEf, 2, place, null, new Vector3(0, model.worldEuler.y, 0));
  }

  private onStateExit(ended: string): void {
    const { deer } = this;
    if (this.owner.get(Animator)!.current !== ended) return; // another has begun, and plays out itself
    switch (ended) {
      case Ani.bs:
      case Ani.bsAtt2:
      case Ani.bsAttSward:
      case Ani.att:
        deer.setMotion(ELifeState.idle, true);
        break;
      case Ani.bsAtt1:
        if (deer.lifeState === ELifeState.att) {
          deer.moveScript.faceStick(); // the next punches may go elsewhere
          deer.playAni(Ani.bsAtt1);
        } else {
          deer.playAni(Ani.bsAtt2);
          deer.arms.attSpecialAtt();
        }
        break;
      case Ani.jump:
        deer.playAni(Ani.fly);
        break;
      case Ani.bsJump:
        deer.playAni(Ani.bsFly);
    }
  }
}

const passed = (mark: number, from: number, to: number): boolean =>
  to >= from ? mark > from && mark <= to : mark > from || mark <= to;
