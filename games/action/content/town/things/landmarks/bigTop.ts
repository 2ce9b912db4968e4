import { drum, join, lathe, type Shape } from '#content/model';
import { bead, facets, gores, pane } from '../../kit/bits';
import { WHITE } from '../../kit/palette';
import { around } from './parts';

/** A red and white tent. */
export function bigTop(): Shape {
  const striped = (shape: Shape): Shape => gores(shape, 16, ['#ff5f6d', WHITE]);
  return join(
    striped(
      lathe(
        [
          [8, 0],
          [8, 4.2],
        ],
        { facets: 16, sharp: true },
      ),
    ),
    striped(
      lathe(
        [
          [8.9, 3.7],
          [8.8, 4.3],
          [4.2, 7.2],
          [0.3, 10.8],
        ],
        { facets: 16, sharp: true },
      ),
    ),
    around(16, (i) => bead(0.5, i % 2 ? '#ffc93f' : '#4fa8e8').at(0, 3.8, 8.8)),
    drum(0.12, 3.5, { facets: 6 }).at(0, 10.5, 0).paint(WHITE),
    facets([
      [
        [0, 14, 0],
        [0, 12.6, 0],
        [2.2, 13.3, 0],
      ],
      [
        [0, 14, 0],
        [2.2, 13.3, 0],
        [0, 12.6, 0],
      ],
    ]).paint('#ffc93f'),
    pane(3.2, 3.2, ['#8a3a7a', '#5a2a6a']).gloss(0).at(0, 1.6, 7.95),
  );
}
