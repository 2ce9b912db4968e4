import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'esbuild';
import { missingIn, type Needs } from '../../content/model/needs';
import type { GameFolder } from '../games';
import { filesIn } from './checkContent';

/**
 * Compares the game's files with what its code looks up, in 3D files also their nodes. A `*` in a path stands for a part of
 * a folder's name. Answers one line for each thing that is missing.
 */
export async function checkModels(root: string, game: GameFolder): Promise<string[]> {
  const needs = await readNeeds(`games/${game.source}/content/needs.ts`);
  const folder = join(root, game.folder);
  const files = Object.keys(needs).length ? await filesIn(folder) : [];
  const missing: string[] = [];
  for (const [path, wanted] of Object.entries(needs)) {
    const name = files.find(matcher(path));
    if (!name) missing.push(`${path}: nothing makes it`);
    else if (Object.keys(wanted).length)
      missing.push(
        ...missingIn(await readFile(join(folder, name)), wanted).map((what) => `${name}: ${what}`),
      );
  }
  return missing;
}

function matcher(path: string): (name: string) => boolean {
  if (!path.includes('*')) return (name) => name === path;
  const parts = path.split('*').map((text) => text.replace(/[^\w/]/g, '\\$&'));
  const pattern = new RegExp(`^${parts.join('[^/]*')}$`);
  return (name) => pattern.test(name);
}

async function readNeeds(source: string): Promise<Needs> {
  if (!existsSync(source)) return {};
  const { outputFiles } = await build({ entryPoints: [source], bundle: true, write: false, format: 'esm' });
  const module = await import(
    `data:text/javascript;base64,${Buffer.from(outputFiles[0].text).toString('base64')}`
  );
  return module.default;
}
