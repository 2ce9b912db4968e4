/*
 * Runs the playroom page in a real browser and checks it from outside. One server and one browser
 * serve both tests, while each test opens its own page. Input goes in as mouse, touch and keys,
 * the page's clock is stepped by hand, and results come back through the page's `yard` object or
 * as pixel colours of a screenshot. The steps of the long test build on one another, since they
 * share a page.
 */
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
// The optional calls matter when the start failed and one of them was never set.
afterAll(async () => {
  await browser?.close();
  await server?.close();
});

async function openRoom(search: string, size: { width: number; height: number }): Promise<OpenPage> {
  const page = await openPage(browser, `${server.url}/yard/playroom${search}`, size);
  await page.waitForFunction(() => yard.ready);
  return page;
}

/** Machines without a graphics card show few frames a second, so the tests turn the clock themselves. */
const pass = (page: OpenPage, ticks: number) => page.evaluate((n) => yard.ticker.step(n), ticks);
/**
 * Reading empties the list, so each check sees only what was said since the last one.
 */
const said = (page: OpenPage) => page.evaluate(() => yard.said.splice(0));

test('a room with one of everything, also after the graphics context was lost', async () => {
  const page = await openRoom('', { width: 180, height: 320 });
  await pass(page, 400);
  expect(await said(page)).toEqual(expect.arrayContaining(['above Tray', 'coin', 'hit Right', 'hit Left']));

  await page.mouse.move(90, 230);
  await page.mouse.down();
  for (const y of [220, 200, 180]) {
    await page.mouse.move(90, y);
    await pass(page, 1);
  }
  await page.mouse.up();
  await pass(page, 120);
  expect(await said(page)).not.toContain(expect.stringContaining('pick'));
  await page.touchscreen.tap(42, 200);
  await pass(page, 1);
  // Three cells make a row, and the tap lands where the first row was, so an index above 2 proves
  // that the drag has scrolled the list.
  const picked = (await said(page)).find((line) => line.startsWith('pick'));
  expect(Number(picked?.split(' ')[1])).toBeGreaterThan(2);

  await page.touchscreen.tap(145, 42);
  await pass(page, 1);
  // Five characters go in, but the field has `maxChars` 4, so the last one is dropped.
  await page.keyboard.type('小明很好呀');
  await page.keyboard.press('Enter');
  expect(await said(page)).toContain('小明很好');
  await pass(page, 300);
  // The sound ends in real time, not in ticks, so this one is polled.
  await expect.poll(() => said(page)).toContain('heard');

  const state = () =>
    page.evaluate(() => {
      const ball = (yard.stage.find('world') as unknown as import('#engine').World).root.child('Ball');
      return [ball?.position.x, yard.ticker.frame];
    });
  // The page is 180 wide for a stage of 720, so this tap lands at 360, 1188, on the pause button.
  // The same tap further down resumes.
  await page.touchscreen.tap(90, 297);
  await pass(page, 1);
  const before = await state();
  await pass(page, 50);
  expect(await state()).toEqual(before);
  await page.touchscreen.tap(90, 297);
  await pass(page, 50);
  expect(await state()).not.toEqual(before);
  expect(page.troubles).toEqual([]);

  // The photo fades in and out; its colour counts when it is whole.
  await page.evaluate(() => {
    const room = yard.stage.children.find((node) => 'photo' in node) as unknown as {
      photo: { alpha: number };
    };
    for (let ticks = 0; room.photo.alpha < 0.99 && ticks < 300; ticks++) yard.ticker.step();
    yard.ticker.pause();
  });
  expect(await layers(page, 320)).toEqual(LAYERS);
  await page.setViewportSize({ width: 180, height: 400 });
  // 400 pixels at 720 / 180 = 4 units each make 1600.
  await expect.poll(() => page.evaluate(() => Math.round(yard.stage.height))).toBe(1600);
  expect(await layers(page, 400)).toEqual(LAYERS);

  await page.evaluate(async () => {
    const context = document.querySelector('canvas')!.getContext('webgl2')!;
    const switcher = context.getExtension('WEBGL_lose_context')!;
    const next = (event: string) =>
      new Promise((done) =>
        context.canvas.addEventListener(event, () => setTimeout(done, 100), { once: true }),
      );
    // The wait is set up before the context is lost, so the event cannot be missed.
    const lost = next('webglcontextlost');
    switcher.loseContext();
    await lost;
    const back = next('webglcontextrestored');
    switcher.restoreContext();
    await back;
  });
  await expect.poll(() => layers(page, 400)).toEqual(LAYERS);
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
    // The first matching name wins; a colour that matches none comes back as its numbers, which
    // then show in the failed comparison.
    return Object.keys(COLORS).find((name) => COLORS[name](red, green, blue)) ?? `${red} ${green} ${blue}`;
  };
  return {
    'through the empty part of the world': seen(5, 150),
    'the tray': seen(90, 125),
    'a picture over the world': seen(14, 62),
    'the panel, hung on the lower edge': seen(66, height - 130),
  };
}

test('a landscape game on an upright phone turns its touches along', async () => {
  const page = await openRoom('?landscape', { width: 180, height: 370 });
  const { width, height } = await page.evaluate(() => ({
    width: yard.stage.width,
    height: yard.stage.height,
  }));
  // The long side of 370 pixels holds 1468 units, so the short side holds 180 * 1468 / 370, about
  // 714.
  expect([width, Math.round(height)]).toEqual([1468, 714]);
  const scale = 370 / width;
  // The stage lies on its side: x on the screen counts up from the stage's lower edge, and y runs
  // along its width. The button's centre is 90 above that edge and 380 right of the middle.
  await page.touchscreen.tap(90 * scale, (width / 2 + 380) * scale);
  await pass(page, 1);
  expect(await said(page)).toContain('button');
  await page.close();
});
