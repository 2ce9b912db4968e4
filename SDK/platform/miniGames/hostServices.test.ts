// @vitest-environment happy-dom
import { describe, expect, test, vi } from 'vitest';
import { Node } from '#engine';
import { SdkUserType } from '../../constants';
import type { HostName } from '../../testing/hosts';
import { openPage, sees, settle, wait } from '../../testing/page';

/** What the mini-game apps do for a game besides ads. */

type Callbacks = Record<string, (answer?: unknown) => void>;

// A null toast means the host must get neither a toast nor a vibration call, which is so for qq; a
// null clipboard, for kuaishou, means that copying must reject. The other objects hold the exact
// fields a host wants: vivo reads `message` and `text` where oppo reads `title` and `data`.
test.each<[HostName, toast: object | null, clipboard: object | null, quit: string]>([
  ['oppo', { title: 'hi', icon: 'none' }, { data: 'text' }, 'exitApplication'],
  ['vivo', { message: 'hi' }, { text: 'text' }, 'exitApplication'],
  ['huawei', { title: 'hi', icon: 'none' }, { data: 'text' }, 'exitApplication'],
  ['kuaishou', { title: 'hi', icon: 'none' }, null, 'exitMiniProgram'],
  ['tt', { title: 'hi' }, { data: 'text' }, 'exitMiniProgram'],
  ['wx', { title: 'hi', icon: 'none' }, { data: 'text' }, 'exitMiniProgram'],
  ['qq', null, { data: 'text' }, 'exitMiniProgram'],
])('toast, vibration, clipboard and quitting on %s', async (name, toast, clipboard, quit) => {
  const { sdk, host } = await openPage(name);
  // Opening the page may already have asked the host for things. The list is emptied so that the
  // whole of it can be compared below.
  host.asked.length = 0;
  sdk.showToast('hi');
  sdk.vibrateShort();
  sdk.vibrateLong();
  sdk.quitGame();
  expect(host.asked).toEqual(toast ? ['showToast', 'vibrateShort', 'vibrateLong', quit] : [quit]);
  // `args` has no entry for a function that was never called, so undefined becomes null to match
  // the qq row.
  expect(host.args.showToast?.[0] ?? null).toEqual(toast);

  const copying = sdk.setClipboardData('text');
  // The rejection is a bare string and not an Error, hence `toBe`. Returning ends the test here,
  // as there are no clipboard arguments to look at.
  if (!clipboard) return expect(copying).rejects.toBe('快手不支持写入粘贴板');
  await copying;
  expect(host.args.setClipboardData).toMatchObject([clipboard]);
});

test.each<HostName>(['qq', 'tt', 'wx'])('a score goes into the cloud storage of %s', async (name) => {
  const { sdk, host } = await openPage(name);
  sdk.setRankingData('best', 120, { level: 3 });
  // The value is compared as text, so the order of keys counts: the host's own entry first, then
  // the extra fields. The time is taken after the call and matches only while the clock stands
  // still in between.
  const value = JSON.stringify({ [`${name}game`]: { score: 120, update_time: Date.now() }, level: 3 });
  expect(host.args.setUserCloudStorage).toEqual([{ KVDataList: [{ key: 'best', value }] }]);
});

describe('sharing', () => {
  const config = { qqShareTitle: 'Come and play', qqShareImageUrl: 'share.png' };
  const invitation = { title: 'Come and play', imageUrl: 'share.png' };

  test.each<HostName>(['qq', 'wx'])('from the menu of %s sends the game’s invitation', async (name) => {
    const { host } = await openPage(name, { config });
    // The host was handed a function, which the test calls as the menu would; what it returns is
    // the invitation.
    expect(host.args.onShareAppMessage[0]()).toEqual(invitation);
  });

  // The message is matched in part, but the list must hold exactly one call. For kuaishou no field
  // is pinned, only that the host was asked once.
  test.each<[HostName, object]>([
    ['wx', invitation],
    ['tt', { desc: 'Come and play' }],
    ['kuaishou', {}],
  ])('from the game on %s', async (name, message) => {
    const { sdk, host } = await openPage(name, { config });
    expect([await sdk.shareAppMessage(), host.args.shareAppMessage]).toMatchObject([true, [message]]);
  });
});

