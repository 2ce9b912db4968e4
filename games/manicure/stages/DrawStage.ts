import { Animator, type Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import { nailPicture } from '../painters/nailPictures';
import { PatternPainter } from '../painters/PatternPainter';
import { DesignStage } from './DesignStage';
import { mayMove, PEN } from './toolReach';

/** Time for the list of looks to slide out. */
const APPLY_MS = 200;

/** A pattern is wiped onto the nail with a pen. */
export class DrawStage extends DesignStage {
  private drawColor: PatternPainter | null = null;

  private get pen(): Node3 | null {
    return this.design.drawNode?.at('Pen') ?? null;
  }

  protected override run(): void {
    this.onDrawing();
  }

  onDrawing(): void {
    if (S.nSteps === 1) {
      this.design.firstStep();
      return;
    }
    S.bPlayingAni = false;
    const { pen } = this;
    S.playAnimations(pen?.at('Pen001'), 'Out');
    this.machine.after(1000, () => {
      if (pen && !pen.destroyed) pen.active = false;
    });
    this.design.stepsOver(3000);
  }

  override pick(look: number): void {
    S.nSelectDraw = look;
    this.machine.after(APPLY_MS, () => this.changeDrawT());
  }

  /** A pattern has been picked: its guide appears on the nail, and the pen comes. */
  private changeDrawT(): void {
    const { drawNode } = this.design;
    const { pen } = this;
    if (!drawNode || !pen) return;
    const [ground, target] = [
      `res/image/start_${S.nCurFinger}.png`,
      `res/image/NailPicture_${S.nLookSelect + 1}.png`,
    ];
    void Promise.all([nailPicture(ground), nailPicture(target)]).then(([from, to]) => {
      if (!from || !to || drawNode.destroyed) return;
      S.curTool = pen;
      pen.active = true;
      pen.at('Pen001').get(Animator)?.play('In', { fade: 0 });
      this.machine.showSlider(true);
      this.drawColor ??= new PatternPainter(this.machine, this.machine.curNailAll!, pen, () =>
        this.onDrawing(),
      );
      this.drawColor.updateMode(from);
      this.drawColor.getTargetPixs(to);
      S.bDrawed = false;
      this.machine.ready();
    });
  }

  override remind(): void {
    if (S.nSteps === 1 && !S.bDrawed && this.pen?.active) this.machine.showSlider(true);
  }

  override touchDown(): void {
    this.machine.dismissSlider();
  }

  override drag(dx: number, dy: number): void {
    const { pen } = this;
    if (pen?.active && mayMove(pen, dx, dy, PEN)) this.drawColor?.onMouseMove2(dx, dy);
  }

  override copy(): void {
    this.drawColor?.changeOtherT();
  }

  override leave(): void {
    super.leave();
    this.drawColor = null;
  }
}
