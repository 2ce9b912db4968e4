// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { actionGame } from '#deployment';
import { classOf, timer } from '#engine';
import { DefaultPlatform } from '../framework/platforms/DefaultPlatform';
import { EPlatformType } from '../framework/platforms/IPlatform';
import { ZNPlatform } from '../framework/platforms/ZNPlatform';
import { ZNPlatformData } from '../framework/platforms/ZNPlatformData';
import { ZNPlatformFactory } from '../framework/platforms/ZNPlatformFactory';
import { current } from '../framework/start/currentSdk';
import { ZNRespackManager } from '../framework/start/ZNRespackManager';
import { LoaderEx } from '../framework/ui/LoaderEx';
import { MainStart } from './MainStart';

// The phases come a frame later, and would import the whole game.
vi.mock('./MainScene', () => ({}));
vi.mock('./SplashScene', () => ({}));

beforeEach(() => {
  for (const line of ['log', 'error'] as const) vi.spyOn(console, line).mockReturnValue();
  Object.assign(ZNPlatform, { made: null });
  current.sdk = null;
  ZNRespackManager.instance.SetRemoteUrl('');
  actionGame.webAppId = 'web';
  for (const key of ['tt', 'wx', 'oppo'] as const) {
    actionGame[key].resourceHost = `${key}.example`;
    Object.assign(actionGame[key].ids, { appId: key, bannerId: `${key} banner` });
  }
});
afterEach(() => vi.restoreAllMocks());

const remote = (key: string, version: string): string =>
  `https://${key}.example/res/down/public/p_zng/${version}_${key}/`;

test.each([
  ['TT', 'tt', actionGame.tt.ids, remote('tt', 'v0.0.2')],
  ['WX', 'wx', actionGame.wx.ids, remote('wx', 'v0.0.1')],
  ['Oppo', 'oppo', actionGame.oppo.ids, remote('oppo', '0710')],
  ['Web', 'web', {}, ''],
  ['QQ', 'default', {}, ''],
] as const)('the adapter for %s gets its ids, and the SDK the app id "%s"', (kind, appId, ids, root) => {
  const adapter = Object.assign(new DefaultPlatform(), { platform: EPlatformType[kind], Init: vi.fn() });
  vi.spyOn(ZNPlatformFactory, 'CreateInstance').mockReturnValue(adapter);
  const start = new MainStart();
  start.InitGame();
  timer.clearAll(start);
  expect(adapter.Init.mock.calls).toEqual([[{ ...new ZNPlatformData(), ...ids }]]);
  expect([current.sdk?.appId, ZNRespackManager.instance.baseUrl]).toEqual([appId, root]);
  const errors = kind === 'QQ' ? [['未处理平台内容', 'QQ', '请在MainStart中添加处理']] : [];
  expect(vi.mocked(console.error).mock.calls).toEqual(errors);
  expect(classOf('LoaderEx')).toBe(LoaderEx);
});
