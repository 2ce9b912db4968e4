import { afterAll, beforeAll, expect, it } from 'vitest';
import { startServer } from '../../tools/serve/server';
import { type OpenPage, openBrowser, openPage } from '../browser';

/** The salon's table without its screens (`test/yard/salon.ts`); nothing is drawn, so a level takes a second. */
let page: OpenPage;
const closing: (() => Promise<unknown>)[] = [];

beforeAll(async () => {
  const server = await startServer();
  const browser = await openBrowser();
  closing.push(
    () => browser.close(),
    () => server.close(),
  );
  page = await openPage(browser, 'about:blank', { touch: false });
  await page.addInitScript('globalThis.requestAnimationFrame = () => 0');
  await page.goto(`${server.url}/yard/salon?level=1`);
  await page.waitForFunction('window.yard', null, { polling: 100 });
});
afterAll(() => Promise.all(closing.map((close) => close())));

it('all forty levels can be played to their end, one after the other', async () => {
  for (let level = 1; level <= 40; level++) {
    expect(await page.evaluate('yard.S.nCurScene')).toBe(level);
    expect(await page.evaluate('yard.playLevel()')).toBe('');
    expect(page.troubles, `level ${level}`).toEqual([]);
  }
});
