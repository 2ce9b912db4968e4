import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { bundle } from '../build/bundle';
import { madeFiles } from '../content/makeContent';
import { GAMES } from '../games';

/** Where the phone's own files and the scripts it supplies to pages are found. */
const FILES: Record<string, string> = {
  '/': 'host/index.html',
  '/hybrid.js': 'host/commJs/hybrid.js',
  '/commJs/hybrid.js': 'host/commJs/hybrid.js',
  '/commJs/bridge.js': 'host/commJs/bridge.js',
  '/phone/caption.ttf': 'node_modules/@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf',
};

let script: Promise<string | Uint8Array> | undefined;

/** The phone's code, bundled at first use. */
const phoneScript = () => {
  script ??= bundle('host/phone.ts', 'phone.js').then((files) => files[0].content);
  return script;
};

export function forgetPhoneScript(): void {
  script = undefined;
}

/** What makes the hero that the hall shows for a game, if it has one. */
export function toyMake(game = ''): string | null {
  const make = `host/toys/${game}.make.ts`;
  return existsSync(make) ? make : null;
}

export async function phoneFile(
  path: string,
  root: string,
): Promise<{ path: string; content: string | Uint8Array } | null> {
  if (path === '/phone/phone.js') return { path, content: await phoneScript() };
  if (path === '/phone/games.json') {
    const built = GAMES.filter((game) => existsSync(join(root, game.folder, game.script)));
    return { path, content: JSON.stringify(built) };
  }
  const toy = toyMake(/^\/phone\/toys\/(\w+)\.webp$/.exec(path)?.[1]);
  if (toy) return { path, content: await readFile(join((await madeFiles(toy)).folder, 'toy.webp')) };
  const own = /^\/phone\/([\w/]+\.(css|svg))$/.exec(path);
  const file = own ? `host/${own[1]}` : FILES[path];
  return file ? { path: file, content: await readFile(file) } : null;
}
