import type { Make } from '#content/make';
import { at, type Picture, picture, type Svg, writeAtlas } from '#content/picture';
import type { Pixels } from '#content/picture/picture';
import { blank, opaque, over, png } from '../nails/frame';
import { charms, colours, masks, patterns } from './drawn';
import { charmCard, motifs, tip } from './tips';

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

const polishCard = async (paint: Pixels): Promise<Svg> => nail(tip('yuan', await opaque(paint)));
const designCard = async (design: Pixels): Promise<Svg> => nail(motifs(await png(over(design, blank()))));

/**
 * The looks of each stage as small pictures: colours are nails, ornaments are round. Patterns and stencils are only their
 * motifs, the stencils' in white: the game lays them over a colour's nail, and tints the stencils.
 */
const make: Make = async (out) => {
  const looks: Record<number, Svg[]> = {
    2: await Promise.all(colours().map(polishCard)),
    4: await Promise.all((await patterns()).map(designCard)),
    5: await Promise.all((await masks()).map(designCard)),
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
