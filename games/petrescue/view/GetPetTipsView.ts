import { type Button, type Image, type Label, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { QBIEvent } from '../data/QBIEvent';
import { QGameConfig } from '../data/QGameConfig';
import { QGameConst } from '../data/QGameConst';
import { QShareParam, ShareType } from '../logic/QShareParam';
import { QUtil } from '../util/QUtil';

class GetPetTipsViewUI extends View {
  declare iconPet: Image;
  declare imgPetState: Image;
  declare lblTitle: Label;
  declare lblDesc: Label;
  declare btnShare: Button;
  declare btnVideo: Button;
  declare btnClose: Button;
}

/** Models that have a wide picture. */
const WIDE = [1, 2, 6, 10, 11];
/** Pets, in rescue order, that ask for a video even where others may be shared for. */
const VIDEO_ONLY = [2, 4];

/** A pet's cage is open: shall it come along? */
export class GetPetTipsView extends QBaseUI<GetPetTipsViewUI> {
  private petIndex = 0;
  private openVideo = true;

  constructor() {
    super('GetPetTipsViewUI', new GetPetTipsViewUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.PUSH_VIDEO_AD_FAIL, this.pushVideoFail, this);
  }

  protected override init(): void {
    this.view.btnClose.on('click', this.onClickBtnClose, this);
    this.view.btnShare.on('click', () => this.ask((param) => QWxSDK.instance.shareImage(param)));
    this.view.btnVideo.on('click', () => this.ask((param) => QWxSDK.instance.playVideoAd(param)));
  }

  /** `index` counts in rescue order. */
  override setParam(index: number): void {
    const { view } = this;
    const model = QGameConfig.getPetResIndex(index);
    const wide = WIDE.includes(model);
    this.petIndex = index;
    view.imgPetState.visible = wide;
    view.iconPet.visible = !wide;
    if (wide) view.imgPetState.skin = `icon/npcc${model}.png`;
    else view.iconPet.skin = `icon/npc${model}.png`;
    view.lblTitle.text = QGameConst.PetName[model];
    view.lblDesc.text = '宠物让你的分数翻倍';
    this.chooseButton();
  }

  private chooseButton(): void {
    const { closeAllShare } = QGameData.instance;
    const video = closeAllShare || (this.openVideo && VIDEO_ONLY.includes(this.petIndex));
    this.view.btnVideo.visible = video;
    this.view.btnShare.visible = !video;
  }

  private pushVideoFail(): void {
    this.openVideo = false;
    this.chooseButton();
  }

  private get param(): QShareParam {
    return QShareParam.create(ShareType.pet, { petIndex: this.petIndex });
  }

  private ask(request: (param: QShareParam) => void): void {
    request(this.param);
    QUtil.biReport(QBIEvent.clickBtnUnlockPet);
  }

  private onClickBtnClose(): void {
    QUIMgr.instance.removeUI(UI.UI_GetPetTips);
    QEventMgr.instance.sendEvent(QEventType.SHARE_CANCEL, this.param);
  }
}
