/** The rules of the salon: what the stages are called, how much work each asks for, what things cost. */
export class ManicureRules {
  /** Polishing: the dust comes off the nail. */
  static readonly State_Cut = 1;
  /** Base colour. */
  static readonly State_Swear = 2;
  /** Filing to shape. */
  static readonly State_Mill = 3;
  /** Design on one finger: a pattern wiped on … */
  static readonly State_Draw = 4;
  /** … a stencil … */
  static readonly State_Draw2 = 5;
  /** … or an ornament. */
  static readonly State_Beautify = 6;
  static readonly State_Finish = 7;

  /** Price class of the six tools of each shop tab; a class costs 1000 gold. */
  static readonly ToolType: Readonly<Record<number, readonly number[]>> = {
    1: [1, 1, 1, 1, 2, 2],
    2: [1, 1, 1, 1, 2, 2],
    3: [1, 1, 1, 1, 2, 2],
    4: [1, 1, 1, 1, 2, 2],
  };

  /** Frames of the filing clip, by nail shape: square (never filed), round, pointed, slanted left and right. */
  static readonly AniFrames = [[0], [220, 40, 130], [220, 40, 130], [130, 40], [130, 40]] as const;

  /** The glass of the polish bottle, by colour look from 0. */
  static readonly ColorVec3 = [
    '#ffd474',
    '#f6f8bb',
    '#fdddc3',
    '#f2bee3',
    '#eaf0bd',
    '#fe8e70',
    '#e9d2aa',
    '#a8e8ff',
    '#b9b0ff',
    '#b4b2b2',
    '#efdfea',
    '#dc47dc',
    '#b8ffb4',
  ] as const;

  /** The table top; each game draws one. */
  static readonly PlaneColor = ['#bfff80', '#ffda80', '#80fffa', '#ff80bf'] as const;

  /** Skin of the hand: rosy, brown, fair. Those between are in `people.ts`. */
  static readonly HandColor = ['#ffebeb', '#b8a19e', '#ffffff'] as const;

  /** Pixels to be painted, by pattern from 1. */
  static readonly DrawPixs: Readonly<Record<number, number>> = {
    1: 17933,
    2: 28000,
    3: 25851,
    4: 30000,
    5: 22000,
    6: 28000,
    7: 12597,
    8: 17845,
    9: 20862,
    10: 19196,
    11: 22772,
  };

  // Nothing in the game reads the four tables below.

  /** The hand's clip that brings each finger forward, from the thumb on. */
  static readonly ManAni = ['Show1', 'Show2', 'Show3', 'Show4', 'Show5'] as const;
  /** The camera at work, and over the finished hand: x, y, z, pitch, angle of view. */
  static readonly CameraDraw = [0.07, 0.55, 0.535, -72, 24] as const;
  static readonly CameraFinish = [0.07, 1.18, 0.645, -75, 30] as const;
  /** Sound files, for hosts that play no ogg. */
  static readonly Sound = [
    'bgm.mp3',
    'button.mp3',
    'Coins.mp3',
    'win.mp3',
    'prop1.mp3',
    'prop2.mp3',
    'prop3.mp3',
    'prop4.mp3',
  ] as const;
}
