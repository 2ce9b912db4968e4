import { readdir, readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { AtlasFile } from '#engine/load/schema';
import { type GameFolder, WEB_ROOT } from '../../tools/games';
import { type Tile, writeSheet } from './sheet';

const SIZE = 150;

/** Every picture of every atlas, under the name that code and layouts use. */
export async function lookAtPictures(game: GameFolder, only = ''): Promise<void> {
  const folder = join(WEB_ROOT, game.folder);
  const files = await readdir(folder, { recursive: true }).catch(() => []);
  for (const file of files.filter((one) => one.endsWith('.atlas') && one.includes(only)).sort()) {
    const { image, pictures }: AtlasFile = JSON.parse(await readFile(join(folder, file), 'utf8'));
    const sheet = await readFile(join(folder, dirname(file), image));
    const tiles = await Promise.all(
      Object.entries(pictures).map(async ([label, { frame }]): Promise<Tile> => {
        const [left, top, width, height] = frame;
        const cut = sharp(sheet).extract({ left, top, width, height });
        const fit = { fit: 'contain', withoutEnlargement: true, background: '#8f86b8' } as const;
        return {
          label,
          picture: await cut.resize(SIZE, SIZE, fit).flatten({ background: '#8f86b8' }).png().toBuffer(),
        };
      }),
    );
    await writeSheet(`${game.source}/pictures-${file.replace(/^.*\/|\.atlas$/g, '')}`, tiles, 10);
  }
}
