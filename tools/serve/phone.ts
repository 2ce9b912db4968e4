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

type Content = string | Uint8Array;

/** What has to be made, by its address: at first use, and anew when sources have changed. */
const made = new Map<string, Promise<Content>>();
export const forgetPhone = (): void => made.clear();

function once(path: string, make: () => Promise<Content>): Promise<Content> {
  const known = made.get(path);
  if (known) return known;
  const content = make();
  made.set(path, content);
  content.catch(() => made.delete(path));
  return content;
}

const makeScript = async (): Promise<Content> => (await bundle('host/phone.ts', 'phone.js'))[0].content;
const makeToy = async (source: string): Promise<Content> =>
  readFile(join((await madeFiles(source)).folder, 'toy.webp'));

/** What makes the hero that the hall shows for a game, if it has one. */
export function toyMake(game = ''): string | null {
  const make = `host/toys/${game}.make.ts`;
  return existsSync(make) ? make : null;
}

export async function phoneFile(
  path: string,
  root: string,
): Promise<{ path: string; content: Content } | null> {
  if (path === '/phone/phone.js') return { path, content: await once(path, makeScript) };
  if (path === '/phone/games.json') {
    const built = GAMES.filter((game) => existsSync(join(root, game.folder, game.script)));
    return { path, content: JSON.stringify(built) };
  }
  const toy = toyMake(/^\/phone\/toys\/(\w+)\.webp$/.exec(path)?.[1]);
  if (toy) return { path, content: await once(path, () => makeToy(toy)) };
  const own = /^\/phone\/([\w/]+\.(css|svg))$/.exec(path);
  const file = own ? `host/${own[1]}` : FILES[path];
  return file && existsSync(file) ? { path: file, content: await readFile(file) } : null;
}
