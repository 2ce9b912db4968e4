type Entries = Record<string, unknown>;

/** How the SDK's self-drawn native ads look and behave. Only hosts outside the web view show them. */
export class SdkNativeConfig {
  static spot: Entries = { closeAlpha: 100, closeSize: 35, closeRange: 50, clickClose: true };
  static banner: Entries = {
    showHeight: 115,
    closeAlpha: 120,
    closeSize: 35,
    closeRange: 40,
    CloseShow: true,
  };
  /** Seconds. */
  static delayShowTime = 0;
  static delayDestroyTime = 0.1;
  static canShowNativeAd: unknown = true;
  /** 0 reacts to a click, anything else to the touch going down. */
  static triggerMode = 0;
  static SDKNativeAdLoadServerRes: unknown = false;
  static oppo_nativeArea = 1;
  static oppo_waitT = 300;

  static setSpotConfig(config?: Entries): void {
    copyPresent(SdkNativeConfig.spot, config);
  }

  static setBannerConfig(config?: Entries): void {
    copyPresent(SdkNativeConfig.banner, config);
  }

  static getSpot(): Entries {
    return SdkNativeConfig.spot;
  }

  static getBanner(): Entries {
    return SdkNativeConfig.banner;
  }
}

function copyPresent(target: Entries, source: Entries = {}): void {
  for (const [key, value] of Object.entries(source)) if (value !== undefined) target[key] = value;
}
