/** One level of "res/level/leveldata.json". */
export interface LevelData {
  /** Stages in play order, by the ids of `ManicureRules`. */
  GameState: number[];
  /** 1 square, 2 round, 3 pointed, 4 slanted left, 5 slanted right. */
  Shape: number;
  /** What the customer wants: the colour, then a look for each design stage. All counted from 1. */
  Task: number[];
  /** Finger of each design stage, as twice its number. */
  DrawAt?: number[];
  /** The last level of its group; it frees three looks … */
  UnlockLV?: number;
  /** … of these stages … */
  UnlockState?: number[];
  /** … with these numbers, from 1. */
  UnlockIndex?: number[];
  /** For each finger without a design stage: the stage whose last result it gets. */
  ChangeState?: number[];
  /** Picture of the stencils' colour. */
  targetPng?: string;
  targetIndex?: number;
  ChangeIndex?: number[];
}

/** By "L" and the level's number. */
export type LevelFile = Record<string, LevelData>;
