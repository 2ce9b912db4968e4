import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Image, Node, Point } from '#engine';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';
import type { kit } from './kit';

type Kit = typeof kit;

let lab: DeviceLab;
let game: ActionPhone;

/** One phone for all, of the lowest shape (21:9). The screens open over the home screen. */
beforeAll(async () => {
  lab = await DeviceLab.open();
  game = await ActionPhone.open(lab, learned, { width: 840, height: 360 });
  await game.menu();
});
afterAll(() => lab.close());
beforeEach(() => game.ask(({ kit }) => kit.reset()));
afterEach(() =>
  expect(game.phone.troubles.splice(0).filter((line) => !line.startsWith('demo 数据'))).toEqual([]),
);

const screens = () =>
  game.ask((g) => g.screens.filter((item) => !/^(Main|CommonToast|FlyPanel)$/.test(item)));
const texts = (item: string) => game.ask(({ kit }, name) => kit.texts(name), item);
const reports = () => game.ask(({ kit }) => kit.reports);
const coins = () => game.ask(({ GameData }) => GameData.instance.coinCount);

async function open(item: string, show: (kit: Kit) => unknown): Promise<void> {
  await game.phone.view.evaluate(`void (${show})(game.kit)`);
  expect(await game.ask((g, name) => g.until(() => g.screens.includes(name)), item)).toBe(true);
  await game.run(30);
}

/** Taps these nodes one after the other. "tick" is the square of a tick box, near its left edge. */
async function tap(names: string): Promise<void> {
  for (const name of names.split(' ')) {
    if (name === 'tick') {
      const [spot] = await game.ask(({ kit }) => kit.pointsOn('tick', 0.2, [0.5]));
      await game.touch(spot!.x, spot!.y);
    } else await game.tap(name);
    await game.run(10);
  }
}

/** How far the colour at a point of the stage is from grey, 0 to 255. */
async function saturationAt(point: Point): Promise<number> {
  const pixel = await game.phone.screenshot({
    clip: { ...game.fingers.onGlass(point), width: 1, height: 1 },
  });
  const rgb = (await sharp(pixel).raw().toBuffer()).subarray(0, 3);
  return Math.max(...rgb) - Math.min(...rgb);
}

const SHOW = {
  CommonOneMore: (k) => k.ZNUI.ShowOneMore({ onClose: k.report }),
  CommonEndShare: (k) => k.ZNUI.ShowEndShare({ onClose: k.report }),
  CommonEndReward: (k) => k.ZNUI.ShowEndReward({ rewardCount: 80, onClose: k.report }),
  CommonEndLose: (k) => k.ZNUI.ShowEndLose({ showText: 'Again?', onClose: k.report }),
  CommonUnlockProgress: (k) =>
    k.ZNUI.ShowUnlockProgress({ endProgress: 100, tweenTime: 0.2, onClose: k.report }),
  CommonOffline: (k) => k.ZNUI.ShowOffline({ offlineMinutes: 125, onClose: k.report }),
  TrySkin: (k) => k.ZNUI.ShowTrySkin({ iconPaths: ['offer/gift.png'], onClose: k.report }),
  CommonSet: (k) => k.ZNUI.ShowSet({ onClose: k.report }),
  CommonSign2: (k) => k.ZNUI.ShowSignUI({}),
  CommonRoll: (k) =>
    k.ZNUI.ShowRoll({ rollWeight: [0, 0, 1], titleList: ['', '', 'Hat'], onRolled: k.report }),
  BonusBox: (k) => k.ZNUI.ShowBonusBox(),
  ExSkin: (k) => k.ZNUI.ShowExSKin(),
  FakeInterstital: (k) => k.ZNPlatform.instance!.ShowInterstitalAd(),
} satisfies Record<string, (kit: Kit) => unknown>;
const show = (item: keyof typeof SHOW): Promise<void> => open(item, SHOW[item]);

test('every item of the three packages is created as its own class', async () => {
  expect(await game.ask(({ kit }) => kit.strangers())).toEqual([]);
});

