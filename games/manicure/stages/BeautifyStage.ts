import { FOR_SURE, loadModel, type Node3 } from '#engine';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { PrefabPath } from '../names';
import { AudioVibrateManager } from '../sound/AudioVibrateManager';
import { copying } from './Design';
import { DesignStage } from './DesignStage';

/** An ornament floats below the nail and flies onto it at a touch. */
export class BeautifyStage extends DesignStage {
  /** Seven ornaments to copy from; they hover and fly together, one of them seen. */
  private templates: Node3 | null = null;
  /** The places of ornaments on the five fingers. */
  private handPoint: Node3 | null = null;
  private curZhuangshi: Node3 | null = null;

  protected override run(): void {
    void this.onLoadZhuangshi().then(() => this.onBeautify());
  }

  private async onLoadZhuangshi(): Promise<void> {
    const { drawNode } = this.design;
    const model = await loadModel(PrefabPath.zhuangshi, FOR_SURE);
    if (!model || !drawNode || drawNode.destroyed || this.templates) return;
    this.templates = model.root.at('zhuangshi/zhuangshiAll').clone(drawNode);
    this.handPoint = model.root.at('zhuangshi/HandPoint').clone(drawNode);
  }

  private onBeautify(): void {
    if (!this.templates) return;
    if (S.nSteps === 1) this.design.firstStep();
    else if (S.nSteps === 2) this.hover(this.templates);
    else if (S.nSteps === 4) this.fly(this.templates);
  }

  override pick(look: number): void {
    S.nSelectBeauty = look;
    this.changeBeauty();
  }

  /** An ornament has been picked: it hovers before the nail. */
  private changeBeauty(): void {
    if (!this.templates || S.nSteps !== 1) return;
    console.log('changeBeautychangeBeauty');
    this.curZhuangshi?.destroy();
    this.curZhuangshi = this.templates.child(S.nLookSelect)!.clone(this.templates);
    S.nSteps++;
    this.onBeautify();
  }

  private hover(templates: Node3): void {
    if (this.curZhuangshi) this.curZhuangshi.active = true;
    S.playAnimations(templates, 'idle');
    this.later(300, () => {
      if (!this.machine.mainLayer) return;
      S.nSteps = 3;
      this.machine.mainLayer.handSlip1(true);
      this.machine.ready();
    });
  }

  private fly(templates: Node3): void {
    S.playAnimations(templates, 'Move');
    this.machine.mainLayer?.handSlip1(false);
    this.later(670, () => {
      this.curZhuangshi?.destroy();
      this.curZhuangshi = null;
      this.addZhuangshi(this.design.finger, S.nLookSelect);
      console.log('atIndexatIndex', S.nCurFinger, this.design.child);
      AudioVibrateManager.inst.playVibrator(4);
      this.design.stepsOver(2300);
    });
  }

  /** Puts an ornament on a finger, 1 to 5. */
  private addZhuangshi(finger: number, index: number, shadow = true): void {
    const place = this.handPoint?.find(`Point${finger}`);
    const ornament = this.templates?.child(index);
    if (!place || !ornament) return;
    const copy = ornament.clone(place);
    copy.castShadow = shadow;
    copy.active = true;
  }

  override touchDown(): void {
    if (S.nSteps !== 3) return;
    S.nSteps = 4;
    this.onBeautify();
  }

  override follow(clip: string): void {
    S.playAnimations(this.handPoint, clip);
  }

  override copy(): void {
    this.changeOtherBeauty();
  }

  /** Puts the last ornament on the fingers that copy it. */
  private changeOtherBeauty(): void {
    if (!this.templates) return;
    for (const child of copying(ManicureRules.State_Beautify))
      this.addZhuangshi(child / 2, S.nSelectBeauty - 1, false); // seen from afar only
  }

  override leave(): void {
    this.templates = this.handPoint = this.curZhuangshi = null;
    super.leave();
  }
}
