import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Frame } from 'playwright-core';
import { bundle } from '../../tools/build/bundle';
import { buildPages } from '../../tools/build/pages';
import { writeFiles } from '../../tools/build/site';
import { makeContent } from '../../tools/content/makeContent';
import { startServer } from '../../tools/serve/server';
import { GAMES } from '../../tools/site';
import { type OpenPage, openBrowser, openPage } from '../browser';

/** Builds a web root with the little game in the ball game's place, and serves it. */
export async function serveGame() {
  const root = await mkdtemp(join(tmpdir(), 'sdk-'));
  const ball = GAMES.find((game) => game.source === 'ball')!;
  await buildPages(root, [ball], false);
  await writeFiles(join(root, ball.folder), await bundle('test/sdk/game.ts', ball.script, { minify: false }));
  await makeContent({ game: 'ball', only: 'SDK/content', root });
  const server = await startServer({ root });
  const browser = await openBrowser();

  return {
    /** The phone with the game in it. `answers` are the phone's, `globals` stand on every page from the start. */
    async open(answers: Record<string, unknown> = {}, globals: object = {}): Promise<Visit> {
      const query = new URLSearchParams({ open: ball.folder });
      for (const [name, value] of Object.entries(answers)) query.set(name, String(value));
      const page = await openPage(browser, 'about:blank', { width: 360, height: 640 });
      await page.addInitScript((values) => Object.assign(globalThis, values), globals);
      await page.goto(`${server.url}/?${query}`);
      return visit(page, ball.folder);
    },
    /** The game's page without a phone around it. */
    async openAlone(globals: object = {}): Promise<Visit> {
      const page = await openPage(browser, 'about:blank', { width: 360, height: 640 });
      await page.addInitScript((values) => Object.assign(globalThis, values), {
        startsAlone: true,
        ...globals,
      });
      await page.goto(`${server.url}/${ball.folder}/index.html`);
      return visit(page, ball.folder);
    },
    async close(): Promise<void> {
      await browser.close();
      await server.close();
      await rm(root, { recursive: true, force: true });
    },
  };
}

export interface Visit {
  page: OpenPage;
  frame: Frame;
}

async function visit(page: OpenPage, folder: string): Promise<Visit> {
  for (;;) {
    const frame = page.frames().find((one) => one.url().includes(`/${folder}/`));
    if (frame) {
      await frame.waitForFunction('globalThis.quvoSdk !== undefined');
      return { page, frame };
    }
    await page.waitForTimeout(50);
  }
}