describe('after a level the player is asked to keep the game', () => {
  // Each inner list is what one spot may lead to, in order. On tt the favourites guide comes with
  // the first spot only; on kuaishou the two prompts alternate until the fourth spot brings none.
  test.each<[HostName, prompts: string[][]]>([
    ['oppo', [['installShortcut'], ['installShortcut']]],
    ['tt', [['addShortcut', 'showFavoriteGuide'], ['addShortcut']]],
    ['kuaishou', [['addShortcut'], ['addCommonUse'], ['addShortcut'], []]],
  ])('on %s', async (name, prompts) => {
    const { sdk, host } = await openPage(name, { gameConfig: { installShortcutIntervalTime: 1 } });
    for (const expected of prompts) {
      host.asked.length = 0;
      sdk.showSpot(3);
      await wait(3);
      // Spots ask the host for other things too, so only the calls that offer to keep the game are
      // compared.
      expect(host.asked.filter((call) => /^(add|install|showFavorite)/.test(call))).toEqual(expected);
    }
  });

  test('on Kuaishou not before the online parameters allow it', async () => {
    const installShortcut = { installShortcut: 1, installShortcutNum: 1, startTime: 180 };
    const { sdk, host } = await openPage('kuaishou', { gameConfig: { installShortcut } });
    // The seconds add up: 179 falls short of the `startTime` of 180, and 2 more make 181, which is
    // past it.
    for (const [seconds, isAsked] of [
      [179, false],
      [2, true],
    ] as const) {
      vi.advanceTimersByTime(seconds * 1000);
      await sdk.installShortcut(true);
      expect(host.asked.includes('addShortcut')).toBe(isAsked);
    }
  });
});

test('Kuaishou looks again where the player comes from whenever the game is shown', async () => {
  const gameConfig = { spots: 'ks', PromoteUserParam: { spots: 'ksv' } };
  const { sdk, host } = await openPage('kuaishou', { gameConfig });
  const shown = vi.fn();
  sdk.Event.on(sdk.Event.Type.onGameShow, shown);
  const comeFrom = (from: string) => {
    host.args.onShow[0]({ from });
    return [sdk.getUserType(), sdk.spots, sdk.isSliderBarLaunch()];
  };
  // The three arrivals happen on one page, one after the other. The last one shows that being
  // promoted doesn't stick: a player from the search is normal again and gets the ordinary spots
  // back.
  expect(comeFrom('dsp')).toEqual([SdkUserType.promote, ['ksv'], false]);
  expect(comeFrom('sidebar_new')).toEqual([SdkUserType.promote, ['ksv'], true]);
  expect(comeFrom('search')).toEqual([SdkUserType.normal, ['ks'], false]);
  expect(shown).toHaveBeenCalledTimes(3);
});

describe('Douyin', () => {
  test('asks to be a favourite, and need not say what came of it', async () => {
    const { sdk, host } = await openPage('tt');
    sdk.showFavoriteGuide();
    expect(host.args.showFavoriteGuide).toMatchObject([{ type: 'customize' }]);
  });

  test('records the screen; a call that doesn’t fit the state does nothing', async () => {
    const { sdk, host } = await openPage('tt');
    const stopped = vi.fn();
    const steps = [
      'pauseLuPing',
      'startLuPing',
      'startLuPing',
      'resumeLuPing',
      'pauseLuPing',
      'resumeLuPing',
    ] as const;
    // Traced: pausing at 0 stays 0, starting gives 1, a second start and a resume while running
    // leave 1, pausing gives 2, resuming gives 1. Stopping then brings 0.
    const states = steps.map((step) => {
      sdk[step]();
      return sdk.luPingSt;
    });
    sdk.stopLuPing(stopped);
    await settle();
    expect([...states, sdk.luPingSt]).toEqual([0, 1, 1, 1, 2, 1, 0]);
    // The steps that didn't fit leave no entry here. A stop also reaches the recorder before the
    // start.
    expect(host.calls).toEqual(['stop', 'start 300', 'pause', 'resume', 'stop']);
    expect(stopped).toHaveBeenCalledOnce();
  });

  // The last row holds both "cancel" and "too short" and gives 3, not 1: a cancelled share wins
  // over the length.
  test.each([
    ['', 0],
    ['video is too short', 1],
    ['busy', 2],
    ['cancel: too short', 3],
  ])('shares a recording: "%s" gives %i', async (errMsg, code) => {
    const shareAppMessage = ({ success, fail }: Callbacks) => (errMsg ? fail({ errMsg }) : success());
    const { sdk, host } = await openPage('tt', {
      answers: { shareAppMessage },
      gameConfig: { shareVideoTopics: ['fun'] },
    });
    const share = () => new Promise((done) => sdk.shareLuPing(done));
    // This gives the same code as "busy" but never reaches the host, since the list at the end
    // holds a single share.
    expect(await share(), 'before any recording').toBe(2);
    sdk.startLuPing();
    sdk.stopLuPing();
    // The recording must be over before it can be shared, so the stop gets time to finish.
    await settle();
    expect([await share(), sees('block')]).toEqual([code, false]);
    expect(host.args.shareAppMessage).toMatchObject([
      { channel: 'video', extra: { videoPath: 'recording.mp4', videoTopics: ['fun'] } },
    ]);
  });
});

