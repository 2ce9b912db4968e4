import { loadPrefab, type Prefab } from '#engine';
import { facade } from '../facade';
import { NativeSpot } from '../res/native/NativeSpot';

const TOP = 9999;

/** Puts up the SDK's own interstitial for native ads. */
export class SdkNativeAD {
  private static prefab: Prefab | null = null;

  /** A new one, seen at once: who wants it later hides its node. */
  static async getSpot(): Promise<NativeSpot | null> {
    SdkNativeAD.prefab ??= await loadPrefab('sdkPref/native/NativeSpot.json');
    const node = SdkNativeAD.prefab?.create();
    if (!node || !facade.sdkRoot) return null;
    node.zOrder = TOP;
    return facade.sdkRoot.add(node).getScript(NativeSpot);
  }
}
