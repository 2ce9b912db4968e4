import type { Node } from '#engine';
import { PlatformFlags } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { SdkNativeUtils } from '../core/SdkNativeUtils';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';
import { bridge } from '../platform/bridge';
import type { HostSystemInfo } from '../platform/PlatformBase';

/** Which host, which version, which mode: questions that the settings and the adapter answer. */
export const hostMembers = {
  // Modes

  /** Review mode. The web-view adapter puts the phone's own answer in this member's place. */
  isShenhe(): boolean {
    return facade._isShenhe;
  },

  isStrengthen(): boolean {
    const { strengthenMode, _isShenhe } = facade;
    facade._isStrengthen = strengthenMode === 2 || (strengthenMode === 1 && !_isShenhe);
    return facade._isStrengthen;
  },

  // In review mode these answer a fixed value; what was stored returns with its end.

  get refreshBannerTime(): number {
    return facade.isShenhe() ? 60 : facade._refreshBannerTime;
  },
  set refreshBannerTime(seconds: number) {
    facade._refreshBannerTime = seconds;
  },
  get nativeDelayShowTime(): number {
    return facade.isShenhe() ? 0 : facade._nativeDelayShowTime;
  },
  set nativeDelayShowTime(seconds: number) {
    facade._nativeDelayShowTime = seconds;
  },
  get nativeForceAd(): number {
    return facade.isShenhe() ? 0 : facade._nativeForceAd;
  },
  set nativeForceAd(value: number) {
    facade._nativeForceAd = value;
  },
  get pushButtonTransparency(): number {
    return facade.isShenhe() ? 255 : facade._pushButtonTransparency;
  },
  set pushButtonTransparency(value: number) {
    facade._pushButtonTransparency = value;
  },

  // The host

  /** Is the running host one of those in the mask? */
  isPlatform(mask: number): boolean {
    return facade._curPtId !== 0 && (mask & facade._curPtId) === facade._curPtId;
  },
  isPlatformName(...names: string[]): boolean {
    return names.includes(facade.getPtName());
  },
  getPtName(): string {
    return facade.sdk?.ptName ?? '';
  },
  getPlatform(): number | string | undefined {
    return facade.sdk?.ptType;
  },
  getVersion(): number {
    return facade.sdk?.ptVersion ?? 1;
  },
  get IsNative(): boolean {
    return facade.isPlatform(PlatformFlags.ios) || facade.isPlatform(PlatformFlags.android);
  },
  /** The bridge can be used once the hybrid platform's library has arrived. */
  get h5BridgeLoaded(): boolean {
    return !!bridge.hybrid;
  },
  getSystemInfoSync(): HostSystemInfo | null {
    return facade._sysInfo;
  },
  getExtraData(): Record<string, unknown> | undefined {
    return facade.sdk?.getLaunchOptions();
  },
  login(): void {
    facade.sdk?.login();
  },
  onShow(call: () => void): void {
    facade._showCalls.push(call);
    facade.sdk?.onShow(call);
  },
  onHide(call: () => void): void {
    facade._hideCalls.push(call);
    facade.sdk?.onHide(call);
  },
  needsHttps(): boolean {
    return facade.sdk?.needsHttps() ?? false;
  },

  // Ids

  getOpenid(): string {
    return SdkUtils.getOpenid();
  },
  /** The game's id at the back end. On iOS it is known without its first word. */
  getQGameId(): string {
    return facade.isPlatform(PlatformFlags.ios) ? facade._qGameId.replace(/^qgame_/, '') : facade._qGameId;
  },

  // Time and measures

  get time(): number {
    return Date.now();
  },
  get second(): number {
    return Math.floor(Date.now() / 1000);
  },
  /** When `init` began, ms since the epoch. */
  getLaunchTime(): number {
    return facade._launchTime;
  },
  get lastSpotTime(): number {
    return facade._lastSpotTime;
  },
  set lastSpotTime(time: number) {
    facade._lastSpotTime = time;
  },
  /** Everything the SDK shows hangs here, above the game. */
  get sdkRoot(): Node | null {
    return facade._sdkRoot;
  },
  get gameScale(): number {
    return facade._gameScale;
  },
  get screenScale(): number {
    return facade._screenScale;
  },

  // Switches of native shells

  nativeIsOpen(key: string): boolean {
    return Number.parseInt(String(shellSwitch('getValue2', key)), 10) === 1;
  },
  nativeIsOpenInt(key: string): number {
    const value = shellSwitch('getValue2', key);
    facade.logInfo('======== native isOpenInt key = ', key);
    facade.logInfo('========= value:', value);
    return value === undefined ? 0 : Number.parseInt(String(value), 10);
  },
  nativeIsOpenString(key: string): string {
    const value = shellSwitch('getStringValue', key);
    facade.logInfo('======== native isOpenString key = ', key);
    facade.logInfo('========= value:', value);
    return String(value ?? '');
  },
  getStringValue(key: string): string {
    if (facade.isPlatform(PlatformFlags.ios)) return 'ios';
    return facade.isPlatform(PlatformFlags.android) ? String(shellValue('getStringValue', key) ?? '') : '';
  },
  getNativeSys(): string {
    return facade.getStringValue('channel');
  },

  // The player's switches, for games that have no settings of their own

  get musicState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_MUSIC_STATE, true);
  },
  set musicState(isOn: boolean) {
    SdkCache.setItem(SdkCache.SDK_MUSIC_STATE, isOn);
  },
  get soundState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_SOUND_STATE, true);
  },
  set soundState(isOn: boolean) {
    SdkCache.setItem(SdkCache.SDK_SOUND_STATE, isOn);
  },
  get vibrateState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_VIBRATE_STATE, true);
  },
  set vibrateState(isOn: boolean) {
    SdkCache.setItem(SdkCache.SDK_VIBRATE_STATE, isOn);
  },
};

function shellSwitch(method: string, key: string): unknown {
  facade.logInfo('======== native isopen key = ', key);
  return shellValue(method, key);
}

const shellValue = (method: string, key: string): unknown =>
  SdkNativeUtils.callShell([`${method}:`, key], [method, key]);
