import { loadModel, loadPrefab } from '#engine';
import { ManicureSession } from '../ManicureSession';
import { SceneUrl, stageFile } from '../names';

/** Fetches what the coming level will show, and the home screen's panels, while the player still looks at the customer. */
export function fetchAhead(): void {
  for (const stage of new Set(ManicureSession._curData?.GameState)) void loadModel(stageFile(stage));
  const { MainLayer, TryUseView, ShowOffView, ShopView, SignView, SettingView } = SceneUrl;
  for (const screen of [MainLayer, TryUseView, ShowOffView, ShopView, SignView, SettingView])
    void loadPrefab(screen);
}
