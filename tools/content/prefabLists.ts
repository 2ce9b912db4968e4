import { existsSync } from 'node:fs';
import { readdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

/**
 * Tells a game in which of its folders each prefab lies: "@name@@name@…" for "Prefabs", "Prefabs1" and so on.
 * Games without such folders get no list.
 */
export async function writePrefabLists(gameFolder: string): Promise<void> {
  const groups = (await readdir(gameFolder)).filter((name) => /^Prefabs\d?$/.test(name)).sort();
  if (!groups.length) return;
  const lists: Record<string, string> = {};
  for (const group of groups) {
    const folder = join(gameFolder, group, 'Conventional');
    if (!existsSync(folder)) continue;
    const names = (await readdir(folder)).filter((name) => name.endsWith('.lh')).sort();
    lists[group] = names.map((name) => `@${name.slice(0, -'.lh'.length)}@`).join('');
  }
  await writeFile(join(gameFolder, 'res/url/prefabNames.json'), JSON.stringify(lists));
}
