import { QGameConfig } from '../data/QGameConfig';
import type { Wheel } from '../logic/QShareParam';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData, RULER } from './QGameData';

/** The kind of prize that follows the three tools. */
export const CHARACTER = 3;

export interface Prize {
  kind: number;
  count: number;
}

/** A spin whose prize has been stored, and has still to be shown. */
export interface Spin extends Prize {
  row: number;
  /** The character that was unlocked, if that is the prize. */
  character: number;
}

/** For players who have all characters. */
const INSTEAD: Prize = { kind: RULER, count: 2 };

/** What a row of the wheel would pay now. */
export function prizeOf(key: number, row: number): Prize {
  const [kind, count] = QGameConfig.dialDataCfg[key][row];
  const isGone = kind === CHARACTER && QGameData.instance.getCanUnlockedPlayerIndex() < 0;
  return isGone ? INSTEAD : { kind, count };
}

/** Counts the spin and stores its prize at once: the player may leave the game while the wheel turns. */
export function takeSpin({ key, row, isMainView }: Wheel): Spin {
  const data = QGameData.instance;
  const prize = prizeOf(key, row);
  const character = data.getCanUnlockedPlayerIndex();
  if (prize.kind === CHARACTER) data.setPlayerState(character, 1);
  else data.storePropCount(prize.kind, prize.count);
  if (isMainView) {
    data.leftMainLotteryCount = Math.max(0, data.leftMainLotteryCount - 1);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_DIAL_LOTTERY);
  }
  return { ...prize, row, character };
}
