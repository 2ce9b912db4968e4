// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { Facade } from '../SdkManager';
import { openPage, sees, settle } from '../testing/page';

const LOG = 'https://log.test/mini/events';
const APP = 'https://appEvents.test/app/events';
const coins = { eventType: 'output', content: { coins: 5 }, source: 'chest', action: 'open' } as const;

/** Runs the steps 40 s apart, and returns the last request that they cause. */
async function lastRequest(vorlek_reportFlag: number, steps: ((sdk: Facade) => unknown)[]) {
  const { sdk, requests } = await openPage('wx', { gameConfig: { vorlek_reportFlag } });
  requests.length = 0;
  for (const step of steps) {
    step(sdk);
    await settle();
    vi.advanceTimersByTime(40_000);
  }
  return requests.at(-1);
}

test.each<[string, ((sdk: Facade) => unknown)[], url: string, body: object]>([
  [
    'a lost level',
    [(sdk) => sdk.onGameStart('level', 2), (sdk) => sdk.onGameFail()],
    `${LOG}/customEvents`,
    { action: 'level2_fail', gameVersion: 1, type: '' },
  ],
  [
    'a level’s length',
    [(sdk) => sdk.DotManager.setLevelTrack(1, 'a', 0), (sdk) => sdk.DotManager.setLevelTrack(2, '', 1)],
    `${LOG}/levelRecord`,
    { gameVersion: 1, level: 2, model: '0', time: 40, type: 1 },
  ],
  [
    'a checkpoint’s length without the time in the background',
    [
      (sdk) => sdk.DotManager.gameEventBegin('shop'),
      (sdk) => sdk.DotManager.onHide(),
      (sdk) => sdk.DotManager.onShow(),
      (sdk) => sdk.DotManager.gameEventFinish('shop'),
    ],
    `${LOG}/customCheckpointRecord`,
    { event: 'shop', gameVersion: 1, time: 80, type: 1 },
  ],
  [
    'a custom event',
    [(sdk) => sdk.setCustomEvent('tap')],
    `${APP}/customEventsPro`,
    {
      gameVersion: 1,
      dataVersion: 1,
      type: 'isprotocol',
      action: 'tap',
      eventCode: 'tap',
      bundleName: '',
      bundleId: 0,
    },
  ],
  [
    'a gain',
    [(sdk) => sdk.assetsReport(coins)],
    `${APP}/consumeOutputEvents`,
    {
      ...coins,
      content: '{"coins":5}',
      eventCode: 10001,
      gameVersion: 1,
      level: 1,
      rank: 1,
      startNumber: 1,
      startDayNumber: 1,
      bundleid: 0,
    },
  ],
])('%s is reported', async (_, steps, url, body) => {
  const request = await lastRequest(1, steps);
  expect([request?.url, request?.body]).toEqual([url, body]);
  expect(request?.headers).toMatchObject({ channel: 'wx', platform: '1' });
});

test.each<[string, reportFlag: number, (sdk: Facade) => unknown]>([
  ['a custom event while reports are off', 0, (sdk) => sdk.setCustomEvent('tap')],
  ['a gain while reports are off', 0, (sdk) => sdk.assetsReport(coins)],
  ['a gain of an unknown kind', 1, (sdk) => sdk.assetsReport({ ...coins, eventType: 'gain' as never })],
  ['a gain of nothing', 1, (sdk) => sdk.assetsReport({ ...coins, content: 0 })],
])('%s is not reported', async (_, reportFlag, step) => {
  expect(await lastRequest(reportFlag, [step])).toBeUndefined();
});

test.each([
  ['level', '3', '游戏开始统计参数错误', 0],
  ['a very long mode', 3, '模式最长15个字符', 1],
])('the start of "%s", level %j, shows "%s"', async (mode, level, toast, reports) => {
  const { sdk, requests } = await openPage('wx');
  sdk.onGameStart(mode, level as number);
  await settle();
  expect([sees(toast), requests.filter(({ url }) => url.endsWith('levelRecordPro')).length]).toEqual([
    true,
    reports,
  ]);
});

test('levels are not tracked for a player whose first level comes at the second launch', async () => {
  await openPage('wx');
  const { sdk, requests } = await openPage('wx');
  sdk.onGameStart('level', 1);
  await settle();
  expect(requests.filter(({ url }) => url.endsWith('levelRecordPro'))).toEqual([]);
});
