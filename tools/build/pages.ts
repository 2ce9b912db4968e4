import { existsSync } from 'node:fs';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { deployment } from '../../deployment';
import type { GameFolder } from '../site';
import { type BundledFile, bundle } from './bundle';
import { writeFiles } from './site';

/** Builds the web root's pages: what stands in `shell/` lands under the same name, TypeScript as a plain script. */
export async function buildPages(root: string, games: GameFolder[], minify: boolean): Promise<void> {
  await writeFiles(root, await builtFolder('shell', minify, ['lib', 'sdkGame']));
  const withSdk = games.filter((game) => game.sdk);
  if (!withSdk.length) return;
  const page = await builtFolder('shell/sdkGame', minify);
  const configuration = await builtFolder('SDK/config', minify);
  for (const game of withSdk) {
    await writeFiles(join(root, game.folder), page);
    await writeFiles(join(root, game.folder, 'sdkConfig'), configuration);
  }
}

async function builtFolder(folder: string, minify: boolean, without: string[] = []): Promise<BundledFile[]> {
  if (!existsSync(folder)) return [];
  const names = (await readdir(folder, { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).slice(folder.length + 1))
    .filter((name) => !without.some((one) => name.startsWith(`${one}/`)) && !/\.test\.ts$|\.md$/.test(name));
  const files = names.map(async (name): Promise<BundledFile[]> => {
    const source = join(folder, name);
    if (name.endsWith('.ts')) return bundle(source, name.replace(/ts$/, 'js'), { minify });
    if (name.endsWith('.html'))
      return [{ path: name, content: fillIn(await readFile(source, 'utf8'), name) }];
    return [{ path: name, content: await readFile(source) }];
  });
  return (await Promise.all(files)).flat();
}

/** Pages name a deployment value as `{{name}}`, a script's digest as `{{/path.js}}`. */
function fillIn(page: string, name: string): string {
  const values: Record<string, unknown> = { ...deployment, ...deployment.bridgeScriptDigests };
  return (
    page
      .replace(/\{\{(.+?)\}\}/g, (_, key: string) => {
        const value = values[key];
        if (typeof value !== 'string') throw new Error(`${name}: no deployment value "${key}"`);
        return value.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
      })
      // A browser would run a script whose digest is empty; we leave it out, like one without an address.
      .replace(/ *<script[^>]*\s(src|integrity)=""[^>]*><\/script>\n?/g, '')
  );
}
