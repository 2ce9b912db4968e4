// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loader, Node, stage } from '#engine';
import { quvoSdk } from '#sdk';
import { bareView } from '../bindings/bareView';
import { LOAD } from '../bindings/loadItems';
import { UI_splash } from '../bindings/loadViews';
import { DefaultPlatform } from '../platforms/DefaultPlatform';
import { EPlatformType, type IPlatform } from '../platforms/IPlatform';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { FGuiEx } from '../ui/FGuiEx';
import { ResUrl } from '../ui/ResUrl';
import { ConfigManager } from './ConfigManager';
import { LoadUIPack } from './LoadUIPack';
import { ZNRespackManager } from './ZNRespackManager';
import { ZNSplashScene } from './ZNSplashScene';

const PATIENCE_MS = 60_000;
const PACKS = [
  { name: 'res', root: 'res/' },
  { name: 'Prefabs', root: 'Prefabs/' },
];
const table = { path: 'coins.json', data: {}, dataList: [] };
const adapter = Object.assign(new DefaultPlatform(), {
  RecordEvent: vi.fn(),
  LoadSubpackage: vi.fn<IPlatform['LoadSubpackage']>(),
  reportMonitor: vi.fn(),
});

class Splash extends ZNSplashScene {
  protected readonly _splashUIClass = UI_splash;
  protected readonly _needLoadOtherUIPack = [new LoadUIPack('ui/Shop'), new LoadUIPack('ui/Rules', 0)];
  protected _OnBindUI(): void {}
  protected setPackageItemExtension(): void {}
  protected _OnSetLoadConfig(): void {
    ConfigManager.AddConfig(table);
  }
  protected _OnGameResPrepared(urls: string[]): void {
    urls.push('town.json');
  }
  protected async _OnGameResLoaded(): Promise<void> {
    this.isFinished = true;
  }
}

/** Enters the splash state on a kind of host, and waits for its view. `bar` returns the bar's text. */
async function enter(platform: EPlatformType, packList: object | string) {
  loader.preload('game.json', packList);
  Object.assign(adapter, { platform });
  const splash = new Splash();
  splash.OnEnter(null);
  await vi.waitFor(() => expect(adapter.reportMonitor).toHaveBeenCalled(), PATIENCE_MS);
  const view = FGuiEx.views.get('splash') as UI_splash;
  const bar = (): string => {
    splash.OnRunning(null, 0);
    return view.m_progress.m_protxt.text;
  };
  return { splash, view, bar };
}

beforeEach(() => {
  for (const line of ['log', 'error'] as const) vi.spyOn(console, line).mockReturnValue();
  vi.spyOn(ZNPlatform, 'instance', 'get').mockReturnValue(adapter);
  vi.spyOn(quvoSdk, 'showFastISBN').mockResolvedValue();
  vi.spyOn(UI_splash, 'load').mockResolvedValue(null);
  vi.spyOn(UI_splash, 'createInstance').mockImplementation(() => bareView(LOAD, 'splash'));
  for (const path of [`${LOAD.path}.json`, 'ui/Shop.json']) loader.preload(path, { layouts: {} });
  // Whoever asked for this texture would wait for ever.
  loader.preload('ui/Rules.json', { layouts: { page: { kind: 'Image', props: { skin: 'lost.png' } } } });
  for (const path of ['town.json', ResUrl.config_url(), ResUrl.prefabNames_url]) loader.preload(path, {});
  loader.preload(table.path, { 1: 'first row' });
  ZNRespackManager.instance.packs.length = 0;
  FGuiEx.Init();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.clearAllMocks();
  vi.unstubAllGlobals();
});

test.each([
  ['no sub-packages', {}],
  ['an unreadable list of sub-packages', '<html>'],
])('with %s everything else is loaded, in order', async (_, packList) => {
  const { splash, view } = await enter(EPlatformType.Web, packList);
  await vi.waitFor(() => expect(splash.isFinished).toBe(true), PATIENCE_MS);
  expect(adapter.RecordEvent.mock.calls.flat()).toEqual([
    '开始初始化启动界面',
    '启动界面初始化完成',
    '开始加载配置表',
    '开始加载剩余UI资源',
    '开始加载剩余游戏资源',
    '进入游戏',
  ]);
  expect([table.dataList, loader.get('ui/Shop.json'), loader.get('town.json')]).toEqual([
    ['first row'],
    { layouts: {} },
    {},
  ]);
  splash.OnExit(null);
  expect(view.destroyed).toBe(true);
});

test.each([
  ['WX', 41],
  ['QQ', 41],
  ['TT', 8],
] as const)(
  'on %s three quarters of the sub-packages are %d percent, and the rest waits for them',
  async (kind, percent) => {
    const { splash, bar } = await enter(EPlatformType[kind], { subpackages: PACKS });
    const [first, second] = adapter.LoadSubpackage.mock.calls;
    expect([first![0], second![0]]).toEqual(['res', 'Prefabs']);
    first![3]!(1);
    second![3]!(0.5);
    first![1]!();
    await new Promise((done) => setTimeout(done));
    expect(bar()).toBe(`加载中... ${percent}%`);
    expect(adapter.RecordEvent).toHaveBeenLastCalledWith('启动界面初始化完成');
    second![1]!();
    await vi.waitFor(() => expect(splash.isFinished).toBe(true), PATIENCE_MS);
  },
);

test('the age badge has its own place, and only a notice that is seen lifts the progress bar', async () => {
  vi.spyOn(stage, 'width', 'get').mockReturnValue(1280);
  vi.spyOn(stage, 'height', 'get').mockReturnValue(720);
  const showAge = vi.spyOn(quvoSdk, 'showAge').mockReturnValue();
  const bottoms: unknown[] = [];
  for (const visible of [false, true]) {
    vi.mocked(quvoSdk.showFastISBN).mockImplementation(async (view) => {
      view.add(Object.assign(new Node(), { name: 'fastISBN', visible }));
    });
    adapter.reportMonitor.mockClear();
    const { view } = await enter(EPlatformType.WX, { subpackages: PACKS });
    expect(showAge.mock.lastCall![0]!.node).toMatchObject({ parent: view, x: 273, y: 96 });
    bottoms.push(view.m_progress.bottom);
  }
  expect(bottoms).toEqual([undefined, 262]);
});

test('the player is told when a sub-package fails', async () => {
  const showTrouble = vi.fn();
  vi.stubGlobal('pageCover', { showTrouble });
  await enter(EPlatformType.WX, { subpackages: PACKS });
  adapter.LoadSubpackage.mock.lastCall![2]!();
  expect(showTrouble).toHaveBeenCalledOnce();
});

test('with a remote root, a mini-game host fetches from there whatever no pack holds', async () => {
  const addresses = () =>
    ['res/a.png', 'fgui/b.png', 'https://ads.example/c.png'].map((path) => loader.address(path));
  ZNRespackManager.instance.SetRemoteUrl('https://files.example/');
  await enter(EPlatformType.Web, { subpackages: PACKS });
  expect(addresses()[1]).toBe('fgui/b.png');
  adapter.reportMonitor.mockClear();
  await enter(EPlatformType.Oppo, { subpackages: PACKS });
  expect(addresses()).toEqual(['res/a.png', 'https://files.example/fgui/b.png', 'https://ads.example/c.png']);
});
