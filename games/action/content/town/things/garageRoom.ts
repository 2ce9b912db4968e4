import { ball, drum, extrude, join, ring, type Shape, star } from '#content/model';
import { bead, brick, crate, letters, pane, plaque, slab } from '../kit/bits';
import { WHITE } from '../kit/palette';

const BLUE = '#3b62d0';
const YELLOW = '#ffc93f';

/**
 * The inside of a police garage, in which each new kind of officer is shown. Its origin is the foot of the back wall, and it
 * opens towards +z. Nothing stands further than 0.8 m from that wall: the lift comes up there.
 */
export function garageRoom(width: number, depth: number): Shape {
  const sideWall = (side: number, ...things: Shape[]) =>
    join(panelling(depth), things)
      .turn(0, -90 * side, 0)
      .at((side * width) / 2, 0, depth / 2);
  return join(
    panelling(width),
    [0, 1, 2].map((i) => locker(i).at(-2.15 + i * 0.62, 0, 0.3)),
    badge().at(0.55, 1.85, 0.02),
    desk().at(1.85, 0, 0.42),
    [-1, 1].map((side) =>
      join(
        sideWall(
          side,
          wantedPoster().at(side * -0.7, 1.65, 0.02),
          wantedPoster()
            .scale(0.7)
            .turn(0, 0, 7)
            .at(side * 0.6, 1.6, 0.02),
        ),
        bead(0.2, side > 0 ? '#ff4f5f' : '#4fb4ff', 1)
          .glow(0.8)
          .at(0.55 + side * 1.05, 2.2, 0.1),
      ),
    ),
  );
}

/** Blue below, with a chequered band. */
function panelling(long: number): Shape {
  const count = Math.round(long / 0.18);
  const square = long / count;
  return join(
    pane(long, 0.8, ['#7fb0f5', '#5b86e0']).gloss(0).at(0, 0.4, 0.02),
    Array.from({ length: count * 2 }, (_, i) => {
      const [column, row] = [i >> 1, i % 2];
      return pane(square, square)
        .paint((column + row) % 2 ? WHITE : BLUE)
        .gloss(0)
        .at((column + 0.5) * square - long / 2, 0.8 + (row + 0.5) * square, 0.02);
    }),
  );
}

const locker = (i: number): Shape =>
  join(
    slab(0.58, 1.7, 0.5, 0.05).paint(['#ff8f6a', YELLOW, '#5ccfb0'][i]),
    [1.45, 1.35, 1.25].map((y) => plaque(0.34, 0.05, 0.02, 0.01).at(0, y, 0.25).paint('#4a4678')),
    bead(0.05, WHITE).at(0.18, 0.85, 0.28),
  );

const badge = (): Shape =>
  join(
    drum(0.62, 0.06, { facets: 18, round: 0.02 }).turn(90, 0, 0).paint(BLUE),
    extrude(star(0.48), 0.08, { steps: 1 }).at(0, 0, 0.08).paint('#ffd24a').gloss(0.5),
  );

/** With doughnuts and a mug. */
const desk = (): Shape =>
  join(
    slab(1.3, 0.1, 0.72, 0.04).at(0, 0.72, 0).paint('#e0a060'),
    [-1, 1].map((side) =>
      slab(0.3, 0.72, 0.6, 0.04)
        .at(side * 0.45, 0, 0)
        .paint('#c9834f'),
    ),
    ['#ff8fb8', '#a8623a', '#ffe27a'].map((paint, i) =>
      ring(0.13, 0.06, { steps: 10, facets: 5 })
        .at(-0.3 + i * 0.02, 0.88 + i * 0.11, 0.1)
        .paint(paint),
    ),
    drum(0.09, 0.2, { facets: 8, round: 0.02 }).at(0.3, 0.82, 0.1).paint(WHITE),
  );

/** It shows the deer. */
const wantedPoster = (): Shape =>
  join(
    plaque(0.9, 1.1, 0.02, 0.01).paint('#fff0c8'),
    letters('通缉', 0.24, '#e0405a').at(0, -0.36, 0.03),
    ball([0.19, 0.17, 0.03], 10).at(0, 0.04, 0.03).paint('#ee9440'),
    ball([0.09, 0.06, 0.02], 8).at(0, -0.04, 0.055).paint(WHITE),
    bead(0.03, '#33263d').at(0, -0.02, 0.06),
    [-1, 1].map((side) =>
      join(
        bead(0.03, '#33263d').at(side * 0.08, 0.08, 0.05),
        ball([0.09, 0.05, 0.02], 6)
          .at(side * 0.24, 0.12, 0.03)
          .paint('#ee9440'),
        join(
          crate(0.04, 0.3, 0.02),
          brick(0.035, 0.16, 0.02, 0.005)
            .turn(0, 0, side * 50)
            .at(side * -0.05, 0.2, 0),
        )
          .turn(0, 0, side * -24)
          .at(side * 0.08, 0.17, 0.03)
          .paint('#a8673f'),
      ),
    ),
  );
