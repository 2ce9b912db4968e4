import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { openPage } from '../../test/browser';
import { bundle } from '../../tools/build/bundle';
import { type GameFolder, WEB_ROOT } from '../../tools/games';
import { startServer } from '../../tools/serve/server';
import type { Easel } from './easel';
import { type Tile, writeSheet } from './sheet';

declare const easel: Easel;

/** The design's own size, a tall phone, and a tablet. */
const PHONES = [
  { width: 360, height: 640 },
  { width: 360, height: 800 },
  { width: 480, height: 640 },
];
/** Long enough for pop-ups to have grown. */
const SETTLE_MS = 1500;

interface LayoutLook {
  /** Only layouts whose path contains the text. */
  only?: string;
  /** Nodes to make visible, or not, before the picture is taken: what the game's code would do. */
  show?: string[];
  hide?: string[];
}

/** Every screen of a game as the engine builds it, without running the game. */
export async function lookAtLayouts(
  game: GameFolder,
  browser: Browser,
  look: LayoutLook = {},
): Promise<void> {
  const { only = '', show = [], hide = [] } = look;
  const folder = join(WEB_ROOT, game.folder);
  const files = (await readdir(folder, { recursive: true }).catch(() => [])).sort();
  const layouts = files.filter(
    (file) => /^(UIPanel|gameUI|commonUI)\/\w+\.json$/.test(file) && file.includes(only),
  );
  if (!layouts.length) return;
  const fonts = files.filter((file) => file.endsWith('.fnt'));
  const [script] = await bundle('content/look/easel.ts', 'easel.js', { minify: false });
  const server = await startServer();
  const tiles: Tile[] = [];
  try {
    for (const phone of PHONES) {
      const page = await openPage(browser, `${server.url}/${game.folder}/fileconfig.json`, phone);
      await page.setContent(
        '<!doctype html><meta name="viewport" content="width=device-width"><style>body { margin: 0; background: #7fb6e8 }</style><body></body>',
      );
      await page.addScriptTag({ content: String(script.content) });
      for (const file of layouts) {
        const path = file.replace(/\.json$/, '');
        await page.evaluate(([path, ...rest]) => easel.put(path, ...rest), [
          path,
          fonts,
          show,
          hide,
        ] as const);
        await wait(SETTLE_MS);
        tiles.push({ label: `${path} ${phone.width} × ${phone.height}`, picture: await page.screenshot() });
      }
      for (const trouble of page.troubles) console.error(trouble);
      await page.context().close();
    }
  } finally {
    await server.close();
  }
  await writeSheet(`${game.source}/screens`, tiles, Math.min(6, layouts.length));
}
