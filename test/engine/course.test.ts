/*
 * Runs the course page in a real browser and checks play, drawing and the camera's sums. Server,
 * browser and page are opened once and shared, so the later tests find the course as the first one
 * left it.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Server, startServer } from '../../tools/serve/server';
import { type OpenPage, openBrowser, openPage } from '../browser';
import type { yard } from '../yard/course';

type Yard = typeof yard & { world: NonNullable<(typeof yard)['world']> };

let server: Server;
let browser: Browser;
let page: OpenPage;

beforeAll(async () => {
  server = await startServer();
  browser = await openBrowser();
  page = await openPage(browser, `${server.url}/yard/course`, { width: 180, height: 320 });
  await page.waitForFunction('yard.ready');
});

afterAll(async () => {
  // If the start fails halfway, some of these are still undefined; the question marks let the rest
  // be closed.
  await browser?.close();
  await server?.close();
});

it('plays a course: the ball rolls, hits, takes coins, feels the ground and reaches the finish', async () => {
  const seen = await page.evaluate(() => {
    const { yard } = window as unknown as { yard: Yard };
    yard.ticker.resume();
    yard.ticker.step(400);
    yard.ticker.pause();
    return yard.said;
  });
  // Other entries may stand between these, and their order isn't checked.
  expect(seen).toEqual(expect.arrayContaining(['hit Level', 'in Coin_Flat', 'in Finish']));
  expect(page.troubles).toEqual([]);
});

it('draws a hundred things in a handful of calls', async () => {
  // Before the first picture the count may be 0, which would pass the check below without anything
  // drawn.
  await page.waitForFunction('yard.world.stats.calls > 0');
  expect(await page.evaluate('yard.world.stats.calls')).toBeLessThan(10);
});

it('finds a place of the world on the stage, and back', async () => {
  const [point, miss] = await page.evaluate(() => {
    const { yard } = window as unknown as { yard: Yard };
    const place = yard.world.root.child('ball')!.worldPosition;
    const { camera } = yard.world;
    const point = camera!.toStage(place);
    return [point, camera!.ray(point).distanceToPoint(place)] as const;
  });
  expect(point.behind).toBe(false);
  // With -2 digits the check allows less than 50 either way, so anything between 310 and 410
  // passes.
  expect(point.x).toBeCloseTo(360, -2);
  // The ray through the stage point must pass the ball's middle within a thousandth, which ties
  // `toStage` and `ray` to each other.
  expect(miss).toBeLessThan(0.001);
});
