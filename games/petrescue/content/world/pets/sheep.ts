import { Color } from 'three';
import { Biped, egg, type Lump, limb, soft } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { nose, PET_FACE } from './pet';

const WOOL = '#fff6e6';
const FACE = '#f7bf9f';

/** Small balls all over an egg, on the spiral that sunflowers use. */
function curls(
  center: Triple,
  size: Triple,
  count: number,
  radius: number,
  bone: string,
  keep: (...at: Triple) => boolean,
): Lump[] {
  return Array.from({ length: count }, (_, i): Triple => {
    const y = 1 - (2 * (i + 0.5)) / count;
    const out = Math.sqrt(1 - y * y);
    return [out * Math.cos(i * 2.4), y, out * Math.sin(i * 2.4)];
  })
    .filter((at) => keep(...at))
    .map((at) =>
      egg(
        at.map((value, axis) => center[axis] + value * size[axis]) as Triple,
        [radius, radius, radius],
        WOOL,
        { bone, melt: 0.035 },
      ),
    );
}

/** 羊: a cloud with a face. */
export function sheep(): Biped {
  const one = new Biped({ ear: [0.42, 0.02, -0.02] }).dress({
    torso: WOOL,
    arms: FACE,
    legs: '#7a5a66',
    feet: '#5a4352',
    girth: 0.9,
  });
  const shade = new Color('#e6c0cc');
  const belly = [limb([0, 0.5, 0], [0, 1, 0], 0.4, 0.35, WOOL, { bone: 'hips', to: 'chest' })];
  one.body.bend(
    [
      egg([0, 0.73, 0], [0.38, 0.32, 0.34], WOOL),
      ...curls([0, 0.71, 0], [0.36, 0.28, 0.33], 22, 0.15, 'chest', () => true),
    ],
    0.036,
    {
      weighBy: belly,
      brush: (point, _normal, color) => void color.lerp(shade, 0.6 * (1 - soft(0.35, 0.95, point.y))),
    },
  );
  one.skull([
    egg([0, 0, 0.04], [0.42, 0.4, 0.42], FACE),
    egg([0, -0.15, 0.12], [0.37, 0.26, 0.37], FACE, { melt: 0.2 }),
  ]);
  one.clay(
    [
      egg([0, 0.14, -0.1], [0.46, 0.37, 0.4], WOOL, { melt: 0.03 }),
      ...curls(
        [0, 0.1, -0.08],
        [0.43, 0.37, 0.41],
        24,
        0.165,
        'head',
        (_x, y, z) => y > -0.5 && !(z > 0.42 && y < 0.52) && !(z > 0.26 && y > 0.2 && y < 0.5),
      ),
    ],
    0.034,
    (point, _normal, color) => void color.lerp(shade, 0.45 * (1 - soft(-0.3, 0.25, point.y))),
  );
  one.clay(
    [-1, 1].map((s) =>
      limb([s * 0.42, 0.02, 0], [s * 0.72, -0.1, 0.03], 0.09, 0.11, FACE, { bone: s > 0 ? 'earL' : 'earR' }),
    ),
  );
  one.clay(
    [-1, 1].map((s) =>
      egg([s * 0.64, -0.075, 0.11], [0.1, 0.055, 0.035], '#ff9f94', {
        turn: [0, 0, -s * 20],
        bone: s > 0 ? 'earL' : 'earR',
      }),
    ),
    0.02,
  );
  one.face({ ...PET_FACE, eyes: [0.2, 0], cheeks: [0.3, -0.13], blush: '#ff8f86' });
  one.wear(...nose(one, -0.11, 0.8, '#c9655f'));
  return one;
}
