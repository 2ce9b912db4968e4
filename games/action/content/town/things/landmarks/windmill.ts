import { drum, join, lathe, type Shape } from '#content/model';
import { brick, crate, pane, slab } from '../../kit/bits';
import { NAVY, WHITE, WOOD } from '../../kit/palette';
import { around } from './parts';

export function windmill(): Shape {
  return join(
    lathe(
      [
        [4, 0],
        [3.9, 0.6],
        [3.3, 5],
        [2.7, 10.5],
      ],
      { facets: 14, sharp: true },
    )
      .paint('#fff0d6')
      .fade('#ffbf9a'),
    drum(3.2, 0.5, { facets: 16 }).at(0, 10.3, 0).paint(WHITE),
    drum(3.1, 2.8, { top: 0.3, facets: 14, round: 0.3 }).at(0, 10.7, 0).paint('#ff7a5c').fade('#d94a6a'),
    around(4, (i) => (i % 2 ? pane(1, 1.4).at(0, 6, 3.25).turn(-6, 0, 0) : pane(1, 1.4).at(0, 3.4, 3.6))),
    slab(1.7, 2.7, 0.5, 0.1).at(0, 0, 3.8).paint('#4a9fc8'),
    drum(0.45, 1.6, { facets: 10 }).turn(90, 0, 0).at(0, 11.4, 2.4).paint(NAVY),
  );
}

export const sails = (): Shape =>
  join(
    Array.from({ length: 4 }, (_, i) =>
      join(
        crate(0.24, 8.4, 0.16).paint(WOOD),
        brick(1.7, 6.4, 0.12, 0.05)
          .at(0.95, 5, 0)
          .paint(i % 2 ? WHITE : '#ffe0a8'),
      ).turn(0, 0, i * 90),
    ),
  );
