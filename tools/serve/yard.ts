import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { bundle } from '../build/bundle';
import { madeFiles } from '../content/makeContent';

/**
 * A page of the test yard: one TypeScript file of `test/yard/`, bundled afresh at every load. What `<name>.make.ts`
 * beside it makes lies next to the page.
 */
export async function yardFile(path: string): Promise<{ path: string; content: string | Uint8Array } | null> {
  const [, name, file] = /^([\w-]+)(?:\/((?:[\w-]+\/)*[\w.-]+\.\w+))?\/?$/.exec(path) ?? [];
  const entry = `test/yard/${name}.ts`;
  if (!name || !existsSync(entry)) return null;
  if (!file) return { path: 'index.html', content: PAGE.replaceAll('NAME', name) };
  const make = `test/yard/${name}.make.ts`;
  if (!/\.(js|wasm)$/.test(file) && existsSync(make)) {
    const { folder } = await madeFiles(make);
    const content = await readFile(join(folder, file)).catch(() => null);
    return content && { path: file, content };
  }
  return (await bundle(entry, 'yard.js', { minify: false })).find((one) => one.path === file) ?? null;
}

const PAGE = `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
<title>NAME</title>
<style>html, body { margin: 0; height: 100%; overflow: hidden; background: #1d1646; touch-action: none }</style>
<body><script src="/yard/NAME/yard.js"></script></body>
`;
