import { Color } from 'three';

/** Colours are written as "#rrggbb", as a painter's palette gives them. */
export type Paint = string;

/** Between two colours: 0 = the first, 1 = the second. */
export function mix(from: Paint, to: Paint, share: number): Paint {
  return `#${new Color(from).lerp(new Color(to), share).getHexString()}`;
}

/** The ink of eyes, mouths and letters. Nothing is ever black. */
export const INK = '#33263d';