// "btn_reward" and "btn_skip" are the two ends of the fake video.
test.each<[keyof typeof SHOW, string, string, unknown[][]]>([
  ['CommonOneMore', '+300', 'btn_close', [[0]]],
  ['CommonOneMore', '+300', 'btn_double_get btn_skip btn_normal_get', [[1, 'icon']]],
  ['CommonOneMore', '+300', 'btn_double_get btn_reward', [[2, 'icon']]],
  ['CommonEndShare', 'x500', 'btn_nothanks btn_nothanks', [[0, 'icon_reward']]],
  ['CommonEndReward', '+80', 'btn_get', [[0, 'icon_reward']]],
  ['CommonEndReward', '+80', 'tick btn_get btn_reward', [[1, 'icon_reward']]],
  ['CommonEndLose', 'Again?', 'btn_no', [[0]]],
  ['CommonEndLose', 'Again?', 'btn_watchad btn_reward', [[1]]],
  ['CommonUnlockProgress', '100%', 'btn_get', [[2]]],
  ['CommonUnlockProgress', '100%', 'btn_nothanks', [[0]]],
  ['CommonOffline', '离线时间02小时05分钟', 'btn_nothanks', [[0, 'icon']]],
  ['CommonOffline', '+1.2K', 'btn_double_get', [[1, 'icon']]],
  ['TrySkin', '点击试用', 'btn_watch btn_reward', [[0]]],
  ['TrySkin', '不了，谢谢', 'btn_no', []],
  ['TrySkin', '试用新皮肤', 'tick btn_no btn_reward', [[0]]],
  ['CommonSet', '设置', 'btn_close', [[]]],
  ['CommonSign2', '第7天', 'btn_close', []],
  ['CommonRoll', 'Hat', 'btn_close', []],
  ['BonusBox', '可免费开启3个宝箱', 'tick btn_ad', []],
  ['ExSkin', '限定皮肤', 'tick btn_ad', []],
  ['FakeInterstital', '插屏广告', 'btn_close', []],
])('%s shows "%s"; taps on %s close it and report %j', async (item, text, taps, reported) => {
  await show(item);
  expect(await texts(item)).toContain(text);
  expect(await game.ask(({ kit }, name) => kit.cutOff(name), item)).toEqual([]);
  await tap(taps);
  expect([await reports(), await screens()]).toEqual([reported, []]);
});

test('the end share screen lies over a banner, and pays only for a shared recording', async () => {
  await show('CommonEndShare');
  await tap('btn_share');
  expect(await screens()).toEqual(['CommonEndShare', 'FakeBanner_V']);
  expect(await texts('CommonToast')).toContain('分享失败:无视频可分享');
  await game.ask(({ kit }) => {
    kit.ZNPlatform.instance!.recordManager.supportRecord = true;
  });
  await tap('btn_share');
  expect([await reports(), await screens()]).toEqual([[[1, 'icon_reward']], []]);
});

test('an unlock that stays below 100% fills a grey picture with colour, and closes by itself', async () => {
  await open('CommonUnlockProgress', (k) =>
    k.ZNUI.ShowUnlockProgress({ startProgress: 40, tweenTime: 2, onClose: k.report }),
  );
  const [upper, lower] = await game.ask(({ kit }) => kit.pointsOn('icon_bg', 0.3, [0.45, 0.75]));
  await game.ask((g) => g.drawFrame());
  expect(await saturationAt(upper!)).toBeLessThan(10);
  expect(await saturationAt(lower!)).toBeGreaterThan(60);
  await game.run(120);
  expect([await reports(), await screens()]).toEqual([[[0]], []]);
});

test('the settings store each switch before they report it', async () => {
  await open('CommonSet', (k) =>
    k.ZNUI.ShowSet({
      onToggleChange() {
        const { isMusicOn, isShakeOn } = JSON.parse(JSON.parse(localStorage['zng-common-save.sav']));
        k.report(isMusicOn, isShakeOn);
      },
    }),
  );
  await tap('toggle_music toggle_shake toggle_music btn_close');
  expect(await reports()).toEqual([
    [false, true],
    [false, false],
    [true, false],
  ]);
});

test('signing in pays once a day', async () => {
  const before = await coins();
  await show('CommonSign2');
  await tap('btn_nornalRwd');
  expect([(await coins()) - before, await screens()]).toEqual([100, []]);
  expect(await texts('CommonToast')).toContain('恭喜获得 100金币');
  await show('CommonSign2');
  expect(await texts('CommonSign2')).toContain('明天再来吧');
});

test('the wheel cannot be closed while it turns, and stops with its prize under the pointer', async () => {
  await show('CommonRoll');
  await tap('btn_roll btn_close');
  expect(await screens()).toEqual(expect.arrayContaining(['CommonRoll', 'CommonLockScreen']));
  await game.run(240);
  const [field, pointer] = await game.ask((g) => [g.middleOf('item_3')!, g.middleOf('pointer')!]);
  expect(Math.hypot(field!.x - pointer!.x, field!.y - pointer!.y)).toBeLessThan(100);
  await tap('btn_get');
  expect(await reports()).toEqual([[2, 'pointer']]);
});

