import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GAMES } from '../games';
import { buildPages } from './pages';

let root: string;
beforeAll(async () => {
  root = await mkdtemp(join(tmpdir(), 'pages-'));
  await buildPages(root, GAMES, true);
});
afterAll(() => rm(root, { recursive: true, force: true }));

it.each([
  ['QV_TOLPA_LAYA', 'portrait', 1, '1'],
  ['QV_SEVRO_LAYA', 'portrait', 1, '2'],
  ['QV_KAMB_LAYA', 'landscape', 6, '2'],
])('%s has its own page and settings', async (folder, orientation, version, agreement) => {
  const read = (path: string) => readFile(join(root, folder, path), 'utf8');
  expect(await read('index.html')).toContain(`name="screen-orientation" content="${orientation}"`);
  const page: { quvoAd?: Record<string, object>; kuaishouGameVersion?: number } = {};
  for (const script of ['ad/quvoAd_kuaishou', 'ad/quvoAd_wx', 'SdkAdConfigData'])
    runInNewContext(await read(`sdkConfig/${script}.js`), page);
  expect(page.quvoAd).toMatchObject({ kuaishou: { protocoltype: agreement }, wx: {} });
  expect(page.kuaishouGameVersion).toBe(version);
});
