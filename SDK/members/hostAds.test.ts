// @vitest-environment happy-dom
import { describe, expect, test, vi } from 'vitest';
import { Image, Node } from '#engine';
import type { AdvertFrame } from '../adSlots/AdvertFrame';
import { ShowType } from '../constants';
import { FakeAd } from '../platform/miniGames/fakeHost';
import type { HostAd } from '../platform/miniGames/hostCalls';
import type { HostName } from '../testing/hosts';
import { openPage, type PageOptions, settle, wait } from '../testing/page';

/** Ads in the façade's slots. The SDK fills no slot itself, so these tests do. */

async function openWithSlots(name: HostName, options?: PageOptions) {
  const page = await openPage(name, options);
  const { AdvertFrame } = await import('../adSlots/AdvertFrame');
  const make = (param: object): HostAd => {
    page.host.ads.push(new FakeAd({ ...param }));
    return page.host.latest() as unknown as HostAd;
  };
  const slot = (name: string, id = name): AdvertFrame => new AdvertFrame(make, id, { name });
  Object.assign(page.sdk, {
    _adBanner: slot('banner'),
    _adBPortal: slot('box_portal'),
    _adBDrawer: slot('box_drawer'),
    _adNative: slot('native'),
    _adCustoms: [0, 1, 2, 3, 4].map((index) => slot('custom', `custom${index}`)),
  });
  return page;
}

test('the host’s banner is up while its node is, and makes room for an interstitial meanwhile', async () => {
  const { sdk, host, screen } = await openWithSlots('qq');
  const hideBanner = vi.spyOn(sdk, 'hideBanner');
  const node = screen.add(new Node());
  const onScreen = () => settle().then(host.onScreen);
  expect([sdk.showSysBanner({ node }), await onScreen()]).toEqual([true, ['banner']]);

  const spot = screen.add(Object.assign(new Node(), { visible: false }));
  sdk.addAdQueue(spot, ShowType.spot, 5);
  expect([spot.visible, await onScreen()]).toEqual([true, []]);
  sdk.rmvAdQueue(spot);
  expect(await onScreen()).toEqual(['banner']);

  node.destroy();
  expect(hideBanner).toHaveBeenCalledOnce();
  sdk.hideSysBanner();
  expect([await onScreen(), sdk._adQueue]).toEqual([[], []]);
});

test('the drawer opens at the edge that is asked for, and is tried again 15 s after an error', async () => {
  const { sdk, host } = await openWithSlots('oppo');
  sdk.showBoxDrawer({ sideType_right: true });
  await settle();
  const first = host.ad('box_drawer');
  expect([first.isOnScreen, first.style]).toEqual([true, { top: 224, left: 320 }]);
  first.tell('Error', {});
  await wait(14);
  expect(host.onScreen()).toEqual([]);
  await wait(2);
  expect(host.onScreen()).toEqual(['box_drawer']);
  sdk.rmvAllAdQueue();
  expect([host.onScreen(), sdk._adQueue]).toEqual([[], []]);
});

describe('template ads and the portal', () => {
  type Sdk = Awaited<ReturnType<typeof openPage>>['sdk'];

  test.each<[string, HostName, (sdk: Sdk) => unknown, id: string, style: object]>([
    ['a medium interstitial', 'vivo', (sdk) => sdk.showCustom(1, 1), 'custom4', { top: 188.75, left: 0 }],
    ['a small interstitial', 'oppo', (sdk) => sdk.showCustom(0, 1), 'custom0', { top: 275 }],
    ['a banner', 'wx', (sdk) => sdk.showCustom(0, 0), 'custom0', { top: 534, left: 0 }],
    ['an interstitial', 'wx', (sdk) => sdk.showCustom(0, 1), 'custom1', { top: 144, left: 0 }],
    ['other games', 'wx', (sdk) => sdk.showCustomRecom(3), 'custom3', {}],
    ['the portal', 'vivo', (sdk) => sdk.showBoxPortal(true), 'box_portal', {}],
  ])('%s on %s shows only once `hasShowType` allows it', async (_, name, show, id, style) => {
    const { sdk, host } = await openWithSlots(name);
    expect(show(sdk)).toBeFalsy();
    sdk.hasShowType = () => false;
    expect(show(sdk)).toBe(true);
    await settle();
    expect([host.onScreen(), host.ad(id).style]).toEqual([[id], style]);
  });

  test('a large one on WeChat is an icon in the middle of the stage', async () => {
    const { sdk, host } = await openWithSlots('wx');
    expect(sdk.showCustom(2, 0)).toBe(true);
    await settle();
    expect([host.onScreen(), host.ad('custom2').style]).toEqual([['custom2'], { top: 267, left: 144 }]);
  });

  test('one that fails is replaced by an ordinary ad of its kind', async () => {
    const { sdk, host } = await openWithSlots('wx');
    sdk.hasShowType = () => false;
    sdk.showCustom(0, 0);
    host.ad('custom0').tell('Error', {});
    await settle();
    expect(host.onScreen()).toEqual(['banner1']);
  });
});

