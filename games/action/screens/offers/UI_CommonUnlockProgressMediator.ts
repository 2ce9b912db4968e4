import { GreyImage, Image, timer } from '#engine';
import { UI_CommonUnlockProgress } from '../../framework/bindings/commonViews';
import { ECheckState } from '../../framework/start/SDK_Default';
import { MathEx } from '../../framework/utils/MathEx';
import { onClick } from '../onClick';
import { OfferMediator, type OnChosen, reviewState, watchVideo } from './OfferMediator';

export interface UnlockProgressOpenData {
  /** Percent. */
  startProgress: number;
  endProgress: number;
  /** Seconds. */
  tweenTime: number;
  iconPath?: string;
  /** 0: closed, or not there yet; 1: unlocked for a video; 2: unlocked. */
  onClose?: OnChosen;
}

const DONE = 100;

/** A picture fills: one is nearer to what it shows, or has it. */
export class UI_CommonUnlockProgressMediator extends OfferMediator<
  UI_CommonUnlockProgress,
  UnlockProgressOpenData
> {
  static readonly instance = new UI_CommonUnlockProgressMediator();
  protected readonly _classDefine = UI_CommonUnlockProgress;
  protected readonly hint = '请传入UnlockProgressOpenData用于初始化进度解锁界面';
  protected readonly defaults: UnlockProgressOpenData = { startProgress: 0, endProgress: 50, tweenTime: 1 };
  private passed = 0;

  private get needsVideo(): boolean {
    return reviewState() === ECheckState.NoGame;
  }

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    const { startProgress, iconPath, onClose } = this.data;
    ui.m_check_state.index = reviewState() === ECheckState.InCheck ? 1 : 0;
    const front = this.layPictures(iconPath);
    front.fillAmount = startProgress / 100;
    ui.m_text_progress.text = `${startProgress}%`;
    ui.m_btn_get.visible = false;
    onClick(ui.m_btn_get, async () => {
      if (!this.needsVideo) this.choose(onClose, 2);
      else if (await watchVideo()) this.choose(onClose, 1);
    });
    onClick(ui.m_btn_nothanks, () => this.choose(onClose, 0));
    this.passed = 0;
    timer.everyFrame(ui, () => this.fill(front));
  }

  /** Lays a grey copy over the placeholder, and over that the coloured one, which it returns. */
  private layPictures(iconPath: string | undefined): Image {
    const { m_icon_bg: place } = this.ui;
    const { x, y, width, height, anchorX, anchorY } = place;
    const parent = place.parent!;
    const skin = iconPath || place.skin;
    const front = new Image(skin);
    place.visible = false;
    for (const picture of [front, new GreyImage(skin)]) {
      Object.assign(picture, { x, y, width, height, anchorX, anchorY });
      parent.addAt(picture, parent.children.indexOf(place) + 1);
    }
    front.fillFrom = 'bottom';
    return front;
  }

  private fill(front: Image): void {
    const { startProgress, endProgress, tweenTime, onClose } = this.data;
    const { ui } = this;
    if (this.passed < tweenTime) {
      this.passed += timer.delta / 1000;
      const progress = MathEx.Lerp(startProgress, endProgress, this.passed / tweenTime);
      front.fillAmount = progress / 100;
      ui.m_text_progress.text = `${Math.round(progress)}%`;
      return;
    }
    timer.clearAll(ui);
    if (endProgress < DONE) {
      this.choose(onClose, 0);
      return;
    }
    ui.m_btn_get.m_bg_type.index = 1;
    ui.m_btn_get.m_btn_type.name = this.needsVideo ? 'video' : 'claim';
    ui.m_btn_get.visible = true;
    ui.m_show_close.play();
  }
}
