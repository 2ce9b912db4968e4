import { MaxMainLotteryCount, MaxPetCount, MaxPlayerCount, MaxUsePropTime } from './limits';

export type Range = readonly [min: number, max: number];

const ANY: Range = [0, 1e9];
const FLAG: Range = [0, 1];
const SIZE: Range = [0, 2];
const USES: Range = [0, MaxUsePropTime];
/** Rulers are counted like the other tools, but a run may use any number of them. */
const RULER_USES: Range = [-1e9, MaxUsePropTime];
const ZERO: Range = [0, 0];

/** Between what a stored value can lie. Anything else is damage, and the default counts. */
export const RANGES = {
  highScore: ANY,
  curUsePlayerIndex: [0, MaxPlayerCount - 1],
  curSharePersonCount: ANY,
  leftMainLotteryCount: [0, MaxMainLotteryCount],
  owedVideos: ANY,
  savedDay: [0, 6],
  listPetState: [0, 2],
  listPlayerState: FLAG,
  propCount: [0, 9999],
  propUnlockState: FLAG,
  propUnlockProgress: [0, 2],
  listSharedGroupCount: ANY,
} satisfies Record<string, Range>;

/** An interrupted run, number by number: see `QGameData.sceneRecoveryData`. One that can't be would start a run without ground. */
export const RUN_RANGES: readonly Range[] = [
  ANY,
  SIZE,
  [1, 20],
  SIZE,
  [-1, MaxPetCount - 1],
  FLAG,
  ANY,
  ANY,
  RULER_USES,
  USES,
  USES,
];

/** The same record after a miss, up to its score. */
export const ENDED_RUN_RANGES: readonly Range[] = [ZERO, ZERO, ZERO, ZERO, ZERO, ZERO, ANY];

export const inRange = (value: number, [min, max]: Range): boolean => value >= min && value <= max;
