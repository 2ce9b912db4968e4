import { basename } from 'node:path';
import type { AtlasFile, AtlasPicture } from '#engine/load/schema';
import type { Output } from '../make';
import { type Picture, packPng, toPixels } from './picture';
import { packSheet, trim } from './sheet';

/** Pictures are drawn this much larger than on the design screen: sharp on phones, and still small files. */
const SCALE = 1.5;

interface AtlasOptions {
  scale?: number;
  /** For soft light and wide skies: keeps all colours, where 256 would show as grain once the picture is enlarged. */
  allColors?: boolean;
  /** File that tells where each picture lies; `path` and ".atlas" if nothing is said. */
  list?: string;
}

/**
 * Writes one atlas, `path` without ending, e.g. "res/atlas/common". Pictures are named by their whole path,
 * as code and layouts name them: "common/btn_red.png".
 */
export async function writeAtlas(
  out: Output,
  path: string,
  pictures: Record<string, Picture>,
  { scale = SCALE, allColors, list = `${path}.atlas` }: AtlasOptions = {},
): Promise<void> {
  const names = Object.keys(pictures).sort();
  const cut = await Promise.all(
    names.map(async (name) => {
      const pixels = await toPixels(pictures[name], scale);
      // A stretched picture needs its edges where its borders say they are.
      const trimmed = pictures[name].borders ? { pixels, x: 0, y: 0 } : trim(pixels);
      return { ...trimmed, full: pixels };
    }),
  );
  const { sheet, places } = packSheet(
    path,
    cut.map(({ pixels }) => pixels),
  );
  const file: AtlasFile = { image: `${basename(path)}.png`, scale, pictures: {} };
  names.forEach((name, i) => {
    const { x, y, width, height } = places[i];
    const { full } = cut[i];
    const entry: AtlasPicture = { frame: [x, y, width, height] };
    if (width !== full.width || height !== full.height) {
      entry.full = [full.width, full.height];
      entry.offset = [cut[i].x, cut[i].y];
    }
    if (pictures[name].borders) entry.borders = pictures[name].borders;
    file.pictures[name] = entry;
  });
  await out.write(`${path}.png`, await packPng(sheet, allColors));
  await out.write(list, JSON.stringify(file));
}
