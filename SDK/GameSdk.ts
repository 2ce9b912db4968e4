import type { Node, Point } from '#engine';
import type { SpotMoment } from './constants';
import type { AudioInfo } from './members/hall';
import type { SdkOptions } from './platform/PlatformBase';
import type { EndWheelOptions } from './res/sdk/endWheel';

/**
 * What a game may ask of the SDK. All of it may be called at any time, also before `init` and where no phone listens;
 * then there are no ads, and nothing is earned.
 */
export interface GameSdk {
  /** Starts the SDK; call it once, and wait for nothing. Inside the app a game passes `isWebSub: true`. */
  init(options?: SdkOptions): Promise<void>;
  /** The game runs inside the app's web view, so that there is a hall to go back to. */
  readonly isWebsub: boolean;
  /** No ads and no notices at all. */
  readonly isPure: boolean;
  /** Games may show where their agreements can be read. */
  readonly protocol_display: boolean | number;
  /** The online parameters want more offers of videos, and fewer locks in sight. */
  isStrengthen(): boolean;

  // Advertisements

  /**
   * A rewarded video. `onEarned` runs only when it was watched to its end, `onRefused` when it wasn't or when there is none;
   * in all cases the player reads how it went. A phone that never answers calls neither.
   */
  showVideoAd(onEarned?: () => void, onRefused?: () => void): void;
  /** An interstitial, if one is due at this moment of the game. */
  showSpot(moment?: SpotMoment): void;
  showBanner(): void;
  hideBanner(): void;

  // Reward widgets

  /** Lets a button that only closes a screen play a video now and then. `tag` names the button. */
  createAdProbabilisticBtn(tag: string, button: Node): void;
  /** To be awaited before such a button does its own work. */
  getAdProbabilisticBtnShowVideoState(tag: string): Promise<boolean>;
  /** The multiplier for a reward: a wheel (type 0) or a bar. */
  showEndDuobei(
    parent: Node,
    options: EndWheelOptions,
    type?: number,
    prefab?: string | null,
  ): Promise<Node | null>;
  /** A check box beside two claim buttons: ticked, the claim goes through a video. */
  showAdReceiveCheckBox(
    parent: Node,
    claim: Node,
    plainClaim: Node,
    tips?: string,
    boxPlace?: Point,
    adPlace?: Point,
  ): Promise<Node | null>;

  // The player and the phone

  /** A short message over the game. */
  showToast(message: string): void;
  showToastDefault(message: string): void;
  vibrateShort(): void;
  vibrateLong(): void;
  /** Leaves the game for the hall. */
  h5back(): void;
  /** The hall's music, sound and vibration; `PlatformT.geth5Data` is the easier way. */
  getStatusInfo(): Promise<AudioInfo | null | undefined>;
  updateStatusInfo(text: string): void;

  // Notices; inside the app the phone shows its own, and these do nothing

  showFastISBN(parent: Node): Promise<void>;
  showAge(place?: { node: Node; size?: { width: number; height: number } }): void;
  /** Opens the privacy policy (0) or the user agreement (1), in a native shell through the shell. */
  AddPricyView(type: number): void;
  showH5ReturnBtn(parent?: Node): Promise<void>;

  // Reports

  onGameStart(mode: string, level: number, name?: string): void;
  onGameSuccess(): void;
  onGameFail(): void;
  setCustomEvent(eventCode: string, eventName?: string): void;
  /** A console line, while logging is on. */
  logInfo(...data: unknown[]): void;
}
