import { layoutWriter } from '#content/layout';
import type { Make } from '#content/make';
import { sdkPictures } from '#sdk/content/pictures';
import { fonts } from './fonts';
import { gameStartView } from './layouts/GameStartView';
import { loadSceneView } from './layouts/LoadSceneView';
import { mainLayer } from './layouts/MainLayer';
import { goldSp } from './layouts/parts';
import { resultView } from './layouts/ResultView';
import { settingView } from './layouts/SettingView';
import { shopDialog } from './layouts/ShopDialog';
import { showOffView } from './layouts/ShowOffView';
import { tryUseDialog } from './layouts/TryUseDialog';
import { uiSign } from './layouts/UISign';
import { unlockNewDialog } from './layouts/UnlockNewDialog';
import { pictures } from './pictures';

/** Code fills these in. */
const EMPTY = { '': { width: 0, height: 0 } };

const write = layoutWriter({
  pictures: { ...sdkPictures, ...pictures, ...EMPTY },
  fonts: Object.keys(fonts),
});

const LAYOUTS = {
  'gameUI/LoadSceneView': loadSceneView,
  'gameUI/GameStartView': gameStartView,
  'gameUI/MainLayer': mainLayer,
  'gameUI/ShowOffView': showOffView,
  'gameUI/SettingView': settingView,
  'gameUI/ResultView': resultView,
  'commonUI/TryUseDialog': tryUseDialog,
  'commonUI/UnlockNewDialog': unlockNewDialog,
  'commonUI/ShopDialog': shopDialog,
  'commonUI/UISign': uiSign,
  'commonUI/prefab/GoldSp': goldSp,
};

/** All screens of the game. */
const make: Make = async (out) => {
  for (const [path, layout] of Object.entries(LAYOUTS)) await write(out, path, layout);
};
export default make;
