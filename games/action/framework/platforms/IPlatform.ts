import type { SafeArea } from '../ui/FGuiEx';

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

/** What the framework asks of the host it runs in. The game's ads and vibration go through the mini-game SDK instead. */
export interface IPlatform {
  readonly platform: EPlatformType;
  readonly safeArea: SafeArea | null;
  readonly loginState: { isLogin: boolean; code: string | null };
  /** Called once, when it is clear whether the player is logged in. */
  onLoginEnd: (() => void) | null;

  Init(): void;
  /** By which other game the player was sent. */
  GetFromAppId(): string | null;
  /** For the host's statistics. */
  RecordEvent(eventId: string, param?: object | null): void;
  GetStorage(key: string): string | null;
  SetStorage(key: string, data: string): void;
}
