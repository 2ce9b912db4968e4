import { type Biped, egg, woolly } from '#content/model';
import { nose, PET_FACE } from './pet';

/** 羊: a cloud with a face. */
export function sheep(): Biped {
  const one = woolly({
    wool: '#fff6e6',
    shade: '#e6c0cc',
    skin: '#f7bf9f',
    legs: '#7a5a66',
    feet: '#5a4352',
  });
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
