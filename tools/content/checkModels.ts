import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'esbuild';
import { missingIn, type Needs } from '../../content/model/needs';
import type { GameFolder } from '../site';

/** Compares the game's 3D files with what its code looks up in them. Answers one line for each thing that is missing. */
export async function checkModels(root: string, game: GameFolder): Promise<string[]> {
  const needs = await readNeeds(`games/${game.source}/content/needs.ts`);
  const missing: string[] = [];
  for (const [path, wanted] of Object.entries(needs)) {
    const file = await readFile(join(root, game.folder, path)).catch(() => null);
    if (file) missing.push(...missingIn(file, wanted).map((what) => `${path}: ${what}`));
    else missing.push(`${path}: nothing makes it`);
  }
  return missing;
}

async function readNeeds(source: string): Promise<Needs> {
  if (!existsSync(source)) return {};
  const { outputFiles } = await build({ entryPoints: [source], bundle: true, write: false, format: 'esm' });
  const module = await import(
    `data:text/javascript;base64,${Buffer.from(outputFiles[0].text).toString('base64')}`
  );
  return module.default;
}
