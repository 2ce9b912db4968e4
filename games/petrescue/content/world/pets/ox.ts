import { type Biped, ball, egg, limb, ring } from '#content/model';
import { brushes, ears, PET_FACE, patch, pet } from './pet';

/** 牛: patches, a bell, and a nose to lean on. */
export function ox(): Biped {
  const dark = '#6a4a5c';
  const one = pet({
    coat: '#fffaf2',
    hands: dark,
    feet: dark,
    girth: 1.12,
    ear: [0.46, 0.22, -0.02],
    brush: brushes(
      patch([0.3, 0.78, 0.12], 0.19, dark),
      patch([-0.3, 0.55, 0.16], 0.2, dark),
      patch([0.1, 0.7, -0.34], 0.22, dark),
    ),
    markings: brushes(patch([0.3, 0.12, 0.3], 0.26, dark), patch([-0.36, 0.4, -0.1], 0.22, dark)),
    muzzle: [egg([0, -0.19, 0.38], [0.33, 0.19, 0.2], '#ffb9b0')],
  });
  const [outer, inner] = ears(
    [limb([0.48, 0.22, -0.02], [0.76, 0.16, 0], 0.09, 0.12, '#fffaf2')],
    [egg([0.7, 0.165, 0.085], [0.12, 0.07, 0.045], '#ffb3ad')],
  );
  one.clay(outer);
  one.clay(inner);
  one.clay(
    [-1, 1].flatMap((s) => [
      limb([s * 0.24, 0.42, -0.02], [s * 0.42, 0.58, 0], 0.09, 0.07, '#ffe2b0'),
      limb([s * 0.42, 0.58, 0], [s * 0.4, 0.76, 0.02], 0.07, 0.03, '#ffe2b0', { melt: 0.05 }),
    ]),
  );
  one.face({ ...PET_FACE, eyes: [0.24, 0.08], mouth: [0, -0.28], mouthSize: 1.1, cheeks: null });
  const skin = one.skin();
  one.wear(
    ...[-1, 1].map((s) => skin.stick(ball([0.035, 0.048, 0.015], 10), [s * 0.12, -0.13]).paint('#b05a66')),
  );
  one.body.ride(
    'chest',
    ring(0.26, 0.045).scale(1.06, 1, 1).at(0, 0.99, 0).paint('#e8503f'),
    ball(0.1, 14).at(0, 0.89, 0.3).paint('#ffd24a').gloss(0.8),
  );
  return one;
}
