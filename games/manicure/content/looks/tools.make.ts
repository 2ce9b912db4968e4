import type { Make } from '#content/make';
import { type Part, part } from '#content/model';
import { type Picture, photo, picture, portrait, writeAtlas } from '#content/picture';
import { colourCard, file, polisher } from '../tools/shopTools';
import { THEMES, type Theme } from '../tools/themes';

const SIZE = 150;
const SCALE = 2;

interface Kind {
  make(theme: Theme): Promise<Part>;
  /** Degrees to the right, half of what the picture shows, and how far the tool's middle lies above its origin. */
  lean: number;
  reach: number;
  drop: number;
}
/** By tab of the shop. */
const KINDS: Kind[] = [
  { make: polisher, lean: 40, reach: 2.12, drop: 2.55 },
  { make: colourCard, lean: 24, reach: 1.74, drop: 0 },
  { make: file, lean: 38, reach: 1.56, drop: 0 },
];

async function photograph({ make, lean, reach, drop }: Kind, theme: Theme): Promise<Picture> {
  const tool = await make(theme);
  // A polisher stands, the others lie.
  const [placed, nod, turn] = drop
    ? [tool.at(0, -drop, 0), 0, -lean]
    : ([tool.turn(0, -lean, 0), 74, 0] as const);
  const png = await portrait(part('Picture').add(placed), SIZE * SCALE, { turn: [nod, 0, turn], reach });
  return picture(SIZE, SIZE, photo(png, 0, 0, SIZE, SIZE));
}

/** The tools of the shop: the real things, leaning. */
const make: Make = async (out) => {
  const pictures: Record<string, Picture> = {};
  for (const [i, kind] of KINDS.entries())
    for (const [n, theme] of THEMES.entries())
      pictures[`res/image/shop/${i + 1}_${n + 1}.png`] = await photograph(kind, theme);
  await writeAtlas(out, 'res/atlas/tools', pictures, { scale: SCALE });
};
export default make;
