import { GameData } from '../../world/data/GameData';

/** Something that can be won. */
export interface RewardItem {
  /** 0: coins; otherwise a skin. */
  type: number;
  /** How many coins, or the skin's number. */
  value: number;
  icon: string;
}

export interface CommonRewardData {
  datas: readonly RewardItem[];
  /** The opener knows how to hand over a skin. */
  onGetSkin?: (id?: number) => void;
}

export const COINS = 0;
export const COIN_ICON = 'offer/coin.png';

export function payCoins(count: number): void {
  GameData.instance.coinCount += count;
  GameData.SaveToDisk();
}
