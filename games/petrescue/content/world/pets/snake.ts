import { Color } from 'three';
import { Biped, type Brush, egg, type Lump, limb, pipe } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { PET_FACE } from './pet';

const COAT = '#a6d94e';
const BAND = new Color('#4fae6c');

/** 蛇: sits on itself, for want of legs. */
export function snake(): Biped {
  const one = new Biped({ tail: [0.34, 0.14, 0.1] });
  const turns = 15;
  const at = (i: number): Triple => {
    const angle = (i / turns) * Math.PI * 4.1 + 0.6;
    const out = 0.42 - (i / turns) * 0.2;
    return [Math.sin(angle) * out, 0.15 + (i / turns) * 0.42, Math.cos(angle) * out];
  };
  const coil: Lump[] = Array.from({ length: turns }, (_, i) =>
    limb(at(i), at(i + 1), 0.17, 0.17, i % 3 ? COAT : '#4fae6c', { bone: 'hips', melt: 0.012, blur: 0.01 }),
  );
  const neck = [
    limb([0, 0.5, 0], [0, 0.8, 0.02], 0.24, 0.2, COAT, { bone: 'hips', to: 'chest', melt: 0.1 }),
    limb([0, 0.8, 0.02], [0, 1.15, 0.02], 0.2, 0.18, COAT, { bone: 'chest', to: 'head', melt: 0.05 }),
  ];
  const throat: Brush = (point, _normal, color) => {
    if (point.y > 0.62 && point.z > 0.08 && Math.abs(point.x) < 0.13) color.set('#fff3b8');
  };
  one.body.bend([...coil, ...neck], 0.03, { brush: throat });
  one.body.bend(
    [
      limb([0.32, 0.13, 0.22], [0.62, 0.12, 0.22], 0.13, 0.08, COAT, { bone: 'tail' }),
      limb([0.62, 0.12, 0.22], [0.76, 0.26, 0.2], 0.08, 0.03, '#4fae6c', { bone: 'tail', melt: 0.04 }),
    ],
    0.03,
  );
  one.skull(
    [
      egg([0, 0.05, -0.02], [0.47, 0.42, 0.42], COAT),
      egg([0, -0.1, 0.1], [0.54, 0.27, 0.46], COAT, { melt: 0.2 }),
    ],
    undefined,
    (point, _normal, color) => {
      if (Math.hypot(point.x / 0.13, (point.y - 0.44) / 0.2) < 1 && point.z > -0.3) color.copy(BAND);
      if (point.y < -0.24) color.set('#fff3b8');
    },
  );
  one.face({
    ...PET_FACE,
    eyes: [0.25, 0.08],
    mouth: [0, -0.14],
    smile: 'smile',
    mouthSize: 1.8,
    cheeks: [0.42, -0.08],
  });
  one.wear(
    pipe(
      [
        [0, -0.2, 0.5],
        [0, -0.23, 0.62],
        [0, -0.22, 0.68],
      ],
      0.022,
    ).paint('#ff5f7a'),
    ...[-1, 1].map((s) =>
      pipe(
        [
          [0, -0.22, 0.67],
          [s * 0.03, -0.21, 0.73],
          [s * 0.07, -0.19, 0.77],
        ],
        0.016,
      ).paint('#ff5f7a'),
    ),
  );
  return one;
}
