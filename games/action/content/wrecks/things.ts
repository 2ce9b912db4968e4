import { ball, drum, join, type Paint, type Shape } from '#content/model';
import { bead, crate } from '../town/kit/bits';
import { FLOWERS, NAVY, WHITE, WOOD } from '../town/kit/palette';
import { toyHorse } from '../town/things/landmarks/carousel';
import { around, chunk, type Fragment } from './fragments';

const leaf = (size: number, paint: Paint): Shape => bead(size, paint, 1).scale(1.1, 0.85, 1);

/** Two halves of the trunk, and the crown in puffs. */
const tree = (paint: Paint, light: Paint, high = 2.9, wide = 0.95): Fragment[] => [
  { shape: drum(0.2, 1, { facets: 7 }).at(0, -0.5, 0).paint('#a8705a'), at: [0, 0.5, 0] },
  { shape: drum(0.17, 1, { facets: 7 }).at(0, -0.5, 0).paint('#b98068'), at: [0, 1.5, 0] },
  ...around(5, wide, high, (i) => leaf(0.72, i % 2 ? paint : light)),
  ...around(3, wide * 0.4, high + 0.9, (i) => leaf(0.6, i % 2 ? light : paint)),
];

/** Small things share their wreckage: what counts is the stuff they are made of. */
export const THINGS: Record<string, Fragment[]> = {
  Tree1Break: tree('#6fcf63', '#a5e07a'),
  Tree2Break: tree('#8ad860', '#b9e87a'),
  BlossomBreak: tree('#ff9fb8', '#ffc6d4'),
  AmberBreak: tree('#ffb84a', '#ffd98a'),
  PoplarBreak: tree('#63c774', '#8fdc8a', 3.6, 0.5),
  PineBreak: [
    { shape: drum(0.2, 1, { facets: 7 }).at(0, -0.5, 0).paint('#a8705a'), at: [0, 0.5, 0] },
    ...[1.6, 2.8, 3.9].flatMap((y, i) =>
      around(i ? 2 : 3, 0.6 - i * 0.2, y, (k) =>
        crate(1.3 - i * 0.3, 0.9, 1 - i * 0.2, [0.2, 0.2])
          .at(0, -0.45, 0)
          .paint(k % 2 ? '#46b58a' : '#63c9a0'),
      ),
    ),
  ],
  PalmBreak: [
    ...[0.8, 2, 3.2].map(
      (y, i): Fragment => ({
        shape: drum(0.24 - i * 0.03, 1.1, { facets: 7 })
          .at(0, -0.55, 0)
          .paint(i % 2 ? '#d99a68' : '#c98a5e'),
        at: [0, y, 0],
      }),
    ),
    ...around(6, 1.1, 4.4, () => ball([0.34, 0.08, 1.1], 10).paint('#5fc47a').fade('#3fa07a')),
  ],
  LeafBreak: around(7, 0.5, 0.5, (i) =>
    leaf(0.26 + (i % 3) * 0.07, ['#74cc66', '#8fdc7a', '#ff8fb0'][i % 3]),
  ),
  HayBreak: around(8, 0.6, 0.8, (i) => chunk(0.7, 0.16, 0.2 + (i % 3) * 0.08, i % 2 ? '#ffd667' : '#f0b84a')),
  WoodBreak: [
    ...around(6, 0.6, 0.6, (i) => chunk(0.9, 0.12, 0.22, i % 2 ? WOOD : '#e3a670')),
    ...around(3, 0.3, 1, (i) => chunk(0.14, 0.7, 0.14, i % 2 ? '#b87a55' : WHITE)),
  ],
  MetalBreak: [
    ...[0.6, 1.6, 2.6].map(
      (y): Fragment => ({ shape: drum(0.1, 0.9, { facets: 7 }).at(0, -0.45, 0).paint(NAVY), at: [0, y, 0] }),
    ),
    ...around(4, 0.4, 1.2, (i) => chunk(0.4, 0.3, 0.1, ['#ff5f6d', '#ffc93f', '#4fa8e8', WHITE][i])),
    { shape: ball(0.3, 10).paint('#fff2b8').glow(0.5), at: [0, 3.4, 0] },
  ],
  StoneBreak: [
    ...around(6, 0.55, 0.5, (i) => chunk(0.5, 0.36, 0.42, i % 2 ? '#ffe2c9' : '#f0ae9a')),
    ...around(3, 0.3, 0.9, (i) => leaf(0.24, ['#ff8fb8', '#7ccf6a', '#ffc93f'][i])),
  ],
};

const plank = (long: number, paint: Paint): Shape => chunk(0.7, 0.3, long, paint);

