import { Color } from 'three';
import type { Triple } from '#engine/scene/schema';
import { egg, type Lump, limb } from '../clay/lump';
import type { Paint } from '../color';
import { soft } from '../shape';
import { Biped } from './biped';

interface Curls {
  center: Triple;
  size: Triple;
  count: number;
  radius: number;
  color: Paint;
  bone?: string;
  /** Leaves the front free, but for a forelock. */
  face?: boolean;
}

const besideFace = ([_x, y, z]: Triple): boolean =>
  y > -0.5 && !(z > 0.42 && y < 0.52) && !(z > 0.26 && y > 0.2 && y < 0.5);

/** Wool: small balls all over an egg, on the spiral that sunflowers use. */
function curls({ center, size, count, radius, color, bone, face = false }: Curls): Lump[] {
  return Array.from({ length: count }, (_, i): Triple => {
    const y = 1 - (2 * (i + 0.5)) / count;
    const out = Math.sqrt(1 - y * y);
    return [out * Math.cos(i * 2.4), y, out * Math.sin(i * 2.4)];
  })
    .filter((at) => !face || besideFace(at))
    .map((at) =>
      egg(
        at.map((value, axis) => center[axis] + value * size[axis]) as Triple,
        [radius, radius, radius],
        color,
        { bone, melt: 0.035 },
      ),
    );
}

interface Woolly {
  wool: Paint;
  /** Of the wool, below. */
  shade: Paint;
  skin: Paint;
  legs: Paint;
  feet: Paint;
  /** Size of the curls: 1 is a lamb fresh from the brush. */
  curl?: number;
  grain?: number;
  armed?: boolean;
}

/** A cloud on two legs, with ears; its face and all that it wears are still to come. */
export function woolly({ wool, shade, skin, legs, feet, curl = 1, grain = 0.036, armed }: Woolly): Biped {
  const one = new Biped({ ear: [0.42, 0.02, -0.02], armed }).dress({
    torso: wool,
    arms: skin,
    legs,
    feet,
    girth: 0.9,
  });
  const deep = new Color(shade);
  const wide = 0.3 + curl * 0.06;
  const belly = [limb([0, 0.5, 0], [0, 1, 0], 0.4, 0.35, wool, { bone: 'hips', to: 'chest' })];
  one.body.bend(
    [
      egg([0, 0.73, 0], [wide + 0.02, wide - 0.04, wide - 0.02], wool),
      ...curls({
        center: [0, 0.71, 0],
        size: [wide, wide - 0.08, wide - 0.03],
        count: Math.round(22 / curl),
        radius: 0.15 * curl,
        color: wool,
        bone: 'chest',
      }),
    ],
    grain,
    {
      weighBy: belly,
      brush: (point, _normal, color) => void color.lerp(deep, 0.6 * (1 - soft(0.35, 0.95, point.y))),
    },
  );
  one.skull([
    egg([0, 0, 0.04], [0.42, 0.4, 0.42], skin),
    egg([0, -0.15, 0.12], [0.37, 0.26, 0.37], skin, { melt: 0.2 }),
  ]);
  one.clay(
    [
      egg([0, 0.14, -0.1], [0.46, 0.37, 0.4], wool, { melt: 0.03 }),
      ...curls({
        center: [0, 0.1, -0.08],
        size: [0.43, 0.37, 0.41],
        count: Math.round(24 / curl),
        radius: 0.165 * curl,
        color: wool,
        bone: 'head',
        face: true,
      }),
    ],
    grain,
    (point, _normal, color) => void color.lerp(deep, 0.45 * (1 - soft(-0.3, 0.25, point.y))),
  );
  one.clay(
    [-1, 1].map((s) =>
      limb([s * 0.42, 0.02, 0], [s * 0.73, -0.11, 0.03], 0.09, 0.115, skin, {
        bone: s > 0 ? 'earL' : 'earR',
      }),
    ),
  );
  return one;
}
