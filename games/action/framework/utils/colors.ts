/*
 * Turns hex texts into vectors of shares from 0 to 1, and shares or whole numbers up to 255 into
 * hex texts; shares get there by way of the 255 form.
 */
import { Vector3, Vector4 } from '#engine';

/** "#00bfff" and back. */

export function hexToRgb01(hex: string): Vector3 {
  const part = (at: number): number => Number.parseInt(hex.slice(at, at + 2), 16) / 255;
  return new Vector3(part(1), part(3), part(5));
}

export const hexToRgba01 = (hex: string): Vector4 => new Vector4(...hexToRgb01(hex), 1);

export const rgb255ToHex = (r: number, g: number, b: number): string =>
  `#${[r, g, b].map((part) => part.toString(16).padStart(2, '0')).join('')}`;

export const rgb01ToHex = (r: number, g: number, b: number): string => {
  // 0.5 becomes 128, written "80". Without the cap a share of 2 would be 510, which has three hex
  // digits.
  const part = (share: number): number => Math.min(255, Math.round(share * 255));
  return rgb255ToHex(part(r), part(g), part(b));
};

/** Changes the vector itself. */
export const rgb255Torgb01 = (rgb: Vector3): Vector3 => rgb.divideScalar(255);
