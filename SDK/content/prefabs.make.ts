import { layoutWriter } from '#content/layout';
import type { Make } from '#content/make';
import { sdkPictures } from './pictures';
import { debugPrefabs } from './prefabs/debug';
import { privacyPrefabs } from './prefabs/privacy';
import { widgetPrefabs } from './prefabs/widgets';

/** The SDK's widgets, under the paths by which its code asks for them. */
const make: Make = async (out) => {
  const write = layoutWriter({ pictures: sdkPictures, fonts: [] });
  const prefabs = { ...privacyPrefabs, ...debugPrefabs, ...widgetPrefabs };
  for (const [path, prefab] of Object.entries(prefabs)) await write(out, `sdkPref/${path}`, prefab);
};
export default make;
