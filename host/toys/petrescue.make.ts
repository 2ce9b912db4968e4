import type { Make } from '#content/make';
import { at, box, disc, down, photo, picture, type Svg, toPng } from '#content/picture';
import { petPortrait } from '../../games/petrescue/content/world/portraits';
import { writeToy } from './writeToy';

/** A pet by its model's number, at its place. */
const pet = async (model: number, size: number, x: number, y: number): Promise<Svg> =>
  photo(await petPortrait(model, size), x, y, size, size);

/** Grass that hangs over the edge of a pillar. */
const pillar = (turf: string, shade: string, top: string, bottom: string): Svg =>
  box(0, 130, 176, 260, 8, { fill: down(top, bottom) }) +
  [-69, -23, 23, 69]
    .map((x, i) => disc(x, i % 2 ? 34 : 46, 23, { fill: shade }) + box(x, 18, 46, 50, 6, { fill: shade }))
    .join('') +
  box(0, 0, 194, 44, 22, { fill: turf });

/** Three of those that can be freed, two of them still on their pillars. */
const make: Make = async (out) => {
  const drawing = [
    await pet(3, 370, -146, -86),
    await pet(4, 330, 150, -62),
    at(-150, 96, pillar('#a5ea85', '#6cc75f', '#ffb98c', '#f58f86')),
    at(150, 96, pillar('#ffb8cb', '#ee86a5', '#b79af2', '#ee9fc0')),
    await pet(10, 390, 0, 124),
  ];
  await writeToy(out, await toPng(picture(640, 640, drawing.join(''))));
};
export default make;
