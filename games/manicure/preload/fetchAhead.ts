import { FOR_SURE, loader, loadModel, loadPrefab } from '#engine';
import { ManicureSession } from '../ManicureSession';
import { SceneUrl, stageFile } from '../names';
import { listTitle, lookPicture } from '../pictures';

/**
 * Fetches what the coming level will show, and the home screen's panels, while the player still looks at the customer.
 * `offer` is the picture of the offer before the level.
 */
export function fetchAhead(offer: string): void {
  void loader.load(offer);
  const { _curData, tUnlockData } = ManicureSession;
  for (const stage of new Set(_curData?.GameState)) {
    void loadModel(stageFile(stage));
    // Nobody can choose from empty cards.
    const looks = tUnlockData[stage]?.map((_, i) => lookPicture(stage, i + 1));
    if (looks) void loader.load([listTitle(stage), ...looks], FOR_SURE);
  }
  const { MainLayer, TryUseView, ShowOffView, ShopView, SignView, SettingView } = SceneUrl;
  for (const screen of [MainLayer, TryUseView, ShowOffView, ShopView, SignView, SettingView])
    void loadPrefab(screen);
}
