/*
 * Draws each character as a picture of its own, trims it, packs all of them into one sheet and
 * writes that sheet beside a JSON list of glyphs. Drawing and trimming happen in pixels, while
 * advances and offsets are stored in font units, hence the divisions by SCALE. Letters and their
 * places on the sheet are matched by index alone, so the list must keep its order between packing
 * and writing.
 */
import { basename } from 'node:path';
import type { FontFile } from '#engine/load/schema';
import type { Output } from '../make';
import { packPng, picture, toPixels } from './picture';
import { packSheet, trim } from './sheet';
import { type CaptionOptions, caption, textWidth } from './text';

const SCALE = 1.5;
const CHARACTERS = '0123456789x+-/:%.K';

export interface BitmapFont extends CaptionOptions {
  size: number;
  characters?: string;
  /** Characters that look like another: a wide colon like a plain one. */
  drawnAs?: Record<string, string>;
}

/** Writes one font of drawn letters, `path` without ending, e.g. "Font/font01". */
export async function writeFont(out: Output, path: string, font: BitmapFont): Promise<void> {
  const { size, characters = CHARACTERS, drawnAs = {}, ...look } = font;
  const edge = look.ink ? size * (look.edge ?? 0.15) : 0;
  const room = Math.ceil(edge + size * 0.2);
  // Numbers that count must not wobble, so all digits are as wide as the widest.
  const digit = Math.max(...[...'0123456789'].map((one) => textWidth(one, size)));
  const letters = await Promise.all(
    [...characters].map(async (letter) => {
      const shown = drawnAs[letter] ?? letter;
      const advance = /\d/.test(letter) ? digit : textWidth(shown, size);
      const width = Math.ceil(advance + 2 * edge + 4);
      const drawn = await toPixels(picture(width, size + 2 * room, caption(0, 0, size, shown, look)), SCALE);
      const { pixels, x, y } = trim(drawn);
      // The letter sits in the middle of its picture, so (width - advance) / 2 is the space before
      // its start. With edge 6 and advance 20 the width is 36 and that space 8; ink found at pixel
      // 3 is 2 units in, which gives 2 - 8 + 0.6 = -5.4.
      return {
        letter,
        pixels,
        advance: advance + edge * 0.2,
        offset: [x / SCALE - (width - advance) / 2 + edge * 0.1, y / SCALE - room] as [number, number],
      };
    }),
  );
  const { sheet, places } = packSheet(
    path,
    letters.map(({ pixels }) => pixels),
  );
  const file: FontFile = { image: `${basename(path)}.png`, scale: SCALE, size, lineHeight: size, glyphs: {} };
  letters.forEach(({ letter, advance, offset }, i) => {
    const { x, y, width, height } = places[i];
    file.glyphs[letter] = { frame: [x, y, width, height], offset, advance };
  });
  await out.write(`${path}.png`, await packPng(sheet));
  await out.write(`${path}.fnt`, JSON.stringify(file));
}
