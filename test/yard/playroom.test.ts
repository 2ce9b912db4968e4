import type { Browser } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { stage, ticker } from '#engine';
import { startServer } from '../../tools/serve/server';
import { type OpenPage, openBrowser, openPage } from '../browser';

declare const yard: { said: string[]; ready: boolean; stage: typeof stage; ticker: typeof ticker };

let server: Awaited<ReturnType<typeof startServer>>;
let browser: Browser;

beforeAll(async () => {
  server = await startServer({ root: 'www' });
  browser = await openBrowser();
});
afterAll(async () => {
  await browser?.close();
  await server?.close();
});

async function openRoom(search: string, size: { width: number; height: number }): Promise<OpenPage> {
  const page = await openPage(browser, `${server.url}/yard/playroom${search}`, size);
  await page.waitForFunction(() => yard.ready, null, { timeout: 60_000 });
  return page;
}

/** Machines without a graphics card show few pictures a second, so the tests turn the clock themselves. */
const pass = (page: OpenPage, ticks: number) => page.evaluate((n) => yard.ticker.step(n), ticks);
const said = (page: OpenPage) => page.evaluate(() => yard.said.splice(0));

test('a room with one of everything', async () => {
  const page = await openRoom('', { width: 360, height: 640 });
  await pass(page, 400);
  expect(await said(page)).toEqual(expect.arrayContaining(['above Tray', 'coin', 'hit Right', 'hit Left']));

  await page.mouse.move(180, 460);
  await page.mouse.down();
  for (const y of [440, 400, 360]) {
    await page.mouse.move(180, y);
    await pass(page, 1);
  }
  await page.mouse.up();
  await pass(page, 120);
  expect(await said(page)).not.toContain(expect.stringContaining('pick'));
  await page.touchscreen.tap(85, 400);
  await pass(page, 1);
  const picked = (await said(page)).find((line) => line.startsWith('pick'));
  expect(Number(picked?.split(' ')[1])).toBeGreaterThan(2);

  const state = () =>
    page.evaluate(() => {
      const ball = (yard.stage.find('world') as unknown as import('#engine').World).root.child('Ball');
      return [ball?.position.x, yard.ticker.frame];
    });
  await page.touchscreen.tap(180, 595);
  await pass(page, 1);
  const before = await state();
  await pass(page, 50);
  expect(await state()).toEqual(before);
  await page.touchscreen.tap(180, 595);
  await pass(page, 50);
  expect(await state()).not.toEqual(before);
  expect(page.troubles).toEqual([]);

  await page.evaluate(() => yard.ticker.pause());
  expect(await layers(page, 640)).toEqual(LAYERS);
  await page.setViewportSize({ width: 360, height: 800 });
  await expect.poll(() => page.evaluate(() => Math.round(yard.stage.height))).toBe(1600);
  expect(await layers(page, 800)).toEqual(LAYERS);
  await page.close();
});

/** 2D behind 3D behind 2D, told by the colours at four places. */
const LAYERS = {
  'through the empty part of the world': 'sky',
  'the tray': 'cream',
  'a picture over the world': 'pink',
  'the panel, hung on the lower edge': 'cream',
};
const COLORS: Record<string, (red: number, green: number, blue: number) => boolean> = {
  sky: (red, _, blue) => blue > red + 80,
  pink: (red, green, blue) => red > 200 && red > green + 20 && blue > green + 8,
  cream: (red, green, blue) => red > 225 && green > 205 && blue > 170 && red >= blue,
};

async function layers(page: OpenPage, height: number): Promise<typeof LAYERS> {
  const { data, info } = await sharp(await page.screenshot())
    .raw()
    .toBuffer({ resolveWithObject: true });
  const seen = (x: number, y: number) => {
    const [red = 0, green = 0, blue = 0] = data.subarray((y * info.width + x) * info.channels);
    return Object.keys(COLORS).find((name) => COLORS[name]!(red, green, blue)) ?? `${red} ${green} ${blue}`;
  };
  return {
    'through the empty part of the world': seen(10, 300),
    'the tray': seen(180, 250),
    'a picture over the world': seen(28, 125),
    'the panel, hung on the lower edge': seen(132, height - 260),
  };
}

test('a landscape game on an upright phone turns its touches along', async () => {
  const page = await openRoom('?landscape', { width: 360, height: 740 });
  const { width, height } = await page.evaluate(() => ({
    width: yard.stage.width,
    height: yard.stage.height,
  }));
  expect([width, Math.round(height)]).toEqual([1468, 714]);
  const scale = 740 / width;
  await page.touchscreen.tap(90 * scale, (width / 2 + 380) * scale);
  await pass(page, 1);
  expect(await said(page)).toContain('button');
  await page.close();
});
