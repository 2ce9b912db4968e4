/** One colour family: everything moulded (buttons, frames, ribbons) is painted from a single tone. */
export interface Tone {
  /** Bright rim inside the upper edge. */
  shine: string;
  /** Face, from top to bottom. */
  top: string;
  bottom: string;
  /** The thickness below the face. */
  lip: string;
  /** Outline, and outline of captions on the tone. Never black: the hue's own dark. */
  ink: string;
}

const tone = (shine: string, top: string, bottom: string, lip: string, ink: string): Tone => ({
  shine,
  top,
  bottom,
  lip,
  ink,
});

export const TONES = {
  /** Start, continue, prices in coins. */
  sun: tone('#fff3a6', '#ffd23d', '#ffa51f', '#d96c0b', '#8f3d04'),
  /** Claim, confirm, on, selected. */
  leaf: tone('#dcffa8', '#86e04a', '#3fc052', '#1d8c43', '#0f5a30'),
  /** Plain claim, back, panel frame. */
  sky: tone('#c9f2ff', '#5fd0ff', '#2f9bf7', '#1a66c9', '#123f8c'),
  /** Title ribbon. */
  berry: tone('#ffd3e2', '#ff8db4', '#f75590', '#c22c68', '#841543'),
  /** Settings, prices in videos. */
  grape: tone('#e6d6ff', '#b18cff', '#8458f2', '#5a33bd', '#3a1c86'),
  /** Close, quit, danger. */
  coral: tone('#ffd9c7', '#ff8a6b', '#f2543f', '#b92f28', '#7a1616'),
  /** Disabled. */
  stone: tone('#f3f5fa', '#ccd3e0', '#aeb7c9', '#838da3', '#5c667d'),
  /** Quiet choice, arrows. Its captions are dark and without an outline. */
  milk: tone('#ffffff', '#ffffff', '#eef1fb', '#b9c0dc', '#4a3f7a'),
  pink: tone('#ffeaf2', '#ffb3cf', '#ff86b3', '#d95a8c', '#9c2f5f'),
  lilac: tone('#f6edff', '#d5baff', '#b592f5', '#845fcb', '#553391'),
  mint: tone('#e6fff6', '#9cebd0', '#5fd3b3', '#2f9f86', '#17695a'),
  /** Frames of planks. */
  wood: tone('#ffe6ba', '#efb273', '#d08a4a', '#99592b', '#5f3114'),
  night: tone('#7f93c9', '#46568a', '#2c3864', '#171f40', '#0e142c'),
} satisfies Record<string, Tone>;

export type ToneName = keyof typeof TONES;

/** Colours that all games share. */
export const COLORS = {
  text: '#43366f',
  quietText: '#6f6492',
  cream: '#fff9ee',
  cellEdge: '#eadcc6',
  cellLip: '#d9c9b0',
  shadow: '#1d1646',
  /** Behind live numbers, at 52 %. */
  glass: '#1c2450',
  /** Behind pop-ups, at 62 %. */
  dim: '#1b1450',
} as const;
