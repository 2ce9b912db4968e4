// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { actionGame } from '#deployment';
import { loader } from '#engine';
import { SdkNativeUtils } from '#sdk';
import { FrameCDNURL, FrameSubpackages, KeyResManager } from './KeyResManager';
import { ResUrl } from './ResUrl';
import { ZNRes } from './ZNRes';

beforeEach(() => {
  for (const line of ['log', 'error'] as const) vi.spyOn(console, line).mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

test('a prefab lies in the first group that lists its whole name', () => {
  Object.assign(ResUrl._AllPrefabsNames, { Prefabs: '@deer@@car@', Prefabs3: '@deer@@tree@' });
  expect(['deer', 'tree', 'dee'].map(ResUrl.prefab_url)).toEqual([
    'Prefabs/Conventional/deer.lh',
    'Prefabs3/Conventional/tree.lh',
    undefined,
  ]);
});

test.each([
  { isNative: false, hasNativeSounds: true, music: 'res/url/music/a.mp3', sound: 'res/audio/a.mp3' },
  { isNative: true, hasNativeSounds: false, music: 'res/url/music/a.mp3', sound: 'res/audio/a.mp3' },
  { isNative: true, hasNativeSounds: true, music: 'res/url/music/a.wav', sound: 'res/audio/ogg/a.ogg' },
])(
  'only a native shell that has them is given other sound formats: $isNative, $hasNativeSounds',
  ({ isNative, hasNativeSounds, music, sound }) => {
    vi.spyOn(SdkNativeUtils, 'isNative', 'get').mockReturnValue(isNative);
    vi.spyOn(actionGame, 'hasNativeSounds', 'get').mockReturnValue(hasNativeSounds);
    expect([ResUrl.music_url('a'), ResUrl.sound_url('a')]).toEqual([music, sound]);
  },
);

test('a root that is moved takes the roots below it along, and an unknown key is refused', () => {
  expect([ResUrl.fgui_url(), ResUrl.fieldIcon_url('a')]).toEqual(['fgui/', 'res/url/field/a.png']);
  FrameSubpackages.subpackages = [{ name: 'Prefabs', root: 'Prefabs/' }];
  FrameCDNURL.CDNURLs = [
    { name: 'res', root: 'far/' },
    { name: 'music', root: 'music/' },
  ];
  const keys = new KeyResManager();
  const roots = ['res', 'fgui', 'Prefabs', 'Prefabs1', 'music'].map((key) => keys.getResURL(key));
  expect(roots).toEqual(['far/', 'far/fgui/', 'Prefabs/', 'far/Prefabs1/', undefined]);
  expect(console.log).toHaveBeenCalledWith('修改资源路径失败，没有music这个关键路径！');
});

test('a loaded file is handed out as a copy or itself, until it is unloaded', async () => {
  loader.preload('tree.json', {});
  const onProgress = vi.fn();
  await new Promise<void>((done) => ZNRes.Load2d('tree.json', done, onProgress));
  expect(onProgress).toHaveBeenLastCalledWith(1);
  const prefab = Object.assign(loader.get<object>('tree.json')!, { create: () => 'a copy' });
  expect(await ZNRes.LoadAndGet('tree.json', true)).toBe(prefab);
  expect(await ZNRes.LoadAndGet('tree.json')).toBe('a copy');
  ZNRes.Unload('tree.json');
  expect(ZNRes.Get('tree.json')).toBeNull();
  expect(console.error).toHaveBeenCalledWith('资源尚未加载', 'tree.json');
});
