import type { Model, Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import { getToolT } from '../scene/toolSkins';
import { PolisherTrigger } from './PolisherTrigger';
import { Stage } from './Stage';

/** Where the polisher waits, in its own z. */
const READY_Z = 0.365;

/** Polishing: the head of the tool takes twenty pieces of dust and ragged edge off the nail. */
export class CutStage extends Stage {
  private cutNode: Node3 | null = null;

  override enter(model: Model): void {
    this.cutNode?.destroy();
    this.cutNode = this.setUp(model);
    this.onCuting();
  }

  override begin(): void {
    this.machine.showSlider(true);
  }

  override remind(): void {
    if (S.nSteps === 1 && this.cutNode) this.machine.showSlider(true);
  }

  override touchDown(): void {
    this.machine.dismissSlider();
  }

  onCuting(): void {
    if (!this.cutNode) return;
    const polisher = this.cutNode.at('Polisher');
    polisher.active = true;
    S.curTool = polisher;
    const skin = getToolT(polisher);
    if (S.nSteps === 1) {
      polisher.position.set(0, 0, READY_Z);
      skin
        .at('Tool/zhuantou')
        .addScript(PolisherTrigger)
        .start(this.machine, polisher, skin, this.cutNode.at('NailPart').children, () => this.onCuting());
      if (S.bStart) this.machine.showSlider(true);
      return;
    }
    this.machine.praise();
    S.playAnimations(skin, 'Out');
    this.later(500, () => {
      this.leave();
      this.machine.showSlider(false);
      this.machine.checkFinish();
      this.machine.updateLvPoint();
    });
  }

  override leave(): void {
    if (S.curTool && S.curTool.parent === this.cutNode) S.curTool = null;
    this.cutNode?.destroy();
    this.cutNode = null;
  }
}
