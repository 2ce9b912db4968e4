import { Color } from 'three';
import { type Biped, type Brush, ball, egg, limb } from '#content/model';
import { ears, nose, PET_FACE, pet } from './pet';

const STRIPE = new Color('#7a3f3a');

/** Bands that run round from the back and end in points before they meet. */
const stripes =
  (from: number, step: number, reach: number): Brush =>
  (point, _normal, color) => {
    const band = Math.abs((((((point.y - from) / step) % 1) + 1) % 1) - 0.5) * 2;
    const side = Math.abs(point.x) - reach + Math.max(0, -point.z) * 0.9;
    if (band < Math.min(0.42, side * 3.2)) color.copy(STRIPE);
  };

/** 虎: three strokes on the forehead, as it should be. */
export function tiger(): Biped {
  const coat = '#ffa040';
  const one = pet({
    coat,
    belly: '#fff3dc',
    ear: [0.38, 0.38, -0.04],
    brush: stripes(0.47, 0.17, 0.2),
    muzzle: [egg([0, -0.15, 0.41], [0.21, 0.14, 0.12], '#fff3dc')],
  });
  const [outer, inner] = ears(
    [egg([0.4, 0.43, -0.04], [0.17, 0.17, 0.1], coat)],
    [egg([0.4, 0.42, 0.045], [0.105, 0.105, 0.05], '#fff3dc')],
  );
  one.clay(outer);
  one.clay(inner);
  one.face({ ...PET_FACE, eyes: [0.24, 0.02] });
  const skin = one.skin();
  const stroke = (at: [number, number], width: number, lean = 0) =>
    skin.stick(ball([width, 0.032, 0.014], 12), at, { lean }).paint('#7a3f3a');
  one.wear(
    ...nose(one, -0.08, 1.1, '#e8606a'),
    ...[0, 1, 2].map((i) => stroke([0, 0.24 + i * 0.085], 0.15 - i * 0.03)),
    ...[-1, 1].flatMap((s) => [
      stroke([s * 0.5, 0.1], 0.075, s * 14),
      stroke([s * 0.52, -0.03], 0.06, s * 4),
    ]),
  );
  one.body.bend(
    [
      limb([0, 0.45, -0.3], [0.16, 0.5, -0.56], 0.075, 0.07, coat, { bone: 'tail' }),
      limb([0.16, 0.5, -0.56], [0.2, 0.74, -0.62], 0.07, 0.07, '#7a3f3a', {
        bone: 'tail',
        melt: 0.03,
        blur: 0.005,
      }),
      limb([0.2, 0.74, -0.62], [0.18, 0.92, -0.6], 0.07, 0.065, coat, {
        bone: 'tail',
        melt: 0.03,
        blur: 0.005,
      }),
    ],
    0.03,
  );
  return one;
}
