import { storage } from '#engine';
import { inRange, RANGES, type Range } from '../data/ranges';

/** The phone's memory: one key for each value, lists with commas. What can't be meant counts as absent. */

type Key = keyof typeof RANGES;

/** false = there was no room for it; it counts in this page only. */
export function setItem(key: string, value: number | readonly (number | string)[]): boolean {
  return storage.set(key, String(value));
}

export function getItem(key: Key, fallback = 0): number {
  return numberOf(storage.get(key), fallback, RANGES[key]);
}

export function getParts(key: string): string[] {
  return storage.get(key)?.split(',').filter(Boolean) ?? [];
}

/** Reads over the list in place; what is not stored keeps its value. */
export function getListItem(key: Key, list: number[]): void {
  const parts = storage.get(key)?.split(',') ?? [];
  for (const i of list.keys()) list[i] = numberOf(parts[i], list[i], RANGES[key]);
}

/** A list that is right as a whole, or null. */
export function getWhole(key: string, ranges: readonly Range[]): number[] | null {
  const list = storage.get(key)?.split(',').map(Number) ?? [];
  return ranges.every((range, i) => inRange(list[i], range)) ? list : null;
}

function numberOf(text: string | null | undefined, fallback: number, range: Range): number {
  const number = text ? Number(text) : Number.NaN;
  return inRange(number, range) ? number : fallback;
}
