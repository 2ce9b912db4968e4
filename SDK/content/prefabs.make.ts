/*
 * Gathers the SDK's widget layouts from their groups and writes them one by one, followed by the
 * chest figures.
 */
import { layoutWriter } from '#content/layout';
import type { Make } from '#content/make';
import { sdkPictures } from './pictures';
import { debugPrefabs } from './prefabs/debug';
import { entryPrefabs } from './prefabs/entries';
import { figures, gridChestPrefabs } from './prefabs/gridChest';
import { nativePrefabs } from './prefabs/native';
import { privacyPrefabs } from './prefabs/privacy';
import { widgetPrefabs } from './prefabs/widgets';

/** The SDK's widgets, under the paths by which its code asks for them. */
const make: Make = async (out) => {
  // Gets the full picture stock, since a layout may use pictures from several atlases.
  const write = layoutWriter({ pictures: sdkPictures, fonts: [] });
  const prefabs = {
    ...privacyPrefabs,
    ...debugPrefabs,
    ...widgetPrefabs,
    ...gridChestPrefabs,
    ...entryPrefabs,
    ...nativePrefabs,
  };
  // `sdk/SdkDebug` goes to `sdkPref/sdk/SdkDebug`.
  for (const [path, prefab] of Object.entries(prefabs)) await write(out, `sdkPref/${path}`, prefab);
  // Figures bring their full path and take no prefix.
  for (const [path, figure] of Object.entries(figures)) await write(out, path, figure, 'sk');
};
export default make;
