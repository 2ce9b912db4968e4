import { type Paint, type Part, part, type Shape } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { brick, deeper } from '../town/kit/bits';
import { FADING } from '../town/things/looks';

/** One piece of what has burst. It spins around its own middle, so its shape sits there. */
export interface Fragment {
  shape: Shape;
  at: Triple;
  /** Falls out before the thing itself breaks. */
  loose?: true;
}

/** Metres: from further away nobody sees a piece, and nearer than this much of its own size half a wall fills the picture. */
const SEEN = 130;
const CLEAR = 0.6;

/** What takes the place of a thing that bursts; the game throws its children about. */
export const wreck = (name: string, fragments: Fragment[]): Part =>
  part(name).add(
    fragments.map(({ shape, at, loose }, i) => {
      const piece = part(`${loose ? 'loose' : 'piece'}${i}`, shape).at(...at);
      piece.extras.range = [Math.hypot(...shape.bounds().size) * CLEAR, SEEN];
      piece.material = FADING; // a felled tree's crown comes down around the deer
      return piece;
    }),
  );

export const chunk = (width: number, height: number, depth: number, paint: Paint): Shape =>
  brick(width, height, depth, Math.min(0.18, Math.min(width, height, depth) * 0.3))
    .paint(paint)
    .fade(deeper(paint));

/** `count` pieces in a circle, `away` metres from its middle. */
export const around = (count: number, away: number, height: number, make: (i: number) => Shape): Fragment[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    return {
      shape: make(i).turn(0, (angle * 180) / Math.PI, 0),
      at: [Math.sin(angle) * away, height, Math.cos(angle) * away],
    };
  });
