import type { Triple } from '#engine/scene/schema';
import type { Laid, Route } from '../course/lay';

/** A point of the line that a sensible player follows. */
export interface GuidePoint {
  /** On the ground. */
  position: Triple;
  /** The road's direction in degrees; 0 is +z. */
  heading: number;
  /** Metres of road from the start. */
  at: number;
  /** Metres a second that feel right here. */
  pace: number;
}

/** How closely the line is dotted. */
const STEP = 1;
const PACE = 10;

/** From the start to the finish, along the coins: they are laid where one should roll. */
export function guide(route: Route): GuidePoint[] {
  let start = 0;
  return route.pieces.flatMap((laid) => {
    const from = start;
    start += laid.length;
    const aside = sideways(laid);
    const count = Math.max(1, Math.round(laid.length / STEP));
    return Array.from({ length: count }, (_, i) => {
      const at = (i / count) * laid.length;
      const { position, euler } = laid.spot(at, aside(at));
      return { position, heading: euler[1], at: from + at, pace: laid.piece.pace ?? PACE };
    });
  });
}

/** How far right of the middle the coins lead at some place of a piece. */
function sideways({ piece }: Laid): (at: number) => number {
  const knots = piece.things
    .flatMap((thing) =>
      thing.kind === 'coins'
        ? [
            [thing.at, thing.x],
            [thing.to, thing.toX],
          ]
        : [],
    )
    .sort(([a], [b]) => a - b);
  return (at) => {
    const next = knots.findIndex(([knot]) => knot > at);
    if (next < 0) return knots.at(-1)?.[1] ?? 0;
    if (next === 0) return knots[0][1];
    const [[from, x], [to, toX]] = [knots[next - 1], knots[next]];
    return x + ((toX - x) * (at - from)) / (to - from);
  };
}
