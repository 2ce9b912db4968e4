import { setTimeout as wait } from 'node:timers/promises';
import { openBrowser, openPage } from '../test/browser';
import { readArguments } from './arguments';
import { WEB_ROOT } from './games';
import { startServer } from './serve/server';

/**
 * A look at a page: `npm run shot /yard/hello -- --out /tmp/x.png`, with `--size 360x640`, `--wait 2000` (ms),
 * `--root DIR`, and `--tap 180,500,1000` (x, y, then the pause after it; several joined by "/").
 */
const { words, options } = readArguments({
  out: { type: 'string' },
  size: { type: 'string' },
  wait: { type: 'string' },
  tap: { type: 'string' },
  root: { type: 'string' },
});
const [width, height] = (options.size ?? '360x640').split('x').map(Number);
const server = await startServer({ root: options.root ?? WEB_ROOT });
const browser = await openBrowser();
try {
  const page = await openPage(browser, new URL(words[0] ?? '/', server.url).href, { width, height });
  await wait(Number(options.wait ?? 2000));
  for (const tap of options.tap?.split('/') ?? []) {
    const [x, y, pause = 1000] = tap.split(',').map(Number);
    await page.touchscreen.tap(x, y);
    await wait(pause);
  }
  const out = options.out ?? 'look/shot.png';
  await page.screenshot({ path: out });
  for (const line of page.lines) console.log(`  ${line}`);
  console.log(`Seen: ${out}`);
  for (const trouble of page.troubles) console.log(`! ${trouble}`);
} finally {
  await browser.close();
  await server.close();
}
process.exit(0);
