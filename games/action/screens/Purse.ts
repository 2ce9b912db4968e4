import { stopTweens, tween } from '#engine';
import type { UI_goldbar } from '../framework/bindings/mainViews';
import { GameData } from '../world/data/GameData';
import { EEventUI } from '../world/events/EEventUI';
import { MesManager } from '../world/events/MesManager';
import { FIRST_COIN_MS } from './flyCoins';

const COUNT_MS = 500;

/** Keeps a screen's coins up to date, whoever earns or spends them. */
export class Purse {
  private readonly shown = { coins: GameData.instance.coinCount };

  constructor(private readonly bar: UI_goldbar) {
    this.write();
    MesManager.instance.onUI(EEventUI.COINCHANGE, this, this.updateGoldbar);
    bar.once('removed', this.close, this);
  }

  updateGoldbar(): void {
    stopTweens(this.shown);
    const coins = GameData.instance.coinCount;
    // Earned coins are counted as they fly in.
    const delay = coins > this.shown.coins ? FIRST_COIN_MS : 0;
    tween(this.shown, { coins }, COUNT_MS, { delay, onUpdate: () => this.write() });
  }

  private write(): void {
    if (!this.bar.destroyed) this.bar.m_goldnum.text = String(Math.round(this.shown.coins));
  }

  private close(): void {
    stopTweens(this.shown);
    MesManager.instance.offUI(EEventUI.COINCHANGE, this, this.updateGoldbar);
  }
}
