import sharp from 'sharp';
import type { Make } from '#content/make';
import { toPng } from '#content/picture';
import { street } from './drawing/street';

const make: Make = async (out) =>
  out.write(
    'load/street.webp',
    await sharp(await toPng(street))
      .webp({ quality: 80 })
      .toBuffer(),
  );
export default make;
