import { type List, type Node, timer, tween } from '#engine';
import { UI_GameCenter, UI_item_gameBig } from '../../framework/bindings/commonViews';
import { CommonMediator } from '../../framework/overlays/CommonMediator';
import type { PromotedGame } from '../../framework/start/SDKADManager';
import { ZNSDK } from '../../framework/start/ZNSDK';
import { onClick } from '../onClick';
import { host } from './OfferMediator';

/** The place for which games are recommended here. */
const PLACE = 5;
const CLOSE_AFTER_MS = 3000;
const NEXT_MS = 5000;
const GLIDE_MS = 400;
/** Units a tick. */
const CREEP = 0.4;

/** Other games: a row that moves on now and then, and a page that creeps. */
export class UI_GameCenterMediator extends CommonMediator<UI_GameCenter> {
  static readonly instance = new UI_GameCenterMediator();
  protected readonly _classDefine = UI_GameCenter;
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
      list.data = games;
      list.on('pick', (index: number) => {
        const { ad_appid, ad_path } = games[index]!;
        host()
          .NavigateToApp(ad_appid, ad_path)
          .catch(() => {}); // the player thought better of it, and is still here
      });
    }
    onClick(ui.m_btn_close, () => this.Hide());
    ui.m_btn_close.visible = false;
    timer.once(CLOSE_AFTER_MS, ui, () => {
      ui.m_btn_close.visible = true;
    });
    timer.loop(NEXT_MS, ui, () => moveOn(ui.m_topList));
    timer.everyFrame(ui, () => {
      ui.m_centerList.scroll = Math.min(ui.m_centerList.scroll + CREEP, ui.m_centerList.scrollRoom);
    });
    host().HideBannerAd();
  }

  private fill(cell: Node, index: number): void {
    const { ad_name, ad_img, ad_dot, ad_count } = this.games[index]!;
    const item = cell as UI_item_gameBig;
    item.m_title.text = ad_name;
    item.m_icon.m_icon.skin = ad_img;
    item.m_red.visible = Number(ad_dot) === 1;
    if (cell instanceof UI_item_gameBig) item.m_player.text = `${ad_count}人玩`;
  }
}

/** After the last one it begins anew. */
function moveOn(list: List): void {
  const step = list.cell(0)?.width ?? list.width / 2;
  const scroll = list.scroll >= list.scrollRoom ? 0 : Math.min(list.scroll + step, list.scrollRoom);
  tween(list, { scroll }, GLIDE_MS);
}
