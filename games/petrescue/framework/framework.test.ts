// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ticker } from '#engine';
import { AdManager } from './AdManager';
import { BiLog } from './BiLog';
import { EncodeDecode } from './EncodeDecode';
import { EventType } from './EventType';
import { startFramework } from './index';
import { NotificationCenter } from './NotificationCenter';
import { StateInfo, SystemInfo, UserInfo } from './records';
import { TCPClient } from './TCPClient';

interface Request {
  url: string;
  data: Record<string, unknown>;
  success(answer: object): void;
  fail(): void;
}

/** A host that remembers what it is asked, and lets the test speak for it. */
function openHost() {
  const requests: Request[] = [];
  const hooks: Record<string, (news?: unknown) => void> = {};
  const hook = (name: string) => (handler: () => void) => {
    hooks[name] = handler;
  };
  const names = ['onShow', 'onHide', 'onError', 'onNetworkStatusChange', 'onShareAppMessage'];
  const socket = ['onSocketOpen', 'onSocketError', 'onSocketClose', 'onSocketMessage'];
  const host = {
    ...Object.fromEntries([...names, ...socket].map((name) => [name, hook(name)])),
    login: ({ success }: Request) => success({ code: 'login-code' }),
    request: (request: Request) => requests.push(request),
    getSystemInfo: ({ success }: Request) => success({ model: 'iPhone X', windowHeight: 812 }),
    getNetworkType: ({ success }: Request) => success({ networkType: 'wifi' }),
    setStorage: vi.fn(),
    showShareMenu: vi.fn(),
    connectSocket: vi.fn(),
    sendSocketMessage: vi.fn(),
    closeSocket: vi.fn(),
  };
  vi.stubGlobal('wx', host);
  const last = (part: string) => requests.findLast(({ url }) => url.includes(part));
  return { host, hooks, requests, last };
}

