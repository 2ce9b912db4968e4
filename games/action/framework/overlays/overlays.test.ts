// @vitest-environment happy-dom
import { afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { Image, loader, Node, stage, ticker } from '#engine';
import { quvoSdk } from '#sdk';
import { bareView } from '../bindings/bareView';
import { OVERLAYS } from '../bindings/overlayItems';
import * as views from '../bindings/overlayViews';
import { DefaultPlatform } from '../platforms/DefaultPlatform';
import { FGuiEx } from '../ui/FGuiEx';
import { commonPackage } from './CommonMediator';
import { UI_CommomToastMediator } from './UI_CommomToastMediator';
import { UI_CommondLoadMediator } from './UI_CommondLoadMediator';
import { UI_CommonLockScreenMediator } from './UI_CommonLockScreenMediator';
import { UI_FlyPanelMediator } from './UI_FlyPanelMediator';

/**
 * With null the package counts as not loaded. A test that wants it there overrides this for a
 * single load.
 */
const load = vi.spyOn(loader, 'load').mockResolvedValue(null as never);

beforeAll(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  // Bare views built from the item table stand in for the real layouts, so no layout or picture
  // has to be fetched.
  for (const view of Object.values(views)) {
    vi.spyOn(view, 'load').mockResolvedValue(null);
    vi.spyOn(view, 'createInstance').mockImplementation(() => bareView(OVERLAYS, view.itemName));
  }
  FGuiEx.Init();
});

test('calls wait for the package; without it a video counts as skipped, and the player is told', async () => {
  const tell = vi.spyOn(quvoSdk, 'showToastDefault').mockReturnValue();
  const [toast, loading] = [UI_CommomToastMediator.instance, UI_CommondLoadMediator.instance];
  const lock = UI_CommonLockScreenMediator.instance;
  // This call starts the load, and the video below joins the same promise. That is why the player
  // is told once, not twice.
  toast.Show('lost');
  expect(await new DefaultPlatform().ShowRewardVideoAdAsync()).toBe(false);
  expect(tell.mock.calls).toEqual([['加载失败，请稍后再试']]);

  // The failure has cleared the stored promise, so the next `Show` loads again and gets this
  // package.
  load.mockResolvedValueOnce({ layouts: {} } as never);
  toast.Show('a');
  toast.Show('b');
  loading.Show(['x', false]);
  // `Hide` drops the request for 'x', and 'y' makes a new one. When the package comes, the
  // callback of 'x' finds a request that isn't its own and does nothing; 'z' is refused because
  // 'y' is still waiting.
  loading.Hide();
  loading.Show(['y', true]);
  loading.Show(['z', false]);
  lock.Show();
  lock.Hide();
  // Queued behind the callbacks of all the calls above, so those have run when this goes on.
  await commonPackage();
  const toasts = toast.ui.children.slice(-2) as views.UI_view_toast[];
  expect(toasts.map(({ m_toast_str }) => m_toast_str.text)).toEqual(['a', 'b']);
  expect([loading.ui.m_load.m_text_load.text, loading.ui.m_big_bg.visible, lock.isShow]).toEqual([
    'y',
    true,
    false,
  ]);
});

describe('flying copies', () => {
  const fly = UI_FlyPanelMediator.instance;
  // Half of 40 by 30 cancels the offset, so the middle of the gift, where copies start, is at 0,
  // 0.
  const gift = stage.add(Object.assign(new Image('gift.png'), { x: -20, y: -15, width: 40, height: 30 }));
  const purse = stage.add(Object.assign(new Node(), { x: 1000 }));

  // Needed when these cases run alone. After the test above the package is already there.
  beforeAll(async () => {
    load.mockResolvedValueOnce({ layouts: {} } as never);
    await commonPackage();
  });
  afterEach(() => ticker.step(60));

  // The copies scatter by half the radius, 100. Their x is read after 30, 60 and 80 of 100 ticks.
  const SECONDS = 100 / 60;
  // With quadOut, 0.3 of the time gives 1 - 0.7² = 0.51 of the way, so x is 51. The flights with a
  // target use quadInOut and scatter for 60 ticks: 50 halfway, 100 at the end, then half of the
  // remaining 900 after 20 of 40 ticks, which is 550.
  test.each<[string, () => Promise<void>, object, number[]]>([
    [
      'BoomObjs',
      () => fly.BoomObjs(gift, 2, SECONDS, 200),
      { skin: 'gift.png', width: 40, height: 30 },
      [51, 84, 96],
    ],
    ['BoomCoins', () => fly.BoomCoins(gift, null, 2, SECONDS, 200), { skin: '' }, [18, 68, 92]],
    [
      'FlyObjs',
      () => fly.FlyObjs(gift, purse, 2, SECONDS, 200),
      { skin: 'gift.png', width: 40 },
      [50, 100, 550],
    ],
    [
      'FlyCoins',
      () => fly.FlyCoins(gift, purse, 'gem.png', 2, SECONDS, 200),
      { skin: 'gem.png' },
      [50, 100, 550],
    ],
  ])('%s', async (_, start, look, way) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.75);
    const done = start();
    // No waiting is needed: with the package there, `fly` launches its copies before its first
    // `await`.
    const copies = fly.ui.children.slice(-2) as views.UI_view_fly_coin[];
    expect(copies.map(({ m_icon }) => m_icon)).toMatchObject([look, look]);
    ticker.step(); // tweens begin with the next tick
    const seen = [30, 30, 20].map((ticks) => {
      ticker.step(ticks);
      return Math.round(copies[0].x);
    });
    expect(seen).toEqual(way);
    // 80 and 22 ticks pass the end at 100, so the copies destroy themselves and the promise can
    // resolve.
    ticker.step(22);
    await done;
    expect(fly.ui.numChildren).toBe(0);
  });
});
