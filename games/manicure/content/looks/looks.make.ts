import type { Make } from '#content/make';
import { at, type Picture, picture, type Svg, writeAtlas } from '#content/picture';
import { STENCILS } from '../nails/stencils';
import { charms, colours, patterns } from './drawn';
import { charmCard, sheetCard, tip } from './tips';

/** As large as the largest place that shows them, the unlock dialog. */
const WIDTH = 120;
const HEIGHT = 156;
const SCALE = 2;

/** Nails look a little shorter from where the player sits; so they fill a cell better, too. */
const nail = (drawing: Svg): Svg => `<g transform="scale(.335 .292)">${drawing}</g>`;
const round = (drawing: Svg): Svg => at(0, 0, drawing, 0.335);

/** What each ornament lies on: the light in its middle, and its rim. */
const BEDS = [
  ['#e9dcff', '#b99af0'],
  ['#fff6d9', '#ffd98a'],
  ['#c9f3e4', '#7fd6bb'],
  ['#fff0f4', '#ffc0d2'],
  ['#ffe3ee', '#ff9fc0'],
  ['#fff4d6', '#ffd07a'],
  ['#d9ecff', '#93bff2'],
];

/** The looks of each stage as small pictures: patterns are nails, stencils are sheets, ornaments are round. */
const make: Make = async (out) => {
  const looks: Record<number, Svg[]> = {
    2: (await colours()).map((paint) => nail(tip('yuan', paint))),
    4: (await patterns()).map((paint) => nail(tip('yuan', paint))),
    5: STENCILS.map(({ cut }) => nail(sheetCard(cut))),
    6: (await charms()).map((charm, i) => round(charmCard(charm, BEDS[i][0], BEDS[i][1]))),
  };
  for (const [stage, drawings] of Object.entries(looks)) {
    const pictures: [string, Picture][] = drawings.map((drawing, i) => [
      `res/image/item/${stage}_${i + 1}.png`,
      picture(WIDTH, HEIGHT, drawing),
    ]);
    await writeAtlas(out, `res/atlas/looks${stage}`, Object.fromEntries(pictures), { scale: SCALE });
  }
};
export default make;
