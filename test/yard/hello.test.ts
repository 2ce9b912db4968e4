/*
 * Opens the hello page in a real browser, holds its button and checks on screenshots that the ball
 * moves to the right. It also keeps the engine's README equal to the page's source.
 */
import { readFile } from 'node:fs/promises';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { startServer } from '../../tools/serve/server';
import { type OpenPage, openBrowser, openPage } from '../browser';

/** How far to the right the blue ball is seen; 0 = not at all. */
async function ballAt(page: OpenPage): Promise<number> {
  const { data, info } = await sharp(await page.screenshot())
    .raw()
    .toBuffer({ resolveWithObject: true });
  const places: number[] = [];
  for (let i = 0; i < data.length; i += info.channels) {
    const [red = 0, green = 0, blue = 0] = data.subarray(i, i + 3);
    // The ball's paint (76, 141, 246) passes, as 246 > 226; the sky's blue (63, 159, 230) doesn't,
    // as 230 < 244. The rest divided by the width is the column: pixel 370 of a picture 180 wide
    // is in column 10.
    if (blue > green + 85 && red < 110) places.push((i / info.channels) % info.width);
  }
  return places.length > 0 ? places.reduce((sum, x) => sum + x, 0) / places.length : 0;
}

test("the engine's README shows this page's source, and it works", async () => {
  const source = await readFile('test/yard/hello.ts', 'utf8');
  expect(await readFile('engine/README.md', 'utf8')).toContain(source);

  const server = await startServer();
  const browser = await openBrowser();
  try {
    const page = await openPage(browser, `${server.url}/yard/hello`, { width: 180, height: 320 });
    await expect.poll(() => ballAt(page)).toBeGreaterThan(0);
    const before = await ballAt(page);
    // The page is a quarter of its 720 by 1280 stage, so this is the middle of the button. The
    // mouse stays down, because the ball is pushed only while the button is held.
    await page.mouse.move(90, 275);
    await page.mouse.down();
    await expect.poll(() => ballAt(page)).toBeGreaterThan(before + 10);
    expect(page.troubles).toEqual([]);
  } finally {
    await browser.close();
    await server.close();
  }
});
