import { afterAll, beforeAll, expect, it } from 'vitest';
import { loseFile, openPage } from '../browser';
import { DeviceLab } from '../DeviceLab';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

it('a retry fetches only what is missing, and leads on to the game', async () => {
  const page = await openPage(lab.browser, 'about:blank', { width: 375, height: 667 });
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url().replace(/^.*\//, '')));
  const find = await loseFile(page, '**/planks.ls');
  await page.goto(`${lab.server.url}/PawHaven/index.html`);
  await expect.poll(() => page.troubles.join()).toContain('planks.ls could not be loaded');
  find();
  // The button is there as soon as everything else has arrived.
  const tapRetry = async () => {
    await page.touchscreen.tap(187, 370);
    return page.lines;
  };
  await expect.poll(tapRetry).toContain('初始化加载数据---》3');
  const files = asked.filter((file) => /\.(ls|atlas|png|fnt)$/.test(file));
  expect(files.filter((file, i) => files.indexOf(file) < i)).toEqual(['planks.ls']);
  expect(page.lines.filter((line) => line === '初始化加载数据---》3')).toHaveLength(1);
});
