import type { Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import { nailPicture } from '../painters/nailPictures';
import { PatternPainter } from '../painters/PatternPainter';
import { DesignStage } from './DesignStage';

/** A pattern is wiped onto the nail with a pen. */
export class DrawStage extends DesignStage {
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
    this.scene.after(1000, () => {
      if (pen && !pen.destroyed) pen.active = false;
    });
    this.design.stepsOver(3000);
  }

  /** A pattern has been picked. */
  override pick(): void {
    const { drawNode } = this.design;
    const { pen } = this;
    if (!drawNode || !pen) return;
    S.bDrawed = false;
    const [ground, target] = [
      `res/image/start_${S.nCurFinger}.png`,
      `res/image/NailPicture_${S.nLookSelect + 1}.png`,
    ];
    void Promise.all([nailPicture(ground), nailPicture(target)]).then(([from, to]) => {
      if (!from || !to || drawNode.destroyed) return;
      S.curTool = pen;
      pen.active = true;
      this.scene.showSlider(true);
      this.scene.drawColor ??= new PatternPainter(this.scene, this.scene.curNailAll!, () => this.onDrawing());
      this.scene.drawColor.start(from, to);
    });
  }

  override remind(): void {
    if (S.nSteps === 1 && !S.bDrawed && this.pen?.active) this.scene.showSlider(true);
  }

  override touchDown(): void {
    this.scene.dismissSlider();
  }

  override copy(): void {
    this.scene.drawColor?.changeOtherT();
  }
}
