import { StubPlatform } from './StubPlatform';

/** Chooses the salon's own platform layer. */
export class PlatformManager {
  private static own: PlatformManager | null = null;
  static get Instance(): PlatformManager {
    PlatformManager.own ??= new PlatformManager();
    return PlatformManager.own;
  }

  sdk: StubPlatform | null = null;

  init(): void {
    this.sdk = new StubPlatform();
  }
}
