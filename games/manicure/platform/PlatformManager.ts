/*
 * Keeps one shared manager, made on first access, which owns the platform object and the kind it
 * answers for. The object stays null until init has run, so init must come before any use of it.
 * The kind remains None, so each of the host getters is false.
 */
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
    // A second init puts a new object with no slots in place; callbacks waiting in the old
    // object's slots do not move over.
    this.sdk = new StubPlatform();
    this._ptype = PlatformKind.None;
    this.sdk.init();
  }

  get pType(): PlatformKind {
    return this._ptype;
  }
  get isWX(): boolean {
    return this.isSDK(PlatformKind.WX);
  }
  get isQQ(): boolean {
    return this.isSDK(PlatformKind.QQ);
  }
  get isVV(): boolean {
    return this.isSDK(PlatformKind.VV);
  }
  get isOP(): boolean {
    return this.isSDK(PlatformKind.OP);
  }
  get isTT(): boolean {
    return this.isSDK(PlatformKind.TT);
  }
  get isBD(): boolean {
    return this.isSDK(PlatformKind.BD);
  }
  get isKS(): boolean {
    return this.isSDK(PlatformKind.KS);
  }
  get isHW(): boolean {
    return this.isSDK(PlatformKind.HW);
  }
  isSDK(kind: PlatformKind): boolean {
    return this._ptype === kind;
  }
  isNotSdk(kind: PlatformKind): boolean {
    return this._ptype !== kind;
  }
}
