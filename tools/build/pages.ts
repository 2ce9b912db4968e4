import { existsSync } from 'node:fs';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import * as deployment from '../../deployment';
import type { GameFolder } from '../games';
import { type BundledFile, bundle, writeFiles } from './bundle';

/** Builds the web root's pages: what stands in `shell/` lands under the same name, TypeScript as a plain script. */
export async function buildPages(root: string, games: GameFolder[], minify: boolean): Promise<void> {
  await writeFiles(root, await builtFolder('shell', { minify, without: ['lib', 'sdkGame'] }));
  const withSdk = games.filter((game) => game.sdk);
  if (!withSdk.length) return;
  const configuration = await builtFolder('SDK/config', { minify });
  for (const game of withSdk) {
    const folder = join(root, game.folder);
    await writeFiles(folder, await builtFolder('shell/sdkGame', { minify, values: { ...game } }));
    // A game's own scripts replace the common ones of the same name.
    await writeFiles(join(folder, 'sdkConfig'), configuration);
    await writeFiles(
      join(folder, 'sdkConfig'),
      await builtFolder(`games/${game.source}/sdkConfig`, { minify }),
    );
  }
}

interface Folder {
  minify: boolean;
  /** Subfolders to leave out. */
  without?: string[];
  /** What its pages may name besides deployment settings. */
  values?: Record<string, unknown>;
}

async function builtFolder(folder: string, { minify, without = [], values }: Folder): Promise<BundledFile[]> {
  if (!existsSync(folder)) return [];
  const names = (await readdir(folder, { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).slice(folder.length + 1))
    .filter((name) => !without.some((one) => name.startsWith(`${one}/`)) && !/\.test\.ts$|\.md$/.test(name));
  const files = names.map(async (name): Promise<BundledFile[]> => {
    const source = join(folder, name);
    if (name.endsWith('.ts')) return bundle(source, name.replace(/ts$/, 'js'), { minify });
    if (name.endsWith('.html'))
      return [{ path: name, content: fillIn(await withParts(source), name, values) }];
    return [{ path: name, content: await readFile(source) }];
  });
  return (await Promise.all(files)).flat();
}

/** Pages share pieces: `{{> lib/cover.html}}` stands for the file of that name below `shell/`. */
async function withParts(source: string): Promise<string> {
  const page = await readFile(source, 'utf8');
  const names = [...page.matchAll(/\{\{> (.+?)\}\}/g)].map(([, name]) => name);
  const parts = await Promise.all(names.map((name) => readFile(join('shell', name), 'utf8')));
  return names.reduce((text, name, i) => text.replace(`{{> ${name}}}`, () => parts[i].trim()), page);
}

/** Pages name a deployment setting as `{{name}}` or `{{group.name}}`, a script's digest as `{{/path.js}}`. */
function fillIn(page: string, name: string, own: Record<string, unknown> = {}): string {
  const values: Record<string, unknown> = { ...deployment, ...deployment.scriptHost.digests, ...own };
  return (
    page
      .replace(/\{\{(.+?)\}\}/g, (_, key: string) => {
        const [group, setting] = key.split('.');
        const value = values[key] ?? (values[group] as Record<string, unknown> | undefined)?.[setting];
        if (typeof value !== 'string') throw new Error(`${name}: no deployment value "${key}"`);
        return value.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
      })
      // A browser would run a script whose digest is empty; we leave it out, like what has no address.
      .replace(/ *<script[^>]*\s(src|integrity)=""[^>]*><\/script>\n?/g, '')
      .replace(/ *<link[^>]*\shref=""[^>]*>\n?/g, '')
  );
}
