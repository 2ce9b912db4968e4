// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stage, ticker } from '#engine';
import { current } from '../start/currentSdk';
import { SDK_Default } from '../start/SDK_Default';
import { ZNSDK } from '../start/ZNSDK';
import { EPlatformType } from './IPlatform';
import { ShareManager } from './ShareManager';
import { ZNPlatform } from './ZNPlatform';
import { ZNPlatformData } from './ZNPlatformData';

/**
 * Console output of the running test, one entry for each call, its parts joined by spaces.
 */
const lines: string[] = [];

beforeEach(() => {
  // Emptied rather than replaced, as the spies and the tests share this one array.
  lines.length = 0;
  for (const kind of ['log', 'error'] as const)
    vi.spyOn(console, kind).mockImplementation((...parts) => void lines.push(parts.join(' ')));
  Object.assign(ZNPlatform, { made: null }); // a new page
  current.sdk = null;
});
// A host's global that stayed behind would make the page of the case 'none' look like a known
// host.
afterEach(() => vi.unstubAllGlobals());

test.each(['tt', 'wx', 'swan', 'qttGame', 'qq', 'qg', 'none'])(
  'on the host "%s" the one adapter is the web adapter',
  (host) => {
    // For 'none' this defines a global that the factory doesn't look for, so only that case logs
    // the fallback to the web.
    vi.stubGlobal(host, {});
    expect(ZNPlatform.instance).toBeNull();
    const adapter = ZNPlatform.CreateInstance('app');
    // The second call gets the first adapter and its 'other' is ignored, which is why `appId` is
    // still 'app' below.
    expect(ZNPlatform.CreateInstance('other')).toBe(adapter);
    expect([adapter.platform, adapter.appId]).toEqual([EPlatformType.Web, 'app']);
    expect(lines.some((line) => line.startsWith('未识别平台,默认创建为web'))).toBe(host === 'none');
    expect(lines.at(-1)).toBe('已调用过平台创建为 网页 不能重复创建');
  },
);

test('on a web page nobody logs in, and the channel is stored once', () => {
  const adapter = ZNPlatform.CreateInstance();
  adapter.Init(new ZNPlatformData());
  const sdk = ZNSDK.CreateInstace(SDK_Default, 'word', 'app');
  expect(ZNSDK.CreateInstace(SDK_Default, '', '')).toBe(sdk);
  expect(sdk).toMatchObject({ flg: 'word', appId: 'app', channel: 'own' });
  // Comes after the SDK has settled on its channel, so 'poster' must not replace 'own'.
  adapter.lauchOption = { query: { channel: 'poster' } };
  expect([ZNSDK.getChannel(), localStorage.getItem('user_from_channel')]).toEqual(['own', 'own']);
  lines.length = 0;
  // The login ends after 500 ms, which is 30 ticks at 60 a second; after 29 nothing may have been
  // logged.
  ticker.step(29);
  expect(lines).toEqual([]);
  ticker.step(60);
  expect(lines).toEqual(['平台未登录,跳过登录sdk']);
});

test('a web page has all sub-packages, jumps nowhere and records nothing', async () => {
  const adapter = ZNPlatform.CreateInstance();
  // `fail` rejects the promise, so a sub-package that doesn't load fails the test.
  await new Promise<void>((done, fail) => adapter.LoadSubpackage('town', done, fail));
  expect(await adapter.NavigateToApp('other')).toBe(false);
  const { recordManager: recorder } = adapter;
  const answer = vi.fn();
  lines.length = 0;
  // Four calls here and `RecordClip` below make the five refusals. `answer` is handed to each of
  // the four and must not be called.
  for (const call of ['StartRecord', 'Pause', 'Resume', 'StopRecord'] as const) recorder[call](answer);
  recorder.RecordClip();
  expect([lines, answer.mock.calls]).toEqual([Array(5).fill('该平台网页不支持录制视频'), []]);
});

test('share texts are kept by id, and any of them stands in for a missing one', () => {
  ZNPlatform.CreateInstance();
  const shares = ShareManager.instance;
  expect(shares.GetShareInfo()).toEqual({});
  // Each string is split into its characters: 'a1' is id 'a' with title '1'. 'a2' is dropped
  // because 'a' is taken, which leaves the titles '1' and '3'.
  for (const [shareId, shareTitle] of ['a1', 'a2', 'b3']) shares.AddShareInfo({ shareId, shareTitle });
  // Half of a list of two picks index 1, the title '3', for the unknown id 'c' and for no id at
  // all.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  expect(['a', 'c', undefined].map((id) => shares.GetShareInfo(id).shareTitle)).toEqual(['1', '3', '3']);
  // Goes through the adapter created at the top, which reports success at once.
  shares.ShareAppMessage({});
  expect(lines.at(-1)).toBe('分享成功');
});

test('recommended games are kept by location, and the stage hears of them', () => {
  const { adManager } = new SDK_Default();
  const games = [{ ad_id: '1', ad_appid: 'other', ad_path: '', ad_name: 'Other', ad_img: '' }];
  const listener = vi.fn();
  stage.on('SELF_AD_INITED', listener);
  adManager.InitADs(5, games);
  // Location 4 was never filled and gives undefined, not an empty list.
  expect([4, 5].map((id) => adManager.GetADListByLocationId(id))).toEqual([undefined, games]);
  // Listeners get only the location's id and have to fetch the list themselves.
  expect(listener.mock.calls).toEqual([[5]]);
});
