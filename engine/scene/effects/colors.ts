import { Color } from 'three';

const known = new Map<string, Color>();

/** As written, not as light: flat pieces are drawn after tone mapping. */
export function colorOf(text: string): Color {
  const color = known.get(text) ?? new Color(text).convertLinearToSRGB();
  known.set(text, color);
  return color;
}

/** Colours at even steps over a life, blended. */
export function colorAt(into: Color, steps: readonly string[], age: number): Color {
  const at = age * (steps.length - 1);
  const i = Math.min(Math.floor(at), steps.length - 1);
  into.copy(colorOf(steps[i]));
  return steps[i + 1] ? into.lerp(colorOf(steps[i + 1]), at - i) : into;
}
