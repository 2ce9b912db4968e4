import { type RenderedImage, Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { document } from './paint';
import type { Svg } from './shapes';

/** A drawing around 0, 0 and the box that is cut from it. Sizes count design units. */
export interface Picture {
  width: number;
  height: number;
  /** A function for what takes long to draw, so that whoever needs only the size doesn't wait for it. */
  drawing: Svg | (() => Promise<Svg>);
  /** What stays unstretched when the picture is enlarged: top, right, bottom, left. */
  borders?: [number, number, number, number];
}

export const picture = (
  width: number,
  height: number,
  drawing: Picture['drawing'],
  borders?: Picture['borders'],
): Picture => ({ width, height, drawing, borders });

/** RGBA, not premultiplied. */
export interface Pixels {
  width: number;
  height: number;
  data: Buffer;
}

/** The picture as PNG, for drawings that hold it as a photo or for single files. */
export const toPng = async (picture: Picture, scale = 1): Promise<Buffer> =>
  (await render(picture, scale)).asPng();

export async function toPixels(picture: Picture, scale: number): Promise<Pixels> {
  const { width, height, pixels: data } = await render(picture, scale);
  // Each colour comes multiplied by its opacity.
  for (let i = 0; i < data.length; i += 4) {
    const opacity = data[i + 3] / 255;
    if (opacity === 0 || opacity === 1) continue;
    for (let part = i; part < i + 3; part++) data[part] = Math.min(255, Math.round(data[part] / opacity));
  }
  return { width, height, data };
}

async function render({ width, height, drawing }: Picture, scale: number): Promise<RenderedImage> {
  const svg = typeof drawing === 'string' ? drawing : await drawing();
  return new Resvg(document(width, height, svg), {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false },
  }).render();
}

/** A PNG of 256 well-chosen colours unless told otherwise: a quarter of the bytes, and on buttons no eye sees it. */
export const packPng = ({ width, height, data }: Pixels, allColors = false): Promise<Buffer> =>
  sharp(data, { raw: { width, height, channels: 4 } })
    .png(allColors ? { compressionLevel: 9 } : { palette: true, quality: 100, dither: 1, effort: 8 })
    .toBuffer();
