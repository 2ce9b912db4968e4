import { type Biped, box, egg, limb } from '#content/model';
import { ears, nose, PET_FACE, pet } from './pet';

/** 鼠: mostly ears. */
export function mouse(): Biped {
  const coat = '#b4acd8';
  const one = pet({
    coat,
    belly: '#f4ecff',
    hands: '#ffc4c8',
    feet: '#ffb3bb',
    girth: 0.94,
    ear: [0.38, 0.3, -0.02],
    muzzle: [egg([0, -0.15, 0.42], [0.16, 0.11, 0.12], '#f4ecff')],
  });
  const [outer, inner] = ears(
    [egg([0.52, 0.44, -0.05], [0.31, 0.31, 0.08], coat, { turn: [0, 15, 0] })],
    [egg([0.52, 0.43, 0.01], [0.22, 0.22, 0.05], '#ffb3c4', { turn: [0, 15, 0] })],
  );
  one.clay(outer);
  one.clay(inner);
  one.face({ ...PET_FACE, mouthSize: 0.8 });
  one.wear(
    ...nose(one, -0.09, 0.85, '#ff7f9a'),
    box(0.07, 0.075, 0.03, { round: 0.012 }).at(0, -0.245, 0.5).paint('#ffffff'),
  );
  one.body.bend(
    [
      limb([0, 0.42, -0.3], [0.1, 0.3, -0.55], 0.05, 0.042, '#ffb3bb', { bone: 'tail' }),
      limb([0.1, 0.3, -0.55], [0.28, 0.5, -0.7], 0.042, 0.036, '#ffb3bb', { bone: 'tail', melt: 0.03 }),
      limb([0.28, 0.5, -0.7], [0.24, 0.8, -0.72], 0.036, 0.028, '#ffb3bb', { bone: 'tail', melt: 0.03 }),
    ],
    0.024,
  );
  return one;
}
