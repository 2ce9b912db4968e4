import { PlatformKind } from './kinds';
import { StubPlatform } from './StubPlatform';

/** Chooses the salon's own platform layer: inside the app always the one that does nothing. */
export class PlatformManager {
  private static own: PlatformManager | null = null;
  static get Instance(): PlatformManager {
    PlatformManager.own ??= new PlatformManager();
    return PlatformManager.own;
  }

  sdk: StubPlatform | null = null;
  private _ptype = PlatformKind.None;

  init(): void {
    this.sdk = new StubPlatform();
    this._ptype = PlatformKind.None;
    this.sdk.init();
  }

  get pType(): PlatformKind {
    return this._ptype;
  }
  isSDK(kind: PlatformKind): boolean {
    return this._ptype === kind;
  }
  isNotSdk(kind: PlatformKind): boolean {
    return this._ptype !== kind;
  }
}
