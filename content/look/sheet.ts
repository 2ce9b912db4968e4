import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import sharp from 'sharp';

export interface Tile {
  label: string;
  /** PNG */
  picture: Uint8Array;
}

/** The files of all sheets so far. */
export const sheets: string[] = [];

const GAP = 8;
const LABEL = 18;

/** Lays pictures side by side, with their names, and writes them to `look/<name>.png`. */
export async function writeSheet(name: string, tiles: Tile[], columns = 8): Promise<void> {
  if (!tiles.length) return;
  const sizes = await Promise.all(tiles.map(({ picture }) => sharp(picture).metadata()));
  const width = Math.max(...sizes.map((size) => size.width)) + GAP;
  const height = Math.max(...sizes.map((size) => size.height)) + GAP + LABEL;
  const across = Math.min(columns, tiles.length);
  const place = (i: number) => ({
    left: (i % across) * width + GAP,
    top: Math.floor(i / across) * height + LABEL,
  });
  const file = `look/${name}.png`;
  await mkdir(dirname(file), { recursive: true });
  await sharp({
    create: {
      width: across * width + GAP,
      height: Math.ceil(tiles.length / across) * height + GAP,
      channels: 3,
      background: '#fff6ee',
    },
  })
    .composite([
      ...tiles.map(({ picture }, i) => ({ input: Buffer.from(picture), ...place(i) })),
      ...tiles.map(({ label }, i) => ({
        input: Buffer.from(
          `<svg width="${width - GAP}" height="${LABEL}"><text x="2" y="13" font-size="12" font-family="sans-serif" fill="#5a4352">${label.replace(/[<&]/g, ' ')}</text></svg>`,
        ),
        left: place(i).left,
        top: place(i).top - LABEL,
      })),
    ])
    .png()
    .toFile(file);
  sheets.push(file);
  console.log(`Seen: ${file}`);
}
