import type { SafeArea } from '../ui/FGuiEx';
import type { DefaultDevice } from './DefaultDevice';
import type { DefaultRecordManager } from './DefaultRecordManager';
import type { ShareInfo } from './ShareManager';
import type { ZNPlatformData } from './ZNPlatformData';

export enum EPlatformType {
  None,
  Web,
  WX,
  QQ,
  BD,
  Oppo,
  Vivo,
  TT,
  QTT,
}

/** How the host has started the game, or brought it back. */
export interface LaunchOption {
  query?: Record<string, string>;
  /** Who sent the player. */
  referrerInfo?: { appId?: string };
}

export type CallBack = (() => void) | null;

/** What the framework asks of the host it runs in. The game's own ads and vibration go through the mini-game SDK instead. */
export interface IPlatform {
  readonly platform: EPlatformType;
  readonly safeArea: SafeArea | null;
  readonly recordManager: DefaultRecordManager;
  readonly device: DefaultDevice;
  /** The host's own record of the device. */
  readonly systemInfo: object | null;
  /** Other mini games may be opened from here. */
  readonly isSupportJumpOther: boolean;
  appId: string | null;
  loginState: { isLogin: boolean; code: string | null };
  /** From the login of WeChat and the hosts that are like it. */
  readonly loginCode?: string | null;
  lauchOption?: LaunchOption;
  /** What `Init` was given; the web adapter needs none. */
  readonly platformData?: ZNPlatformData;
  /** Called once, when it is clear whether the player is logged in. */
  onLoginEnd: CallBack;
  onResume: ((how: LaunchOption) => void) | null;
  onPause: ((why: unknown) => void) | null;

  Init(platformData: ZNPlatformData): void;
  /** By which other game the player was sent. */
  GetFromAppId(): string | null;

  IsBannerAvaliable(): boolean;
  IsVideoAvaliable(): boolean;
  IsInterstitalAvaliable(): boolean;
  ShowBannerAd(): void;
  HideBannerAd(): void;
  /** One of the two is called: watched to the end, or not. */
  ShowRewardVideoAd(onSuccess: CallBack, onSkipped: CallBack): void;
  ShowRewardVideoAdAsync(): Promise<boolean>;
  ShowInterstitalAd(): void;

  ShareAppMessage(shareInfo: ShareInfo, onSuccess: CallBack, onFailed: CallBack): void;
  LoadSubpackage(
    name: string,
    onSuccess: CallBack,
    onFailed: CallBack,
    onProgress?: (fraction: number) => void,
  ): void;
  /** For the host's statistics. */
  RecordEvent(eventId: string, param?: object | null): void;
  /** The web adapter only. */
  ShareVideoInfo?(): void;
  /** Offers a newer version of the game, if the host has one. */
  _CheckUpdate(): void;
  /** OPPO only: the splash screen is visible. */
  reportMonitor?(): void;
  ShowToast(str: string): void;
  OpenGameBox(appIds: readonly string[]): void;
  /** Resolves true when the other game opens. With `showGC` a failed jump opens the game centre. */
  NavigateToApp(
    appid: string,
    path?: string,
    extra?: object | null,
    showGC?: boolean,
    isbanner?: boolean,
    adid?: string,
  ): Promise<boolean>;
  createShortcut(): void;
  GetStorage(key: string): string | null;
  SetStorage(key: string, data: string): void;
}
