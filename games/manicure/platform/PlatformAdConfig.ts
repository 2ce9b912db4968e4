import { PlatformKind } from './kinds';

/** What a mini-game host is told of the game and its advertisements. */
interface HostConfig {
  version: string;
  appId: string;
  loginUrl: string;
  backupUrl: string;
  bannerIds: string[];
  videoIds: string[];
  interstitialIds: string[];
  /** Native ads, boxes and portals. */
  otherIds: string[];
  adIntervalSeconds: 30 | 60;
  /** Failed loads after which a slot gives up. */
  errorCount: number;
  bannerStyle: 'bottom' | 'top';
}

/** The game is registered with none of the hosts: there are no addresses and no slots, and an app id has only its form. */
const unregistered = (adIntervalSeconds: 30 | 60, appId = ''): HostConfig => ({
  version: '1.0',
  appId,
  loginUrl: '',
  backupUrl: '',
  bannerIds: [],
  videoIds: [],
  interstitialIds: [],
  otherIds: [],
  adIntervalSeconds,
  errorCount: 5,
  bannerStyle: 'bottom',
});

export const PlatformAdConfig = {
  [PlatformKind.WX]: unregistered(30, 'wx0000000000000000'),
  [PlatformKind.QQ]: unregistered(30),
  [PlatformKind.TT]: unregistered(30),
  [PlatformKind.OP]: unregistered(60),
  [PlatformKind.VV]: unregistered(60),
  [PlatformKind.BD]: unregistered(30),
  [PlatformKind.KS]: unregistered(30),
  [PlatformKind.HW]: unregistered(60),
} as const;
