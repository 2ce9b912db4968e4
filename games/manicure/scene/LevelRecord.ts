/** Number of a stage: 1 polish, 2 base colour, 3 file, 4 pattern, 5 stencil, 6 ornament. */
export type StageId = 1 | 2 | 3 | 4 | 5 | 6;

/** One level of "res/level/leveldata.json". */
export interface LevelRecord {
  /** Stages in the order of play: first the whole nail (1 to 3), then one stage (4 to 6) for each entry of `DrawAt`. */
  GameState: StageId[];
  /** 1 square, 2 round, 3 pointed, 4 and 5 slanted. */
  Shape: number;
  /** Looks that the customer asks for: the colour, then one for each entry of `DrawAt`; counted from 1. */
  Task: number[];
  /** Nails that are decorated, as child numbers of the nails' node: 2, 4, 6, 8, 10 for finger 1 to 5. */
  DrawAt?: number[];
  /** Last level of the group whose end frees three looks. */
  UnlockLV?: number;
  /** The three looks: stage of each, and its number there. */
  UnlockState?: StageId[];
  UnlockIndex?: number[];
  /** For fingers nobody worked on: the stage whose last result they copy. */
  ChangeState?: StageId[];
  /** Colour that is pushed over the stencil. */
  targetPng?: string;
  targetIndex?: number;
  ChangeIndex?: number[];
}
