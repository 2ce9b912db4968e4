import { Animator, type Model, type Node3, Particles, timer } from '#engine';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { FULL_BAR } from '../scene/Hud';
import { changeToolT, FILE_TAB } from '../scene/toolSkins';
import { Stage } from './Stage';

const TICK_MS = 25;
/** Ticks for one side of the nail, and where the sides begin in the filing clip. */
const TICKS = 60;
const LEFT = 40;
const RIGHT = 130;
const STEP = FULL_BAR / 120;
/** The last frames of every filing clip, however long it is, are the way out. */
const OUT_FROM = 190 / 220;
const SLANTED = 3;
const SLANTED_LEFT = 3;

/** Filing: the file goes up one side and down the other, for as long as one presses. */
export class MillStage extends Stage {
  private millNode: Node3 | null = null;
  private curNail: Node3 | null = null;
  private index = 0;

  override enter(model: Model): void {
    this.millNode?.destroy();
    this.millNode = this.setUp(model);
    this.curNail = this.millNode.at(S.getNailNodeName('Nail_'));
    this.index = 0;
    this.onMilling();
  }

  onMilling(): void {
    const { curNail, millNode } = this;
    if (!curNail || !millNode) return;
    const { salon } = this.machine;
    if (S.nSteps === 1) {
      this.machine.hideNails();
      this.machine.polish.putOn(curNail.at('Worked/Nail'), curNail.at('Worked/Edge/Chips'));
      void changeToolT(curNail.at('Knife001/Knife002'), FILE_TAB);
      curNail.active = true;
      this.showFrames(0, 5);
      this.machine.updateLvPoint();
      this.after(500);
    } else if (S.nSteps === 2) {
      S.playAnimations(curNail, 'In');
      if (S.sNailShape === SLANTED_LEFT) S.playAnimations(salon.camareNode, 'mozhijia');
      this.later(1000, () => {
        S.nSteps++;
        this.machine.mainLayer?.handUIMove();
        this.onMilling();
      });
    } else if (S.nSteps === 3) {
      timer.loop(TICK_MS, this.machine, this.updateAni);
    } else if (S.nSteps === 5) {
      this.turnToOtherSide();
    } else if (S.nSteps === 7) {
      this.play(curNail, OUT_FROM, 1);
      this.machine.praise();
      S.playAnimations(salon.camareNode, 'mozhijiaBack');
      this.machine.curNailAll = millNode.at('NailShow');
      this.machine.polish.dressNails(this.machine.curNailAll);
      this.machine.after(1000, () => this.machine.checkFinish());
    }
  }

  private after(ms: number): void {
    this.machine.after(ms, () => {
      S.nSteps++;
      this.onMilling();
    });
  }

  private turnToOtherSide(): void {
    if (S.sNailShape >= SLANTED) {
      // A slanted nail has one edge, and it is done.
      S.nSteps = 7;
      this.onMilling();
      return;
    }
    this.showFrames(100, RIGHT);
    S.playAnimations(this.machine.salon.camareNode, 'mozhijia');
    S.nSteps = 6;
    this.later(1000, () => timer.loop(TICK_MS, this.machine, this.updateAni));
  }

  /** A moment of filing. */
  private readonly updateAni = (): void => {
    if (!S.bMouseMoving || (S.nSteps !== 4 && S.nSteps !== 6)) return;
    if (this.index < TICKS) {
      const from = (S.nSteps === 4 ? LEFT : RIGHT) + this.index;
      this.showFrames(from, from + 1);
      this.index++;
      this.machine.updateProgress(STEP);
      this.machine.onShocking(1);
      return;
    }
    this.index = 0;
    timer.clear(this.machine, this.updateAni);
    this.dust(false);
    S.nSteps++;
    this.onMilling();
  };

  private showFrames(from: number, to: number): void {
    const [frames] = ManicureRules.AniFrames[S.sNailShape];
    if (this.curNail && frames) this.play(this.curNail, from / frames, to / frames);
  }

  private play(nail: Node3, from: number, to: number): void {
    nail.get(Animator)?.play('Mill', { from, to, fade: 0 });
  }

  override touchDown(): void {
    if (S.nSteps === 3) {
      this.machine.mainLayer?.hideHandUI();
      S.nSteps = 4;
    }
    this.dust(S.nSteps === 4 || S.nSteps === 6);
  }

  override touchUp(): void {
    this.dust(false);
  }

  private dust(on: boolean): void {
    S.bParticling = on;
    for (const name of ['Dust1', 'Dust2']) {
      const puff = this.curNail?.at(`Knife001/${name}`).get(Particles);
      if (on) puff?.play();
      else puff?.stop();
    }
  }

  override hideNail(): void {
    if (this.curNail) this.curNail.active = false;
  }

  override leave(): void {
    this.millNode?.destroy();
    this.millNode = this.curNail = null;
  }
}
