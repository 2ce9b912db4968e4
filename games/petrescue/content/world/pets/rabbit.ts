import { type Biped, ball, egg, limb } from '#content/model';
import { bowTie } from '../people/person';
import { ears, nose, PET_FACE, pet } from './pet';

/** 兔: one ear listens, the other one rests. */
export function rabbit(): Biped {
  const coat = '#fff1ee';
  const pink = '#ffb3c0';
  const one = pet({
    coat,
    girth: 0.92,
    cheeks: 0.96,
    ear: [0.2, 0.36, -0.02],
    muzzle: [egg([0, -0.15, 0.42], [0.14, 0.09, 0.08], '#ffffff')],
  });
  const [left, leftInside] = [
    [
      limb([0.2, 0.36, -0.02], [0.27, 0.8, -0.04], 0.12, 0.14, coat, { bone: 'earL' }),
      limb([0.27, 0.8, -0.04], [0.48, 0.92, 0.08], 0.14, 0.12, coat, { bone: 'earL', melt: 0.06 }),
      limb([0.48, 0.92, 0.08], [0.62, 0.72, 0.14], 0.12, 0.08, coat, { bone: 'earL', melt: 0.06 }),
    ],
    [limb([0.21, 0.45, 0.085], [0.262, 0.74, 0.095], 0.055, 0.075, pink, { bone: 'earL' })],
  ];
  const [right, rightInside] = ears(
    [
      limb([0.2, 0.36, -0.02], [0.28, 0.98, -0.05], 0.12, 0.15, coat),
      limb([0.28, 0.98, -0.05], [0.3, 1.12, -0.05], 0.15, 0.1, coat),
    ],
    [limb([0.215, 0.45, 0.085], [0.28, 0.99, 0.09], 0.055, 0.08, pink)],
  ).map((both) => both.filter(({ bone }) => bone === 'earR'));
  one.clay([...left, ...right]);
  one.clay([...leftInside, ...rightInside]);
  one.face({ ...PET_FACE, mouth: [0, -0.195], mouthSize: 0.85, blush: '#ff9fae' });
  one.wear(...nose(one, -0.1, 0.75, '#f27a8a'));
  one.body.ride('tail', ball(0.15, 14).at(0, 0.5, -0.36).paint('#ffffff'));
  one.body.ride('chest', ...bowTie('#59b7e8', '#2f8fc8'));
  return one;
}
