import { SdkNativeUtils } from '../core/SdkNativeUtils';
import { HuaweiPlatform } from './miniGames/HuaweiPlatform';
import { KuaishouPlatform } from './miniGames/KuaishouPlatform';
import { OppoPlatform } from './miniGames/OppoPlatform';
import { QqPlatform } from './miniGames/QqPlatform';
import { TtPlatform } from './miniGames/TtPlatform';
import { VivoPlatform } from './miniGames/VivoPlatform';
import { WxPlatform } from './miniGames/WxPlatform';
import { PlatformBase, type SdkOptions } from './PlatformBase';
import { isOppoGame, isWechatGame } from './runtime';
import { AndroidPlatform } from './shells/AndroidPlatform';
import { IOSPlatform } from './shells/IOSPlatform';
import { WebSubPlatform } from './WebSubPlatform';

interface Host {
  isHere(options: SdkOptions): unknown;
  Adapter: new () => PlatformBase;
  /** Players must agree to the privacy policy, or they can't play there. */
  bindsConsent?: boolean;
}

const page = globalThis as unknown as Record<string, unknown>;

/** Where a game can run, in the order in which the page looks for them. Without any it is a plain web page. */
const HOSTS: Host[] = [
  { isHere: isOppoGame, Adapter: OppoPlatform, bindsConsent: true },
  { isHere: () => navigator.userAgent.includes('VVGame'), Adapter: VivoPlatform, bindsConsent: true },
  { isHere: () => 'hbs' in page, Adapter: HuaweiPlatform, bindsConsent: true },
  { isHere: () => page.ks, Adapter: KuaishouPlatform },
  { isHere: () => 'tt' in page, Adapter: TtPlatform },
  { isHere: () => 'qq' in page, Adapter: QqPlatform },
  { isHere: isWechatGame, Adapter: WxPlatform },
  { isHere: () => SdkNativeUtils.isIOS, Adapter: IOSPlatform },
  { isHere: () => SdkNativeUtils.isAndroid, Adapter: AndroidPlatform },
  { isHere: ({ isWebSub }) => isWebSub && !SdkNativeUtils.isNative, Adapter: WebSubPlatform },
];
const ALONE: Host = { isHere: () => true, Adapter: PlatformBase };

export const findHost = (options: SdkOptions): Host => HOSTS.find((host) => host.isHere(options)) ?? ALONE;
