/*
 * Draws pictures below each other on one sheet, notes where each lies and gives sheet and notes to
 * the loader under the paths of a real atlas. `slab` makes a ready drawing for it.
 */
import { loader } from '#engine';
import type { AtlasFile, AtlasMap } from '#engine/load/schema';

/**
 * Draws from 0, 0 in the picture's own units, whatever the sheet's scale. Nothing clips it, so it
 * has to stay within width and height.
 */
type Draw = (pen: OffscreenCanvasRenderingContext2D, width: number, height: number) => void;

/** Pictures for test pages: drawn on the spot, and handed to the loader as the atlas file they would come in. */
export async function drawAtlas(
  pictures: Record<
    string,
    { size: [number, number]; draw: Draw; borders?: [number, number, number, number] }
  >,
): Promise<void> {
  const scale = 2;
  const entries = Object.entries(pictures);
  // As wide as the widest picture and as high as all together, with 2 units after each. Pictures
  // of 100 by 40 and 60 by 30 need 200 by 148 pixels at scale 2.
  const sheet = new OffscreenCanvas(
    Math.max(...entries.map(([, { size }]) => size[0])) * scale,
    entries.reduce((sum, [, { size }]) => sum + size[1] + 2, 0) * scale,
  );
  const pen = sheet.getContext('2d')!;
  const file: AtlasFile = { image: 'yard.png', scale, pictures: {} };
  let y = 0;
  for (const [name, { size, draw, borders }] of entries) {
    // Replaces the last transform instead of adding to it. Other pen settings, such as the fill,
    // carry over from one drawing to the next.
    pen.setTransform(scale, 0, 0, scale, 0, y * scale);
    draw(pen, ...size);
    // Frames count in pixels of the sheet: the second picture of that example gets [0, 84, 120,
    // 60]. Borders are passed on as given.
    file.pictures[name] = {
      frame: [0, y * scale, size[0] * scale, size[1] * scale],
      ...(borders && { borders }),
    };
    y += size[1] + 2;
  }
  const map: AtlasMap = { 'res/atlas/yard.atlas': ['', Object.keys(pictures)] };
  // Both files are handed over before the map names them. The image's path has to fit `image` in
  // the atlas file.
  loader.preload('res/atlas/yard.png', await (await sheet.convertToBlob()).arrayBuffer());
  loader.preload('res/atlas/yard.atlas', file);
  loader.setAtlases(map);
}

/** A glossy slab, the toy look in three strokes. */
export const slab =
  (top: string, bottom: string, radius = 24): Draw =>
  (pen, width, height) => {
    pen.fillStyle = bottom;
    pen.beginPath();
    pen.roundRect(2, 2, width - 4, height - 4, radius);
    pen.fill();
    pen.fillStyle = top;
    pen.beginPath();
    // Ends 10 units above the lower slab, whose color stays visible as a rim: at height 100 they
    // end at 88 and 98.
    pen.roundRect(2, 2, width - 4, height - 14, radius);
    pen.fill();
    pen.fillStyle = '#ffffff55';
    pen.beginPath();
    pen.roundRect(12, 8, width - 24, 12, 6);
    pen.fill();
  };
