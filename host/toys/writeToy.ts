import sharp from 'sharp';
import type { Output } from '#content/make';

/** A game's hero as the hall shows it: a square with clear surroundings. */
export const writeToy = async (out: Output, png: Buffer): Promise<void> =>
  out.write('toy.webp', await sharp(png).resize(480, 480).webp({ quality: 88 }).toBuffer());
