import { drum, join, type Part, part, pipe, type Shape } from '#content/model';
import { GONE, inhabitant } from './figures';
import { people } from './moves/people';
import { TOWNSFOLK } from './townsfolk';

/** Grown by whoever the deer wins over. Sits on the head. */
function antlers(): Shape {
  const branch = pipe(
    [
      [0.14, 0.3, 0],
      [0.26, 0.62, -0.02],
      [0.44, 0.86, 0.02],
      [0.46, 1.08, 0.08],
    ],
    0.05,
    { facets: 5, steps: 4 },
  );
  const tine = (y: number, x: number, out: number) =>
    drum(0.042, 0.3, { top: 0.02, facets: 5, round: 0.001 }).turn(0, 0, -out).at(x, y, 0);
  const one = join(branch, tine(0.62, 0.26, -18), tine(0.84, 0.4, 44))
    .paint('#a8673f')
    .fade('#ffe0b0', 0.5, 1.05);
  return join(one, one.mirror());
}

/** A townsperson as a prefab, with antlers to be. */
export function citizen(name: string): Part {
  const { make, size, hard, hat = 0 } = TOWNSFOLK[name];
  const { whole, figure } = inhabitant(name, make(), {
    clips: people,
    size,
    hard,
    solid: [0.8 * size, 1.85 * size, 0.7 * size],
  });
  const crown = part('Antlers', antlers())
    .at(0, 0.15 + hat, 0)
    .off();
  crown.extras.range = [0, GONE]; // else they float on when nobody sees the head any more
  figure.find('head')!.add(crown);
  return whole;
}
