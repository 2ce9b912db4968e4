import { existsSync } from 'node:fs';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AtlasFile, AtlasMap } from '#engine/load/schema';

/**
 * Writes a game folder's "fileconfig.json", which tells the loader in which atlas a picture lies. `made` are the
 * folders that makes wrote into. After a partial run the entries of all other atlases stay.
 */
export async function writeAtlasMap(gameFolder: string, made: string[], partial: boolean): Promise<void> {
  const file = join(gameFolder, 'fileconfig.json');
  const map: AtlasMap = partial && existsSync(file) ? JSON.parse(await readFile(file, 'utf8')) : {};
  for (const folder of made) {
    for (const path of await readdir(folder, { recursive: true })) {
      if (!path.endsWith('.atlas')) continue;
      const atlas: AtlasFile = JSON.parse(await readFile(join(folder, path), 'utf8'));
      map[path.replaceAll('\\', '/')] = shareFolder(Object.keys(atlas.pictures));
    }
  }
  const sorted = Object.fromEntries(Object.entries(map).sort(([a], [b]) => (a < b ? -1 : 1)));
  await writeFile(file, JSON.stringify(sorted));
}

/** Splits the folder that all paths share from them. */
function shareFolder(paths: string[]): AtlasMap[string] {
  const [first, ...others] = paths;
  let folder = first.slice(0, first.lastIndexOf('/') + 1);
  while (others.some((path) => !path.startsWith(folder)))
    folder = folder.slice(0, folder.slice(0, -1).lastIndexOf('/') + 1);
  return [folder, paths.map((path) => path.slice(folder.length))];
}
