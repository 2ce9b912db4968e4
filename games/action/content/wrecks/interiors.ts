import { drum, join, type Paint, type Shape } from '#content/model';
import { bead, brick, crate } from '../town/kit/bits';

/** What nobody was meant to see: it flies out when a house bursts. */
const sofa = (paint: Paint): Shape =>
  join(
    brick(1.9, 0.45, 0.85, 0.14).at(0, 0.3, 0).paint(paint),
    brick(1.9, 0.75, 0.3, 0.12).at(0, 0.7, -0.4).paint(paint),
    [-1, 1].map((x) =>
      brick(0.3, 0.66, 0.9, 0.12)
        .at(x * 0.95, 0.4, 0)
        .paint(paint),
    ),
    brick(0.5, 0.4, 0.16, 0.07).turn(-20, 14, 0).at(0.4, 0.7, -0.14).paint('#ffd23f'),
  );

const bath = (): Shape =>
  join(
    drum(0.62, 0.62, { top: 0.74, facets: 12, round: 0.12 })
      .scale(1.35, 1, 0.8)
      .paint('#fffaf2')
      .fade('#d6def5'),
    drum(0.6, 0.02, { facets: 12, round: 0.005 })
      .scale(1.3, 1, 0.76)
      .at(0, 0.6, 0)
      .paint('#8fe0f5')
      .gloss(0.8),
    bead(0.17, '#ffd23f', 1).at(0.2, 0.7, 0),
    bead(0.11, '#ffd23f', 1).at(0.32, 0.88, 0.02),
    [0, 1, 2].map((i) => bead(0.13, '#ffffff', 1).at(-0.3 - (i % 2) * 0.2, 0.68, i * 0.16 - 0.16)),
  );

const bed = (paint: Paint): Shape =>
  join(
    brick(1.4, 0.4, 2, 0.1).at(0, 0.3, 0).paint('#fffaf2'),
    brick(1.44, 0.2, 1.4, 0.09).at(0, 0.52, 0.3).paint(paint),
    brick(0.9, 0.22, 0.4, 0.1).at(0, 0.6, -0.72).paint('#d9f0ff'),
    brick(1.5, 1, 0.14, 0.06).at(0, 0.5, -1.02).paint('#c98a5e'),
  );

const piano = (): Shape =>
  join(
    brick(1.5, 1.2, 0.5, 0.08).at(0, 0.6, 0).paint('#6a4a86'),
    brick(1.5, 0.14, 0.4, 0.05).at(0, 0.66, 0.36).paint('#5a3f78'),
    [-3, -2, -1, 0, 1, 2, 3].map((i) =>
      crate(0.17, 0.04, 0.3)
        .at(i * 0.19, 0.73, 0.38)
        .paint('#fffaf2'),
    ),
  );

const fridge = (): Shape =>
  join(
    brick(0.85, 1.7, 0.75, 0.12).at(0, 0.85, 0).paint('#8fe0d0').fade('#4fb0b0'),
    crate(0.86, 0.03, 0.02).at(0, 1.15, 0.375).paint('#3f8f9a'),
    brick(0.06, 0.4, 0.08, 0.02).at(-0.3, 0.85, 0.4).paint('#fffaf2'),
    bead(0.08, '#ff5f6d').at(0.15, 1.4, 0.38),
  );

const plant = (): Shape =>
  join(
    drum(0.26, 0.4, { top: 0.34, facets: 9 }).paint('#ff8f5a'),
    [0, 1, 2, 3, 4].map((i) =>
      bead(0.24, i % 2 ? '#6fcf63' : '#5cb86a')
        .scale(0.5, 1.7, 0.5)
        .turn(26, i * 72, 0)
        .at(Math.sin(i * 1.26) * 0.16, 0.7, Math.cos(i * 1.26) * 0.16),
    ),
  );

const THINGS = [
  sofa('#ff8fb0'),
  bath(),
  bed('#5fb7d8'),
  piano(),
  fridge(),
  plant(),
  sofa('#5ccfb0'),
  bed('#ffb84a'),
];

/** Three things that nobody else in the row has. */
export function belongings(name: string): Shape[] {
  const first = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return [0, 3, 5].map((step) => THINGS[(first + step) % THINGS.length]);
}