describe('WeChat', () => {
  test('puts its forum button over a node', async () => {
    const button = { show: vi.fn(), hide: vi.fn() };
    const { sdk, host, screen } = await openPage('wx', { answers: { createGameClubButton: () => button } });
    const node = screen.add(Object.assign(new Node(), { x: 100, y: 200, width: 80, height: 60 }));
    sdk.showForum(node);
    // Position and size reach the host halved: x 100 becomes left 50, and the width 80 becomes 40.
    expect(host.args.createGameClubButton).toEqual([
      { icon: '', style: { left: 50, top: 100, width: 40, height: 30 } },
    ]);
    // Hiding and showing are each counted over the whole test, so the first `showForum` must not
    // call `show` on the button it has just made.
    sdk.closeForum();
    sdk.showForum(node);
    expect([button.hide.mock.calls.length, button.show.mock.calls.length]).toEqual([1, 1]);
  });

  test('hears of each scene once', async () => {
    const reported: number[] = [];
    const reportScene = ({ sceneId }: { sceneId: number }) => reported.push(sceneId);
    const { sdk } = await openPage('wx', { answers: { reportScene } });
    for (const scene of ['load', 'home', 'load', 'start'] as const) void sdk.reportScene[scene]();
    // The second "load" adds nothing, so four calls give three ids, in the order of first use.
    expect(reported).toEqual([1001, 1002, 7]);
  });
});

describe('Huawei', () => {
  // The caller's own `success` runs after `confirm`, and `fail` after `cancel`; without them the
  // choice's handler runs alone.
  test.each([
    ['confirm', [], ['confirm']],
    ['cancel', [], ['cancel']],
    ['confirm', ['success', 'fail'], ['confirm', 'success']],
    ['cancel', ['success', 'fail'], ['cancel', 'fail']],
  ])('a dialog answered with %s, with the caller’s own %j, runs %j', async (choice, own, expected) => {
    const { sdk, host } = await openPage('huawei', { answers: { showModal: { [choice]: true } } });
    const ran: string[] = [];
    const handlers = ['confirm', 'cancel', ...own].map((name) => [name, () => ran.push(name)]);
    sdk.showModal({ title: 'Sure?', ...Object.fromEntries(handlers) });
    // Nothing is awaited before this, so the handlers must run within the `showModal` call itself.
    expect(ran).toEqual(expected);
    expect(host.args.showModal).toMatchObject([{ title: 'Sure?', confirmText: '确定', cancelText: '取消' }]);
  });

  test('signing out offers the desktop icon, wipes the storage and quits', async () => {
    const { sdk, host } = await openPage('huawei', { answers: { hasShortcutInstalled: false } });
    // Something has to be stored first, or an empty storage would prove nothing.
    localStorage.setItem('save', '1');
    sdk.clearData();
    await settle();
    expect([localStorage.length, host.args.showToast[0].title]).toEqual([0, '注销成功']);
    expect(host.asked).toContain('installShortcut');
    // Quitting must come last, as nothing can be offered or wiped once the game is gone.
    expect(host.asked.at(-1)).toBe('exitApplication');
  });
});
