import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { GameFolder } from '../games';

interface Placed {
  name: string;
  prefabName?: string;
  child?: Placed[];
}

/** Looks for prefabs that a game's level file places, but none of its folders holds. Answers one line for each. */
export async function checkLevels(root: string, game: GameFolder): Promise<string[]> {
  const read = (path: string) => readFile(join(root, game.folder, path), 'utf8').catch(() => null);
  const [level, lists] = [await read('res/url/lvConfig/level.json'), await read('res/url/prefabNames.json')];
  if (!level) return [];
  const known = Object.values(JSON.parse(lists ?? '{}')).join('');
  const missing = new Set<string>();
  const look = ({ prefabName, child = [] }: Placed): void => {
    if (!prefabName) child.forEach(look);
    else if (!known.includes(`@${prefabName}@`)) missing.add(prefabName);
  };
  (JSON.parse(level) as { root: Placed[] }).root.forEach(look);
  return [...missing].map((name) => `level.json places ${name}, which nothing makes`);
}
