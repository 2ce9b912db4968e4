import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { bundle } from '../../tools/build/bundle';
import { type GameFolder, WEB_ROOT } from '../../tools/games';
import { type Tile, writeSheet } from './sheet';
import type { Shot, Subject } from './shots';
import type { Studio } from './studio';

declare const studio: Promise<Studio>;

const FRAMES = 8;

/** Every model from the front and at three quarters, every clip as a strip, every place on a flight over it. */
export async function lookAtModels(game: GameFolder, browser: Browser, only = ''): Promise<void> {
  const files = (await readdir(join(WEB_ROOT, game.folder), { recursive: true }).catch(() => []))
    .filter((file) => /\.l[sh]$/.test(file) && file.includes(only))
    .sort();
  if (!files.length) return;
  const page = await openStudio(browser);
  for (const file of files) {
    const name = `${game.source}/${file
      .replace(/^res\//, '')
      .replace(/\.l[sh]$/, '')
      .replaceAll('/', '-')}`;
    const content = await readFile(join(WEB_ROOT, game.folder, file));
    const subjects = await page.evaluate(async (data) => {
      const file = await fetch(`data:model/gltf-binary;base64,${data}`);
      return (await studio).open(await file.arrayBuffer());
    }, content.toString('base64'));
    console.log(`${file}: ${(content.length / 1024).toFixed(0)} KB, ${subjects.length} things`);
    await writeSheet(`${name}-models`, await portraits(page, subjects), 6);
    await writeSheet(`${name}-clips`, await strips(page, subjects), FRAMES);
    if (file.endsWith('.ls')) await writeSheet(`${name}-views`, await views(page));
  }
  await page.context().close();
}

async function openStudio(browser: Browser): Promise<Page> {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(String(error.stack)));
  page.on('console', (line) => {
    if (line.type() === 'error') console.error(line.text());
  });
  const [script] = await bundle('content/look/studio.ts', 'studio.js', { minify: false });
  await page.setContent('<!doctype html><body></body>');
  await page.addScriptTag({ content: String(script.content) });
  return page;
}

async function shoot(page: Page, shot: Shot): Promise<Uint8Array> {
  const address = await page.evaluate(async (wanted) => (await studio).shoot(wanted), shot);
  return pngOf(address);
}

async function portraits(page: Page, subjects: Subject[]): Promise<Tile[]> {
  const tiles: Tile[] = [];
  for (const { name, path, triangles } of subjects) {
    for (const view of ['front', 'quarter'] as const) {
      const picture = await shoot(page, { path, view, width: 260, height: 260 });
      tiles.push({ label: view === 'front' ? name : `${triangles} triangles`, picture });
    }
  }
  return tiles;
}

async function strips(page: Page, subjects: Subject[]): Promise<Tile[]> {
  const tiles: Tile[] = [];
  for (const { name, path, clips } of subjects) {
    for (const { name: clip, seconds } of clips) {
      for (let i = 0; i < FRAMES; i++) {
        const moment = i / FRAMES;
        const picture = await shoot(page, { path, view: 'quarter', clip, moment, width: 150, height: 150 });
        tiles.push({ label: i ? `${(moment * seconds).toFixed(2)} s` : `${name} ${clip}`, picture });
      }
    }
  }
  return tiles;
}

async function views(page: Page): Promise<Tile[]> {
  const addresses = await page.evaluate(async () => (await studio).fly(8, 300, 533));
  return addresses.map((address, i) => ({ label: `${i + 1}`, picture: pngOf(address) }));
}

/** The bytes behind a data address. */
const pngOf = (address: string): Uint8Array => Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
