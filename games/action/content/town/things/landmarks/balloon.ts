import { ball, drum, join, type Paint, pipe } from '#content/model';
import { gores, slab, type Thing } from '../../kit/bits';
import { WHITE } from '../../kit/palette';

export const balloon =
  (one: Paint, two: Paint): Thing =>
  () =>
    join(
      gores(ball([4.2, 4.8, 4.2], 16), 8, [one, two]).at(0, 8.5, 0),
      drum(1.1, 0.5, { top: 1.7, facets: 12 }).at(0, 3.6, 0).paint(two),
      slab(1.4, 1.1, 1.4, 0.2).paint('#d9945c'),
      [
        [-1, -1],
        [1, -1],
        [-1, 1],
        [1, 1],
      ].map(([x, z]) =>
        pipe(
          [
            [x * 0.6, 1, z * 0.6],
            [x * 1.1, 3.9, z * 1.1],
          ],
          0.04,
          { steps: 1, facets: 4 },
        ).paint(WHITE),
      ),
    );
