import { MathUtils } from 'three';
import type { ClipData, Triple } from '#engine/scene/schema';

export type Ease = 'soft' | 'in' | 'out' | 'even' | 'jump';
/** At that second the value is reached, by this road from the moment before. */
export type Key<V = Triple> = [second: number, value: V, ease?: Ease];

/** How one part moves, all on top of where it rests: metres, degrees (nod, turn, lean), factors. */
export interface Move {
  at?: Key[];
  turn?: Key[];
  scale?: Key[];
}

/** Moves parts as they are; for bodies that bend see `figure/`. */
export interface Clip extends ClipData {
  seconds: number;
  /** By name of the part: the animated part itself, or one below it. */
  moves: Record<string, Move>;
}

export const clip = (
  name: string,
  seconds: number,
  moves: Record<string, Move>,
  more: Omit<ClipData, 'name'> = {},
): Clip => ({ name, seconds, moves, ...more });

export const EASES: Record<Ease, (way: number) => number> = {
  soft: (way) => 0.5 - 0.5 * Math.cos(Math.PI * way),
  in: (way) => way ** 3,
  out: (way) => 1 - (1 - way) ** 3,
  even: (way) => way,
  jump: (way) => (way < 1 ? 0 : 1),
};

/** The value at a second; before the first key and after the last one it holds still. */
export function valueAt(keys: Key[], second: number): Triple {
  const next = keys.findIndex(([time]) => time > second);
  if (next === 0) return keys[0][1];
  if (next < 0) return keys[keys.length - 1][1];
  const [start, from] = keys[next - 1];
  const [end, to, ease = 'soft'] = keys[next];
  const way = EASES[ease]((second - start) / (end - start));
  return from.map((value, axis) => MathUtils.lerp(value, to[axis], way)) as Triple;
}
