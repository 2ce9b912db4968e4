import { type Button, type Image, type Node, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QWxSDK } from '../core/QWxSDK';
import { QBIEvent } from '../data/QBIEvent';
import { QShareParam, ShareType } from '../logic/QShareParam';
import { GameState, QGamePlay } from '../run/QGamePlay';
import { QUtil } from '../util/QUtil';

class RankViewUI extends View {
  declare btnBack: Button;
  declare btnFriendRank: Image;
  declare btnGroupRank: Image;
  declare nodeList: Node;
  declare btnPre: Button;
  declare btnNext: Button;
  declare btnChallenge: Button;
}

const FRIENDS = 1;
const GROUP = 2;
const CHALLENGE = 4;

/** Friends and their best scores. Only a mini-game host can fill it, so inside the phone's app nothing opens it. */
export class RankView extends QBaseUI<RankViewUI> {
  private pageIndex = 1;
  private rankType = FRIENDS;
  private shareTicket = '';

  constructor() {
    super('RankViewUI', new RankViewUI());
  }

  protected override registerEvent(): void {
    QEventMgr.instance.register(QEventType.SHARE_SUCCESS, this.shareSuccessHandler, this);
    QEventMgr.instance.register(QEventType.SHARE_FAIL, this.shareFailHandler, this);
  }

  protected override unregisterEvent(): void {
    QEventMgr.instance.unregister(QEventType.SHARE_SUCCESS, this.shareSuccessHandler, this);
    QEventMgr.instance.unregister(QEventType.SHARE_FAIL, this.shareFailHandler, this);
  }

  protected override init(): void {
    const { view } = this;
    view.btnBack.on('click', this.leave, this);
    view.btnFriendRank.on('click', this.showFriends, this);
    view.btnGroupRank.on('click', this.askForGroup, this);
    view.btnPre.on('click', () => this.turnTo(Math.max(1, this.pageIndex - 1)));
    view.btnNext.on('click', () => this.turnTo(this.pageIndex + 1));
    view.btnChallenge.on('click', this.challenge, this);
  }

  /** 1 friends, 2 the group, 4 with a button to take up the challenge. */
  override setParam(flags: number): void {
    this.view.btnChallenge.visible = (flags & CHALLENGE) !== 0;
    if (flags & GROUP) this.askForGroup();
    else if (flags & FRIENDS) this.showFriends();
  }

  private showFriends(): void {
    this.showTab(FRIENDS);
    this.rankType = FRIENDS;
    this.turnTo(1);
  }

  /** Which group, the player tells by sharing with it. */
  private askForGroup(): void {
    this.showTab(GROUP);
    QWxSDK.instance.shareImage(QShareParam.create(ShareType.groupRank));
    QUtil.biReport(QBIEvent.clickRankGroupRank);
  }

  private shareSuccessHandler({ shareType, shareTicket }: QShareParam): void {
    if (shareType !== ShareType.groupRank) return;
    this.rankType = GROUP;
    this.shareTicket = shareTicket ?? '';
    this.turnTo(1);
  }

  private shareFailHandler({ shareType }: QShareParam): void {
    if (shareType === ShareType.groupRank) this.leave();
  }

  private showTab(tab: number): void {
    this.view.btnFriendRank.skin = `ui/haoyou-${tab === FRIENDS ? 2 : 1}.png`;
    this.view.btnGroupRank.skin = `ui/qun-${tab === GROUP ? 2 : 1}.png`;
  }

  private turnTo(page: number): void {
    this.pageIndex = page;
    const { nodeList } = this.view;
    const { x, y } = nodeList.toStage({ x: 0, y: 0 });
    const { rankType: type, shareTicket } = this;
    QWxSDK.instance.drawSharedCanvas(x, y, nodeList.width, nodeList.height);
    QWxSDK.instance.sendMsgToSub(JSON.stringify({ tag: 'showRankList', page, type, shareTicket }));
  }

  private challenge(): void {
    QWxSDK.instance.clearSharedCanvas();
    QUIMgr.instance.removeUI(UI.UI_Rank);
    QUIMgr.instance.removeUI(UI.UI_Main);
    QUIMgr.instance.createUI(UI.UI_Game);
    QGamePlay.instance.setGameState(GameState.starting);
  }

  private leave(): void {
    QWxSDK.instance.clearSharedCanvas();
    QUIMgr.instance.removeUI(UI.UI_Rank);
    QEventMgr.instance.sendEvent(QEventType.SHOW_RESULT_RANK);
  }
}
