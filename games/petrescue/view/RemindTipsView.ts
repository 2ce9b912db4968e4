import { type Image, type Label, tween, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QSequence } from '../util/QSequence';

class RemindTipsUI extends View {
  declare transTips: Image;
  declare lblContent: Label;
}

/** A short message that goes by itself. A new one takes the place of the last, and has what is left of its second. */
export class RemindTipsView extends QBaseUI<RemindTipsUI> {
  private sequence: QSequence | null = null;

  constructor() {
    super('RemindTipsUI', new RemindTipsUI());
  }

  protected override init(): void {
    tween(this.view.transTips, { scaleX: 1, scaleY: 1 }, 200);
  }

  override setParam(text: string): void {
    this.view.lblContent.text = text;
    this.view.transTips.width = text.length * 30 + 70;
    if (this.sequence) return;
    this.sequence = QSequence.create().add(1, this.close, this);
    this.sequence.start();
  }

  private close(): void {
    QUIMgr.instance.removeUI(UI.UI_RemindTips);
  }

  protected override doDestroy(): void {
    this.sequence?.destroy();
  }
}