test('a box pays what it shows and takes a key, and a video brings the keys back', async () => {
  const before = await coins();
  await open('BonusBox', (k) => k.bonusBox.Show({ datas: [{ type: 0, value: 10, icon: 'offer/coin.png' }] }));
  const { x, y } = await game.ask(({ kit }) => kit.cell('BonusBox', 'boxList', 4));
  await game.touch(x, y);
  if ((await screens()).includes('FakeRewardVideo')) await tap('btn_reward');
  expect(await texts('BonusBox')).toEqual(expect.arrayContaining(['金币10', '可免费开启2个宝箱']));
  expect((await coins()) - before).toBe(10);
  await tap('btn_ad btn_reward');
  expect(await texts('BonusBox')).toContain('可免费开启3个宝箱');
});

test('the limited skin comes with the third video', async () => {
  await show('ExSkin');
  await tap('btn_ad btn_reward btn_ad btn_reward btn_ad btn_reward');
  expect(await texts('CommonToast')).toContain('恭喜获得限定 皮肤 9');
  expect(await screens()).toEqual([]);
});

test("the game centre's top row goes round and round, and a tap jumps with the ad's id", async () => {
  await open('GameCenter', (k) => {
    const games = [...'abcdefg'].map((id) => ({
      ad_id: `ad ${id}`,
      ad_appid: id,
      ad_path: 'p',
      ad_name: id,
      ad_img: 'offer/gift.png',
    }));
    k.ZNSDK.instance!.adManager.InitADs(5, games);
    k.ZNPlatform.instance!.NavigateToApp = async (...args) => {
      k.report(...args);
      return true;
    };
    k.gameCenter.Show();
  });
  expect(await game.ask((g) => g.middleOf('btn_close'))).toBeNull();
  const [first] = await game.ask(({ kit }) => kit.pointsOn('topList', 0.1, [0.5]));
  for (let step = 0; step < 9; step++) {
    await game.touch(first!.x, first!.y);
    await game.run(298);
  }
  expect(await reports()).toEqual([...'abcdefgab'].map((id) => [id, 'p', false, false, `ad ${id}`]));
  expect(await game.ask(({ kit }) => kit.cutOff('GameCenter'))).toEqual([]);
  await tap('btn_close');
  expect(await screens()).toEqual([]);
});

test('the loading overlay keeps taps from the screen below it', async () => {
  await show('CommonOneMore');
  await open('CommonLoad', (k) => k.ZNUI.ShowLoading('Wait'));
  await tap('btn_close');
  expect([await texts('CommonLoad'), await reports()]).toEqual([['Wait'], []]);
  await game.ask(({ kit }) => kit.ZNUI.HideLoading());
  await tap('btn_close');
  expect(await reports()).toEqual([[0]]);
});

test('the image banner reports its showing and a tap to the host', async () => {
  await open('ImageBanner', (k) =>
    k.imageBanner.Show({
      adId: 'ad',
      imgPath: 'offer/sun.png',
      noticePath: 'offer/mark.png',
      owner: {
        reportAdShow: ({ adId }) => k.report('show', adId),
        reportAdClick: ({ adId }) => k.report('click', adId),
      },
    }),
  );
  await tap('img_banner btn_close');
  expect(await reports()).toEqual([
    ['show', 'ad'],
    ['click', 'ad'],
  ]);
  expect(await screens()).toEqual(['FakeBanner_V']); // the adapter was asked for a banner again
});

test('copies of a reward fly from a screen that closes at once', async () => {
  await open('CommonOneMore', (k) =>
    k.ZNUI.ShowOneMore({
      rewardIcon: 'offer/gift.png',
      onClose(_: number, icon?: Node) {
        const purse = k.view('Main').find('goldbar')!;
        const flights = [
          k.ZNUI.BoomObjs(icon!, 1),
          k.ZNUI.FlyObjsTo(icon!, purse, 1),
          k.ZNUI.BoomCoins(icon!, null, 1),
          k.ZNUI.FlyCoinsTo(icon!, purse, 'offer/star.png', 1),
        ];
        void Promise.all(flights).then(() => k.report('landed'));
      },
    }),
  );
  const copies = () =>
    game.ask(({ kit }) =>
      kit
        .nodes('FlyPanel')
        .flatMap((node) => (node.name === 'icon' ? `${(node as Image).skin} ${node.width}` : [])),
    );
  await tap('btn_normal_get');
  expect(await copies()).toEqual([
    'offer/gift.png 130',
    'offer/gift.png 130',
    'offer/coin.png 80',
    'offer/star.png 80',
  ]);
  await game.run(70);
  expect([await copies(), await reports()]).toEqual([[], [['landed']]]);
});
