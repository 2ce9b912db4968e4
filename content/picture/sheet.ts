import potpack from 'potpack';
import type { Pixels } from './picture';

/** More than this some phones refuse. */
const LARGEST = 2048;
/** Edge pixels are repeated outwards, so that a neighbour never shines in when a picture is drawn scaled. */
const BLEED = 2;

interface Placed {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Lays pictures side by side on one sheet. */
export function packSheet(name: string, pictures: Pixels[]): { sheet: Pixels; places: Placed[] } {
  const boxes = pictures.map(({ width, height }) => ({
    w: width + 2 * BLEED,
    h: height + 2 * BLEED,
    x: 0,
    y: 0,
  }));
  // The packer sorts what it gets, and the order is needed below.
  const { w: width, h: height } = potpack([...boxes]);
  if (Math.max(width, height) > LARGEST)
    throw new Error(`${name}: a sheet of ${width} × ${height} is too large for some phones; split it`);
  const sheet: Pixels = { width, height, data: Buffer.alloc(width * height * 4) };
  const places = boxes.map(({ x, y }, i) => ({ ...pictures[i], x: x + BLEED, y: y + BLEED }));
  places.forEach((place, i) => {
    paste(pictures[i], sheet, place);
  });
  return { sheet, places };
}

function paste(from: Pixels, to: Pixels, { x, y, width, height }: Placed): void {
  const row = (line: number) => Math.min(height - 1, Math.max(0, line)) * width * 4;
  for (let line = -BLEED; line < height + BLEED; line++) {
    const source = row(line);
    const target = ((y + line) * to.width + x) * 4;
    from.data.copy(to.data, target, source, source + width * 4);
    for (let i = 1; i <= BLEED; i++) {
      from.data.copy(to.data, target - i * 4, source, source + 4);
      from.data.copy(to.data, target + (width - 1 + i) * 4, source + (width - 1) * 4, source + width * 4);
    }
  }
}

/** The part of a picture that is not empty, and a pixel around it, so that its edge blends into nothing. */
export function trim({ width, height, data }: Pixels): { pixels: Pixels; x: number; y: number } {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
  }
  if (right < 0) [left, top, right, bottom] = [0, 0, 0, 0];
  [left, top] = [Math.max(0, left - 1), Math.max(0, top - 1)];
  [right, bottom] = [Math.min(width - 1, right + 1), Math.min(height - 1, bottom + 1)];
  const size = { width: right - left + 1, height: bottom - top + 1 };
  const cut = Buffer.alloc(size.width * size.height * 4);
  for (let y = 0; y < size.height; y++) {
    const start = ((top + y) * width + left) * 4;
    data.copy(cut, y * size.width * 4, start, start + size.width * 4);
  }
  return { pixels: { ...size, data: cut }, x: left, y: top };
}