/** Large things leave something behind that one knows again. */
export const TROPHIES: Record<string, Fragment[]> = {
  PavilionBreak: [
    ...around(8, 2.9, 1.8, () => drum(0.16, 2.4, { facets: 7 }).at(0, -1.2, 0).paint(WHITE)),
    ...around(6, 1.8, 4, (i) => chunk(2, 0.3, 1.9, i % 2 ? '#ff9d86' : '#e0647a')),
    { shape: ball(0.45, 10).paint('#ffd24a').gloss(0.6), at: [0, 5.8, 0] },
  ],
  BigTopBreak: [
    ...around(8, 7, 2.4, (i) => chunk(3.6, 3.6, 0.3, i % 2 ? '#ff5f6d' : WHITE)),
    ...around(8, 4.6, 6.4, (i) =>
      crate(3, 4.4, 0.24, [0.15, 1])
        .at(0, -2.2, 0)
        .turn(-48, 0, 0)
        .paint(i % 2 ? WHITE : '#ff5f6d'),
    ),
    { shape: drum(0.14, 3.4, { facets: 6 }).at(0, -1.7, 0).paint(NAVY), at: [0, 12, 0] },
  ],
  CarouselBreak: [
    ...around(8, 3.6, 2, (i) => toyHorse(FLOWERS[i % 5], FLOWERS[(i + 2) % 5]).turn(0, 90, 0)),
    ...around(6, 3, 5.6, (i) =>
      crate(2.9, 3, 0.2, [0.1, 1])
        .at(0, -1.5, 0)
        .turn(-60, 0, 0)
        .paint(i % 2 ? '#5cc6d6' : WHITE),
    ),
  ],
  BarnBreak: [
    ...[-1, 1].flatMap((side) =>
      [-4, 0, 4].flatMap((z): Fragment[] => [
        { shape: chunk(0.5, 3.8, 3.4, '#f0645a'), at: [side * 4.8, 2.2, z] },
        { shape: chunk(3.6, 0.4, 4, '#8a5fb0').turn(0, 0, side * -32), at: [side * 2.6, 7.6, z] },
      ]),
    ),
    { shape: join(chunk(3.8, 3.8, 0.4, WHITE), chunk(3.2, 3.2, 0.5, '#c9484f')), at: [0, 2.2, 6.5] },
    { shape: ball([2.2, 1.7, 2.2], 12).paint('#5bb0d6'), at: [8.4, 9.4, -3] },
    ...[2, 5, 8].map(
      (y): Fragment => ({
        shape: drum(2.1, 2.6, { facets: 12 }).at(0, -1.3, 0).paint('#fff0de').fade('#ffc0ae'),
        at: [8.4, y, -3],
      }),
    ),
  ],
  WindmillBreak: [
    ...[0, 1, 2, 3].map(
      (i): Fragment => ({
        shape: join(
          crate(0.26, 7, 0.18).at(0, -3.5, 0).paint(WOOD),
          chunk(1.6, 6, 0.14, i % 2 ? WHITE : '#ffe0a8').at(0.9, 0.2, 0),
        ).turn(0, 0, i * 90 + 22),
        at: [Math.sin((i * 90 + 22) * -0.01745) * 4.4, 11.4 + Math.cos((i * 90 + 22) * 0.01745) * 4.4, 3.9],
      }),
    ),
    {
      shape: drum(3, 3, { top: 0.3, facets: 12, round: 0.3 }).at(0, -1.5, 0).paint('#ff7a5c').fade('#d94a6a'),
      at: [0, 12.2, 0],
    },
    ...[2, 5.4, 8.6].flatMap((y, ring) =>
      around(3, 2.6 - ring * 0.3, y, () => chunk(3.6 - ring * 0.4, 2.8, 0.6, '#fff0d6')),
    ),
  ],
  TownHallBreak: [
    ...[-2.5, -1.5, -0.5, 0.5, 1.5, 2.5].map(
      (x): Fragment => ({
        shape: drum(0.5, 6.6, { top: 0.42, facets: 9 }).at(0, -3.3, 0).paint(WHITE),
        at: [x * 2.1, 4.6, 6],
      }),
    ),
    ...[-1, 1].flatMap((side) =>
      [-1, 1].map(
        (end): Fragment => ({ shape: plank(0.8, '#ffb7a5').scale(11, 20, 1.2), at: [side * 6, 5, end * 5] }),
      ),
    ),
    ...[-1, 1].map(
      (side): Fragment => ({
        shape: chunk(9, 0.6, 10, '#3fae9c').turn(0, 0, side * -20),
        at: [side * 5, 12, 0],
      }),
    ),
    { shape: ball([2.9, 2.8, 2.9], 14).paint('#ffc93f').gloss(0.3), at: [0, 16, 0] },
    { shape: crate(12, 3, 1.6, [0.05, 1]).at(0, -1.5, 0).paint(WHITE), at: [0, 10, 5.6] },
  ],
};
