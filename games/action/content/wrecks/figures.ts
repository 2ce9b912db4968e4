import { pieces, thinTo } from '#content/model';
import { PANDA_SIZE, panda } from '../cast/bosses/panda';
import { whale } from '../cast/bosses/whale';
import type { Sculpture } from '../cast/figures';
import { mecha } from '../cast/mecha';
import type { Fragment } from './fragments';

/** Toys come apart at their joints. */
function apart({ frame, body }: Sculpture, size: number, triangles = 1800): Fragment[] {
  return [...pieces(thinTo(body.finish(triangles), triangles), frame.bones)].map(([bone, shape]) => {
    const { center } = shape.bounds();
    return {
      shape: shape.at(-center[0], -center[1], -center[2]).scale(size),
      at: frame.bones[bone].at.map((value, axis) => (value + center[axis]) * size) as Fragment['at'],
    };
  });
}

export const FIGURE_WRECKS: Record<string, () => Fragment[]> = {
  whale_break: () => apart(whale(), 1.9),
  panda_break: () => apart(panda(), PANDA_SIZE),
  MechaBreak: () => apart(mecha(), 1.3),
};
