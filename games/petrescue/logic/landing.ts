import { QGameConfig } from '../data/QGameConfig';

interface Landing {
  /** 0 landed, -1 too short, 1 too long. */
  result: -1 | 0 | 1;
  /** How far from the plank's foot the player may walk before it gets dangerous. */
  safeLength: number;
  /** 1 to 4: how close the plank's end came to the middle of the platform. 0 when it missed. */
  multiplier: number;
}

/** Largest distance from the middle for each multiplier above 1. */
const CLOSE = [
  [0.11, 4],
  [0.3, 3],
  [0.5, 2],
] as const;

/** Judges a plank of `length` towards a platform whose middle is `distance` away from the plank's foot. */
export function judgeLanding(length: number, distance: number, halfSize: number): Landing {
  if (length < distance - halfSize) {
    return { result: -1, safeLength: Math.max(0.1, length - 0.5), multiplier: 0 };
  }
  if (length > distance + halfSize) return { result: 1, safeLength: length - 3 * halfSize, multiplier: 0 };
  const off = Math.abs(length - distance);
  const multiplier = CLOSE.find(([limit]) => off < limit)?.[1] ?? 1;
  return { result: 0, safeLength: length, multiplier };
}

export const walkSeconds = (distance: number): number => distance / QGameConfig.PlayerMoveSpeed;
