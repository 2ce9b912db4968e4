import { type Biped, ball, drum, limb } from '#content/model';
import { ears, PET_FACE, pet } from './pet';

/** 猪: round on principle. */
export function pig(): Biped {
  const coat = '#ffb0bd';
  const deep = '#f27f98';
  const one = pet({
    coat,
    belly: '#ffd0d6',
    hands: deep,
    feet: deep,
    girth: 1.16,
    cheeks: 1.04,
    ear: [0.34, 0.38, 0.02],
  });
  const [outer] = ears(
    [
      limb([0.33, 0.38, 0], [0.46, 0.58, 0.06], 0.14, 0.1, coat),
      limb([0.46, 0.58, 0.06], [0.54, 0.44, 0.2], 0.1, 0.045, deep, { melt: 0.05 }),
    ],
    [],
  );
  one.clay(outer);
  one.face({
    ...PET_FACE,
    eyes: [0.26, 0.05],
    mouth: [0, -0.27],
    mouthSize: 0.9,
    smile: 'smile',
    cheeks: [0.43, -0.12],
    blush: '#ff7f98',
  });
  const snout = one.skin();
  one.wear(
    snout
      .stick(drum(0.17, 0.13, { round: 0.045, facets: 22 }).turn(90, 0, 0).scale(1.1, 0.86, 1), [0, -0.09], {
        lift: -0.02,
      })
      .paint('#ff93a6'),
    ...[-1, 1].map((s) =>
      snout.stick(ball([0.028, 0.045, 0.014], 10), [s * 0.062, -0.09], { lift: 0.11 }).paint('#b8486a'),
    ),
  );
  const curl = Array.from({ length: 9 }, (_, i): [number, number, number] => [
    Math.sin(i * 0.95) * 0.085,
    0.55 + Math.cos(i * 0.95) * 0.085,
    -0.36 - i * 0.026,
  ]);
  one.body.bend(
    curl.slice(1).map((to, i) => limb(curl[i], to, 0.036, 0.034, deep, { bone: 'tail', melt: 0.01 })),
    0.02,
  );
  return one;
}