test('some levels end with a video, and with an interstitial when that isn’t watched', async () => {
  const gameConfig = { strengthenMode: 1, autoVideoLevelConfig: { startLevel: 3, levelInterval: 2 } };
  const { sdk, host } = await openPage('kuaishou', { gameConfig });
  expect([1, 4, 5].map((level) => sdk.showAutoVideo(level))).toEqual([false, false, true]);
  await settle();
  host.ad('video1').tell('Close', { isEnded: false });
  await settle();
  expect(host.onScreen()).toEqual(['spot1']);
});

describe('native ads', () => {
  const data = (adId: string) => ({ adList: [{ adId, imgUrlList: [`https://images.test/${adId}.png`] }] });

  test('are served twice while fresh, then in turn; a clicked one is used up at once', async () => {
    const { sdk } = await openPage('oppo');
    for (const id of ['a', 'b', 'c']) sdk.addNativeData(data(id));
    sdk.reportAdClick('b');
    expect(Array.from({ length: 8 }, () => sdk.getNativeData()?.adId).join('')).toBe('acacbacb');
  });

  test('show on a game’s node once there is data, and a newer one closes the older', async () => {
    const { sdk, screen } = await openWithSlots('oppo');
    const [first, second] = [0, 1].map(() =>
      screen.add(Object.assign(new Node(), { visible: false, $model: {} })),
    );
    const show = (node: typeof first) =>
      sdk.showNativeCustom(node, node.$model, { type: ShowType.box, vec: { x: 40 }, scale: 2 });
    expect(show(first)).toBeUndefined();
    sdk.addNativeData(data('a'));
    expect([show(first), first.visible, first.x, first.scaleY]).toEqual([true, true, 40, 2]);
    show(second);
    expect([first.destroyed, second.visible]).toEqual([true, true]);
  });

  test('in the banner are refreshed every minute until it is hidden', async () => {
    const { sdk, screen, lines } = await openPage('oppo');
    const button = new Node();
    sdk._tNativeBanner = screen.add(
      Object.assign(new Node(), { $model: { track: 'native_banner', clickBtns: [button] } }),
    );
    const shows = () => lines.filter((line) => line.includes('show native_banner')).length;
    sdk.refreshNativeBanner();
    vi.advanceTimersByTime(130_000);
    sdk.hideNativeBanner();
    vi.advanceTimersByTime(130_000);
    expect([shows(), button.visible]).toEqual([2, false]);
  });

  test('get the button image that the online parameters choose, at the button’s size', async () => {
    const { sdk } = await openPage('oppo', { gameConfig: { AdBtnImg: 3, AdBtnFlag: 51 } });
    const button = Object.assign(new Image(), { width: 200, height: 80 });
    const logo = new Node();
    await sdk.renderNativeBtn({ logo }, button);
    await settle();
    expect([button.skin, button.width, logo.alpha]).toEqual(['sdkRes/native/adBtnImg/text_3.png', 200, 0.2]);
  });
});

describe('the list of other games', () => {
  const dataPlay = Array.from({ length: 14 }, (_, i) => ({ id: `game${i}`, uri: `${i}.png` }));
  const recommendGameData = { baseUrl: 'http://images.test/', dataPlay };

  test('holds ten, with full addresses, and lists those last that were tried', async () => {
    const { sdk } = await openPage('wx', { online: { recommendGameData } });
    const tried = sdk.Recom!.dataPlay[0];
    sdk.SdkCache.setItem(`sdk_mg_icon_click${tried.id}`, true);
    const games = sdk.Recom!.getRecomDatas();
    expect([games.length, games.at(-1)]).toEqual([10, tried]);
    expect(tried.uri).toMatch(/^https:\/\/images.test\/\d+.png$/);
  });

  test.each([
    [0, false, []],
    [1, true, ['recom side 加载失败']],
  ])('with the main switch at %i', async (mainSwitch, hasBox, failures) => {
    const { sdk, errors } = await openPage('wx', {
      online: { recommendGameData, crossSwitch: { mainSwitch } },
    });
    expect([await sdk.Recom!.showMoreGameBox(), await sdk.showMoreGameSide()]).toEqual([hasBox, false]);
    expect(errors.filter((line) => line.startsWith('recom'))).toEqual(failures);
  });
});
