import { existsSync } from 'node:fs';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { GameFolder } from '../games';

/** A text that names a file of the game, such as 'res/Sounds/but.ogg'. */
const FILE_NAME = /(['"`])((?:[\w&-]+\/)+[\w&.-]+\.(?:png|jpg|mp3|ogg|fnt|atlas|ani|sk|json|ls|lh))\1/g;

/** Screens and widgets have folders of their own. */
export const isLayout = (path: string): boolean =>
  /^(UIPanel|prefab|gameUI|commonUI|sdkPref|fgui\w*)\/.+\.json$/.test(path);

/** Looks for files that layouts and the game's code name, but the web root doesn't have. Answers one line for each. */
export async function checkContent(root: string, game: GameFolder): Promise<string[]> {
  const folder = join(root, game.folder);
  const files = await filesIn(folder);
  const known = new Set(files);
  if (known.has('fileconfig.json')) {
    const atlases: Record<string, [string, string[]]> = JSON.parse(
      await readFile(join(folder, 'fileconfig.json'), 'utf8'),
    );
    for (const [prefix, names] of Object.values(atlases)) for (const name of names) known.add(prefix + name);
  }
  const layouts = files.filter(isLayout);
  const sources = (await filesIn(`games/${game.source}`)).filter(
    (file) => file.endsWith('.ts') && !file.startsWith('content/') && !file.endsWith('.test.ts'),
  );
  const missing: string[] = [];
  for (const file of [
    ...layouts.map((name) => join(folder, name)),
    ...sources.map((name) => join(`games/${game.source}`, name)),
  ])
    for (const [, , name] of (await readFile(file, 'utf8')).matchAll(FILE_NAME))
      if (!known.has(name)) missing.push(`${file} names ${name}, which nothing makes`);
  return missing;
}

/** Paths below a folder; none if it doesn't exist. */
export async function filesIn(folder: string): Promise<string[]> {
  if (!existsSync(folder)) return [];
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).slice(join(folder, '/').length));
}
