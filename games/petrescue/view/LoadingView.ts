import { type Button, type Label, type ProgressBar, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QResMgr } from '../core/QResMgr';
import { QGameConfig } from '../data/QGameConfig';
import { QLanguage } from '../data/QLanguage';

class LoadingViewUI extends View {
  declare pbLevel: ProgressBar;
  declare lblLoad: Label;
  declare lblVersion: Label;
  declare btnRetry: Button;
}

/** The bar is never quite empty: something is happening. */
const HEAD_START = 0.1;

export class LoadingView extends QBaseUI<LoadingViewUI> {
  constructor() {
    super('LoadingViewUI', new LoadingViewUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.UPDATE_RES_LOADING_PROGRESS, this.progressHandler, this);
    QEventMgr.instance.register(QEventType.LOAD_RES_ERROR, this.loadResErrorHandler, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.UPDATE_RES_LOADING_PROGRESS, this.progressHandler, this);
    QEventMgr.instance.unregister(QEventType.LOAD_RES_ERROR, this.loadResErrorHandler, this);
  }

  protected override init(): void {
    this.view.lblVersion.text = `v${QGameConfig.GameVersion}`;
    this.view.lblLoad.text = QLanguage.LOADING_RES;
    this.view.btnRetry.on('click', this.onClickBtnRetry, this);
  }

  private progressHandler(progress: number): void {
    this.view.pbLevel.value = progress + HEAD_START;
  }

  private loadResErrorHandler(): void {
    this.view.lblLoad.text = QLanguage.LOAD_RES_FAIL;
    this.view.btnRetry.visible = true;
    // All that did arrive would show as a full bar.
    this.view.pbLevel.value = 0;
  }

  private onClickBtnRetry(): void {
    this.view.lblLoad.text = QLanguage.LOADING_RES;
    this.view.btnRetry.visible = false;
    this.view.pbLevel.value = HEAD_START;
    void QResMgr.instance.loadRes();
  }
}
