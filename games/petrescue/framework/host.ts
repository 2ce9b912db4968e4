/** The way to a WeChat mini-game host. Inside the phone's app there is none, and nothing that asks for it happens. */

// biome-ignore lint/suspicious/noExplicitAny: answers are the host's own; each caller knows what it reads
type Answer = any;

interface Asked {
  success?: (answer: Answer) => void;
  fail?: (failure: Answer) => void;
  complete?: () => void;
  [option: string]: unknown;
}
type Ask = (options: Asked) => void;
type Listen = (handler: (news: Answer) => void) => void;

export interface Banner {
  style: { top: number; realHeight: number };
  show(): void;
  hide(): void;
  destroy(): void;
  onResize: Listen;
}

export interface HostSound {
  src: string;
  loop: boolean;
  autoplay: boolean;
  stop(): void;
  destroy(): void;
}

interface MiniGameHost {
  login: Ask;
  request: Ask;
  getStorage: Ask;
  setStorage: Ask;
  showShareMenu: Ask;
  getSystemInfo: Ask;
  getSystemInfoSync(): { windowWidth: number; windowHeight: number };
  getSetting: Ask;
  authorize: Ask;
  getLocation: Ask;
  requestMidasPayment: Ask;
  getNetworkType: Ask;
  getShareInfo: Ask;
  shareAppMessage: Ask;
  setUserCloudStorage: Ask;
  previewImage: Ask;
  navigateToMiniProgram?: Ask;
  onShow: Listen;
  onHide: Listen;
  onError: Listen;
  onNetworkStatusChange: Listen;
  onShareAppMessage(card: () => object | undefined): void;
  createInnerAudioContext(): HostSound;
  createBannerAd(options: object): Banner;
  getOpenDataContext(): { canvas: HTMLCanvasElement; postMessage(message: object): void };
  connectSocket: Ask;
  sendSocketMessage: Ask;
  closeSocket(): void;
  onSocketOpen: Listen;
  onSocketError: Listen;
  onSocketClose: Listen;
  onSocketMessage: Listen;
}

export const LOGD = (tag: string, text: string): void => console.debug(tag, text);
export const LOGE = (tag: string, text: string): void => console.error(tag, text);

function miniGameHost(): MiniGameHost | null {
  const { wx } = globalThis as { wx?: MiniGameHost };
  return typeof wx?.login === 'function' ? wx : null;
}

export const IsWechatPlatform = (): boolean => miniGameHost() !== null;

/** Does something with the host, if there is one. `name`: who wants it, for the log when it goes wrong. */
export function onHost(name: string, work: (host: MiniGameHost) => void): void {
  const host = miniGameHost();
  if (!host) return;
  try {
    work(host);
  } catch (error) {
    LOGE('error:', `qzwx.${name}——${JSON.stringify(String(error))}`);
  }
}
