/*
 * Checks that a game scene gives back all it took: the counts after two rounds have to match those
 * after eighteen more.
 */
import { expect, test } from 'vitest';
import { startServer } from '../../tools/serve/server';
import { openBrowser, openPage } from '../browser';

test('a scene that is entered and left twenty times leaves nothing behind', async () => {
  const server = await startServer();
  const browser = await openBrowser();
  try {
    const page = await openPage(browser, `${server.url}/yard/rounds`, { width: 180, height: 320 });
    await page.waitForFunction('window.rounds');
    const first = await page.evaluate('rounds(2)'); // what is shared by all rounds is made in the first ones
    expect(first).toMatchObject({ nodes: 0, timers: 0, tweens: 0, scripts: 0 });
    // The comparison covers every count the page returns, so graphics objects, listeners, files
    // and sounds must not grow either.
    expect(await page.evaluate('rounds(18)')).toEqual(first);
    expect(page.troubles).toEqual([]);
  } finally {
    await browser.close();
    await server.close();
  }
});
