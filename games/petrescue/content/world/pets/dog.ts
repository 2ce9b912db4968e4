import { type Biped, ball, egg, limb, ring } from '#content/model';
import { ears, nose, PET_FACE, patch, pet } from './pet';

/** 狗: already your friend. */
export function dog(): Biped {
  const coat = '#ffd9a0';
  const brown = '#b0703f';
  const one = pet({
    coat,
    belly: '#fff6e6',
    feet: '#fff6e6',
    hands: '#fff6e6',
    ear: [0.42, 0.34, -0.02],
    markings: patch([0.27, 0.04, 0.36], 0.2, brown),
    muzzle: [egg([0, -0.15, 0.42], [0.23, 0.16, 0.16], '#fff6e6')],
  });
  const [flaps] = ears(
    [
      limb([0.4, 0.34, -0.02], [0.6, 0.2, 0.04], 0.11, 0.15, brown),
      limb([0.6, 0.2, 0.04], [0.66, -0.1, 0.1], 0.15, 0.13, brown, { melt: 0.06 }),
    ],
    [],
  );
  one.clay(flaps);
  one.face({ ...PET_FACE, eyes: [0.235, 0.04], mouth: [0, -0.19] });
  one.wear(
    ...nose(one, -0.06, 1.35),
    one
      .skin()
      .stick(ball([0.055, 0.085, 0.03], 12), [0.0, -0.265], { lift: -0.004 })
      .paint('#ff7f8d'),
  );
  one.body.ride(
    'chest',
    ring(0.25, 0.05).scale(1.06, 1, 1).at(0, 0.99, 0).paint('#f0504a'),
    ball([0.085, 0.085, 0.03], 14).at(0, 0.88, 0.31).paint('#ffd24a').gloss(0.7),
  );
  one.body.bend(
    [
      limb([0, 0.5, -0.3], [0.04, 0.66, -0.5], 0.08, 0.08, coat, { bone: 'tail' }),
      limb([0.04, 0.66, -0.5], [0.1, 0.88, -0.46], 0.08, 0.05, '#fff6e6', { bone: 'tail', melt: 0.05 }),
    ],
    0.03,
  );
  return one;
}
