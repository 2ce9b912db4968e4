import { timer } from '#engine';
import type { UI_failView, UI_winView } from '../../framework/bindings/mainViews';
import { flyCoins } from '../flyCoins';
import { paySkinCoins } from '../leaveLevel';
import { Purse } from '../Purse';

/** The coins fly once the screen has come in. */
const COINS_MS = 300;

/** Pays what the fortune suit has earned, and shows it going into the screen's purse. */
export function showSuitPay(ui: UI_winView | UI_failView): void {
  ui.m_goldbar.m_btn_add.visible = false;
  new Purse(ui.m_goldbar);
  const coins = paySkinCoins();
  if (coins === 0) return;
  ui.m_suitPay.visible = true;
  ui.m_suitCoins.text = `+${coins}`;
  timer.once(COINS_MS, ui, () => flyCoins(ui.m_suitPay));
}
