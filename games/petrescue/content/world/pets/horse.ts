import { type Biped, ball, egg, limb } from '#content/model';
import { ears, PET_FACE, pet } from './pet';

/** 马: the fringe is the best of it. */
export function horse(): Biped {
  const coat = '#c97f4a';
  const mane = '#ffe2a0';
  const one = pet({
    coat,
    hands: '#6a4038',
    feet: '#6a4038',
    cheeks: 0.9,
    ear: [0.26, 0.44, -0.06],
    markings: (point, _normal, color) => {
      if (point.z > 0.2 && Math.abs(point.x) < 0.07 + Math.max(0, point.y) * 0.08) color.set('#fff6e6');
    },
    muzzle: [egg([0, -0.2, 0.4], [0.27, 0.2, 0.26], '#ffe6cc')],
  });
  const [outer, inner] = ears(
    [limb([0.26, 0.42, -0.06], [0.36, 0.72, -0.06], 0.11, 0.035, coat)],
    [limb([0.27, 0.47, 0.02], [0.345, 0.65, 0.005], 0.055, 0.02, '#ffc4b0')],
  );
  one.clay(outer);
  one.clay(inner, 0.02);
  one.clay(
    [
      egg([0.02, 0.48, 0.26], [0.16, 0.15, 0.18], mane, { turn: [20, 0, -18] }),
      egg([0.1, 0.36, 0.4], [0.08, 0.14, 0.07], mane, { turn: [0, 0, 22], melt: 0.05 }),
      egg([0, 0.53, 0], [0.14, 0.15, 0.2], mane, { melt: 0.05 }),
      egg([0, 0.42, -0.3], [0.14, 0.2, 0.18], mane, { melt: 0.05 }),
      egg([0, 0.16, -0.46], [0.14, 0.2, 0.14], mane, { melt: 0.05 }),
      egg([0, -0.12, -0.46], [0.13, 0.18, 0.12], mane, { melt: 0.05 }),
    ],
    0.03,
  );
  one.face({
    ...PET_FACE,
    eyes: [0.25, 0.07],
    mouth: [0, -0.3],
    smile: 'smile',
    mouthSize: 1.1,
    cheeks: [0.4, -0.08],
  });
  const skin = one.skin();
  one.wear(
    ...[-1, 1].map((s) => skin.stick(ball([0.03, 0.042, 0.014], 8), [s * 0.1, -0.14]).paint('#a8685a')),
  );
  one.body.bend(
    [
      limb([0, 0.55, -0.3], [0, 0.62, -0.5], 0.08, 0.11, mane, { bone: 'tail' }),
      limb([0, 0.62, -0.5], [0, 0.26, -0.62], 0.11, 0.05, mane, { bone: 'tail', melt: 0.06 }),
    ],
    0.032,
  );
  return one;
}