beforeEach(() => {
  vi.unstubAllGlobals();
  vi.useFakeTimers();
  localStorage.clear();
  for (const kind of ['log', 'debug', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  NotificationCenter.events = {};
});

it('is silent in the phone app', () => {
  const fetched = vi.spyOn(globalThis, 'fetch');
  startFramework();
  AdManager.init();
  BiLog.clickStat(20002);
  expect(fetched).not.toHaveBeenCalled();
  expect(localStorage.getItem('LOCAL_UUID_KEY')).toMatch(/^[0-9a-f]{12}4[0-9a-f]{3}[89ab][0-9a-f]{15}$/);
});

describe('text', () => {
  it.each(['plain', 'é猪', '🐷', ''])('"%s" comes back', (text) => {
    expect(EncodeDecode.utf8Decode(EncodeDecode.base64Decode(EncodeDecode.base64Encode(text)))).toBe(text);
  });

  it('is written and read in its own way', () => {
    expect(EncodeDecode.utf8Encode('é')).toBe('\xc3\xa9');
    expect(EncodeDecode.utf8Encode('🐷')).toHaveLength(6);
    expect(EncodeDecode.base64Decode('Q U\nI=')).toEqual([65, 66]);
    expect(EncodeDecode.base64Decode('QQ')).toEqual([65, 0, 0]);
  });

  it.each([
    [[], '1\t0\t0\tphone'],
    [['a', 0, 10], '1\t0\t0\tphone\t0\ta\t0\t10'],
    [[0, ''], '1\t0\t0\tphone\t0\t0\t'],
  ])('a click with %j', (params, end) => {
    UserInfo.model = 'phone';
    const line = BiLog.assemblelog(1, params);
    expect(
      line
        .split('\t')
        .slice(9)
        .join('\t')
        .replace(/^[^\t]+\t#IP/, '1'),
    ).toBe(end);
  });
});

it('listeners that join during an event hear it, those that leave do as well', () => {
  const log: string[] = [];
  const late = () => log.push('late');
  const leaver = () => log.push('leaver');
  NotificationCenter.listen('x', () => {
    NotificationCenter.listen('x', late);
    NotificationCenter.ignore('x', leaver);
  });
  NotificationCenter.listen('x', leaver);
  NotificationCenter.trigger('x');
  expect(log).toEqual(['leaver', 'late']);
});

describe('on a mini-game host', () => {
  it('logs in at every show, and waits longer after each refusal', () => {
    const { host, hooks, requests, last } = openHost();
    SystemInfo.loginUrl = 'https://login/';
    startFramework();
    hooks.onShow!({ scene: 1047, query: { scene: 'a%20b.html' } });
    expect(UserInfo.scene_param).toBe('a b');
    expect(last('LoginBySns')!.data).toMatchObject({ snsId: 'wxapp:login-code', scene_id: 1047 });

    const logins = () => requests.filter(({ url }) => url.includes('LoginBySns')).length;
    for (const pause of [200, 400, 800]) {
      const before = logins();
      last('LoginBySns')!.success({ data: { error: { code: 1 } } });
      vi.advanceTimersByTime(pause - 1);
      expect(logins()).toBe(before);
      vi.advanceTimersByTime(1);
      expect(logins()).toBe(before + 1);
    }

    const loggedIn = vi.fn();
    NotificationCenter.listen(EventType.SDK_LOGIN_SUCCESS, loggedIn);
    last('LoginBySns')!.success({
      data: { result: { userId: '7', token: 'secret', tcpsrv: { ip: 'server', port: 80 } } },
    });
    expect(loggedIn).toHaveBeenCalledOnce();
    expect(SystemInfo.webSocketUrl).toBe('wss://server/');
    expect(host.setStorage).toHaveBeenCalledWith({ key: 'ZD_SESSION_STORAGE', data: 'secret' });
    const logged = [console.log, console.debug, console.error].flatMap((log) => vi.mocked(log).mock.calls);
    expect(JSON.stringify(logged)).not.toMatch(/secret|login-code/);
    const statistics = requests.filter(({ url }) => !url.startsWith('https://login/'));
    expect(JSON.stringify(statistics)).not.toContain('login-code');
  });

  it('advertises only what is meant for the player, and gives up after three tries', () => {
    const { requests, last } = openHost();
    AdManager.requestADInfo();
    requests[0]!.fail();
    requests[1]!.success({ statusCode: 500 });
    requests[2]!.fail();
    expect(requests).toHaveLength(3);

    AdManager.requestADInfo();
    const retmsg = [
      { icon_id: 'here', province: ['浙江省'] },
      { icon_id: 'there', province: ['四川'] },
      { icon_id: 'all' },
    ];
    last('getCrossConfig')!.success({ statusCode: 200, data: { retmsg } });
    const offered = () => AdManager.getAdInfoList().map((ad) => ad.icon_id);
    expect(offered()).toEqual(['all']);
    AdManager.requestLocalIPInfo();
    last('iploc5')!.success({ statusCode: 200, data: { loc: ['中国', '浙江'] } });
    expect(offered()).toEqual(['here', 'all']);
  });

  it('reads masked messages, drops what is broken, and comes back when the line is lost', () => {
    const { host, hooks } = openHost();
    const heard = vi.fn();
    const beat = vi.fn();
    NotificationCenter.listen(EventType.TCP_RECEIVE, heard);
    NotificationCenter.listen(EventType.SEND_HEART_BEAT, beat);
    StateInfo.isOnForeground = true;
    TCPClient.connect('wss://server/');
    hooks.onSocketOpen!();

    const masked = (text: string): string => {
      const mask = [1, 2, 3, 4];
      const bytes = [...EncodeDecode.utf8Encode(text)].map(
        (letter, i) => letter.charCodeAt(0) ^ mask[i % 4]!,
      );
      return btoa(String.fromCharCode(...mask, ...bytes));
    };
    for (const text of ['0000', '{broken', '{"cmd":"猪"}']) hooks.onSocketMessage!({ data: masked(text) });
    expect(heard.mock.calls).toEqual([[{ cmd: '猪' }]]);

    ticker.step(60 * 6 + 5);
    expect(beat).toHaveBeenCalledTimes(2);
    hooks.onSocketError!();
    ticker.step(61);
    expect(host.connectSocket).toHaveBeenCalledTimes(2);
    TCPClient.close();
    hooks.onSocketClose!();
    ticker.step(180);
    expect(host.connectSocket).toHaveBeenCalledTimes(2);
  });
});
