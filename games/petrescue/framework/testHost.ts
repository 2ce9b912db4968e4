import { vi } from 'vitest';
import { SystemInfo } from './records';

interface Request {
  url: string;
  data: Record<string, unknown>;
  success(answer: object): void;
  fail(): void;
}

/** Fields of a click line: the event's id, and the first of its parameters. */
const EVENT_FIELD = 5;
const FIRST_PARAMETER = 15;

/** For tests: a mini-game host that records what it is asked, and lets the test answer for it. */
export function openHost() {
  const requests: Request[] = [];
  const hooks: Record<string, (news?: unknown) => unknown> = {};
  const hook = (name: string) => (handler: () => unknown) => {
    hooks[name] = handler;
  };
  const names = ['onShow', 'onHide', 'onError', 'onNetworkStatusChange', 'onShareAppMessage'];
  const socket = ['onSocketOpen', 'onSocketError', 'onSocketClose', 'onSocketMessage'];
  const friends = { canvas: document.createElement('canvas'), postMessage: vi.fn() };
  const host = {
    ...Object.fromEntries([...names, ...socket].map((name) => [name, hook(name)])),
    login: ({ success }: Request) => success({ code: 'login-code' }),
    request: (request: Request) => requests.push(request),
    getSystemInfo: ({ success }: Request) => success({ model: 'iPhone X', windowHeight: 812 }),
    getSystemInfoSync: () => ({ windowWidth: 375, windowHeight: 812 }),
    getNetworkType: ({ success }: Request) => success({ networkType: 'wifi' }),
    getOpenDataContext: () => friends,
    createBannerAd: vi.fn(({ style }) => ({
      style: { ...style, realHeight: 100 },
      show: vi.fn(),
      hide: vi.fn(),
      destroy: vi.fn(),
      onResize: hook('onBannerResize'),
    })),
    getStorage: vi.fn(),
    setStorage: vi.fn(),
    setUserCloudStorage: vi.fn(),
    getSetting: vi.fn(),
    authorize: vi.fn(),
    getLocation: vi.fn(),
    requestMidasPayment: vi.fn(),
    showShareMenu: vi.fn(),
    shareAppMessage: vi.fn(),
    getShareInfo: vi.fn(),
    navigateToMiniProgram: vi.fn(),
    previewImage: vi.fn(),
    connectSocket: vi.fn(),
    sendSocketMessage: vi.fn(),
    closeSocket: vi.fn(),
  };
  vi.stubGlobal('wx', host);
  const last = (part: string) => requests.findLast(({ url }) => url.includes(part));
  /** The clicks reported so far, each as its id and its parameters. */
  const clicks = () =>
    requests
      .filter(({ url }) => url === SystemInfo.biLogServer)
      .map(({ data }) => String(data).trimEnd().split('\t'))
      .map((fields) => [fields[EVENT_FIELD], ...fields.slice(FIRST_PARAMETER)]);
  return { host, hooks, friends, requests, last, clicks };
}
