import { MathUtils, Vector3 } from 'three';
import type { ClipData, Triple } from '#engine/scene/schema';
import type { Part } from './part';
import { degrees } from './shape';

export type Ease = 'soft' | 'in' | 'out' | 'even' | 'jump';
/** At that second the value is reached, by this road from the moment before. */
export type Key = [second: number, value: Triple, ease?: Ease];

/** How one part moves, all on top of where it rests: metres, degrees (nod, turn, lean), factors. */
export interface Move {
  at?: Key[];
  turn?: Key[];
  scale?: Key[];
}

/** One property of one part over time, as the file wants it. */
export interface Track {
  part: Part;
  path: 'translation' | 'rotation' | 'scale';
  times: number[];
  /** One after the other; turns as quaternions. */
  values: number[];
}

export interface Clip extends ClipData {
  tracks(animated: Part): Track[];
}

/** Samples a second; enough for any swing, and what runs straight is thinned out again when written. */
const RATE = 30;

/**
 * Moves parts as they are, by name: the animated part itself or those below it. (For bodies that bend see `figure/`.)
 * `clip('open', 1, { Lid: { turn: [[0.2, [0, 0, 0]], [1, [-110, 0, 0], 'out']] } })`
 */
export function clip(
  name: string,
  seconds: number,
  moves: Record<string, Move>,
  more: Omit<ClipData, 'name'> = {},
): Clip {
  const steps = Math.max(1, Math.round(seconds * RATE));
  const times = Array.from({ length: steps + 1 }, (_, i) => (i / steps) * seconds);
  return {
    name,
    ...more,
    tracks: (animated) =>
      Object.entries(moves).flatMap(([partName, move]) => {
        const part = animated.find(partName);
        if (!part) throw new Error(`${animated.name}: clip ${name} moves "${partName}", which isn't there`);
        return moveTracks(part, move, times);
      }),
  };
}

function moveTracks(part: Part, { at, turn, scale }: Move, times: number[]): Track[] {
  const track = (path: Track['path'], keys: Key[], value: (now: Vector3) => number[]): Track => ({
    part,
    path,
    times,
    values: times.flatMap((time) => value(new Vector3(...valueAt(keys, time)))),
  });
  return [
    ...(at ? [track('translation', at, (now) => now.add(new Vector3(...part.position)).toArray())] : []),
    ...(turn
      ? [track('rotation', turn, (now) => degrees(now.add(new Vector3(...part.euler)).toArray()).toArray())]
      : []),
    ...(scale ? [track('scale', scale, (now) => now.multiply(new Vector3(...part.size)).toArray())] : []),
  ];
}

export const EASES: Record<Ease, (way: number) => number> = {
  soft: (way) => 0.5 - 0.5 * Math.cos(Math.PI * way),
  in: (way) => way ** 3,
  out: (way) => 1 - (1 - way) ** 3,
  even: (way) => way,
  jump: (way) => (way < 1 ? 0 : 1),
};

/** Before the first key and after the last one it holds still. */
function valueAt(keys: Key[], second: number): Triple {
  const next = keys.findIndex(([time]) => time > second);
  if (next === 0) return keys[0][1];
  if (next < 0) return keys[keys.length - 1][1];
  const [start, from] = keys[next - 1];
  const [end, to, ease = 'soft'] = keys[next];
  const way = EASES[ease]((second - start) / (end - start));
  return from.map((value, axis) => MathUtils.lerp(value, to[axis], way)) as Triple;
}
