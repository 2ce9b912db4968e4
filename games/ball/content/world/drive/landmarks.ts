import type { Triple } from '#engine/scene/schema';
import type { Laid, Route } from '../course/lay';
import type { Thing } from '../course/pieces';

/** Something on the road that one meets and has to deal with, or looks forward to. */
export interface Landmark {
  kind: string;
  /** Metres of road from the start, and its middle at the height of a ball or two. */
  at: number;
  position: Triple;
}

/** They show the way; nobody looks out for them. */
const SIGNS: Thing['kind'][] = ['coins', 'coin', 'arrows'];
/** Things closer together than this are met as one. */
const GROUP = 4;
const HEIGHT = 1;

/** All that there is to meet on a course, in order, with the finish gate at its end. */
export function landmarks(route: Route): Landmark[] {
  let start = 0;
  const met: Landmark[] = [];
  const meet = (laid: Laid, kind: string, at: number, x = 0) => {
    const [px, py, pz] = laid.spot(at, x).position;
    const last = met.at(-1);
    if (last && start + at - last.at < GROUP) return;
    met.push({ kind, at: start + at, position: [px, py + HEIGHT, pz] });
  };
  for (const laid of route.pieces) {
    const { piece, length } = laid;
    if (piece.kind === 'deck') meet(laid, piece.deck.move, length / 2);
    if (piece.kind === 'gap' && piece.length > 1.5) meet(laid, 'gap', length / 2);
    const things = piece.things.filter(({ kind }) => !SIGNS.includes(kind)).sort((a, b) => a.at - b.at);
    for (const thing of things) meet(laid, thing.kind, thing.at, 'x' in thing ? thing.x : 0);
    start += length;
  }
  const [x, y, z] = route.end.position;
  met.push({ kind: 'finish', at: start - 9, position: [x, y + HEIGHT, z - 9] });
  return met;
}
