import { type List, type Node, timer, tween } from '#engine';
import { UI_GameCenter, UI_item_gameBig } from '../../framework/bindings/commonViews';
import type { PromotedGame } from '../../framework/start/SDKADManager';
import { ZNSDK } from '../../framework/start/ZNSDK';
import { onClick } from '../onClick';
import { host, OfferMediator } from './OfferMediator';

/** The place for which games are recommended here. */
const PLACE = 5;
const CLOSE_AFTER_MS = 3000;
const NEXT_MS = 5000;
const GLIDE_MS = 400;
/** Units a tick. */
const CREEP = 0.4;
/** The top list holds the games over and over, this many times to each side: no drag reaches its ends. */
const LAPS = 50;

/** Other games: a row that moves on now and then, and a page that creeps. */
export class UI_GameCenterMediator extends OfferMediator<UI_GameCenter, object> {
  static readonly instance = new UI_GameCenterMediator();
  protected readonly _classDefine = UI_GameCenter;
  protected readonly hint = null;
  protected readonly defaults = {};
  private games: readonly PromotedGame[] = [];

  protected override _OnShow(): void {
    const { ui } = this;
    const games = ZNSDK.instance?.adManager.GetADListByLocationId(PLACE);
    if (!games) {
      console.error('获取广告ID失败GameCenter');
      this.Hide();
      return;
    }
    this.games = games;
    for (const list of [ui.m_topList, ui.m_centerList]) {
      list.render = (cell, index) => this.fill(cell, index);
      list.on('pick', (index: number) => this.jump(index));
    }
    ui.m_centerList.data = games;
    ui.m_topList.data = Array.from({ length: games.length * LAPS * 2 });
    ui.m_topList.scrollTo(games.length * LAPS);
    onClick(ui.m_btn_close, () => this.Hide());
    ui.m_btn_close.visible = false;
    timer.once(CLOSE_AFTER_MS, ui, () => {
      ui.m_btn_close.visible = true;
    });
    timer.loop(NEXT_MS, ui, () => this.moveOn(ui.m_topList));
    timer.everyFrame(ui, () => {
      ui.m_centerList.scroll = Math.min(ui.m_centerList.scroll + CREEP, ui.m_centerList.scrollRoom);
    });
    host().HideBannerAd();
  }

  private gameAt(index: number): PromotedGame {
    return this.games[index % this.games.length];
  }

  private jump(index: number): void {
    const { ad_appid, ad_path, ad_id } = this.gameAt(index);
    host()
      .NavigateToApp(ad_appid, ad_path, null, false, false, ad_id)
      .catch(() => {}); // the player thought better of it, and is still here
  }

  /** Glides on by one game. First it goes back to the same place of the middle lap, which looks no different. */
  private moveOn(list: List): void {
    if (this.games.length === 0) return;
    const lap = (list.scrollRoom + list.width) / (LAPS * 2);
    list.scroll = lap * LAPS + (list.scroll % lap);
    tween(list, { scroll: list.scroll + lap / this.games.length }, GLIDE_MS);
  }

  private fill(cell: Node, index: number): void {
    const { ad_name, ad_img, ad_dot, ad_count } = this.gameAt(index);
    const item = cell as UI_item_gameBig;
    item.m_title.text = ad_name;
    item.m_icon.m_icon.skin = ad_img;
    item.m_red.visible = Number(ad_dot) === 1;
    if (cell instanceof UI_item_gameBig) item.m_player.text = ad_count === undefined ? '' : `${ad_count}人玩`;
  }
}
