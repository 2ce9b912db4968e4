import { registerClass } from '#engine';
import { registerSdk } from '#sdk';
import { SceneUrl } from './names';
import { Breathe } from './script/core/Breathe';
import { GameStartView } from './script/core/GameStartView';
import { GoldSp } from './script/core/GoldSp';
import { LoadSceneView } from './script/core/LoadSceneView';
import { MainLayer } from './script/core/MainLayer';
import { ResultView } from './script/core/ResultView';
import { SettingView } from './script/core/SettingView';
import { ShopDialog } from './script/core/ShopDialog';
import { ShowOffView } from './script/core/ShowOffView';
import { FTryUseDialog } from './script/core/TryUseDialog';
import { UISign } from './script/core/UISign';
import { UnlockNewDialog } from './script/core/UnlockNewDialog';

/** Keys by which layouts ask for the game's screens and scripts; each is also the file's path. */
const scripts = {
  'script/core/Breathe': Breathe,
  'script/core/GameStartView': GameStartView,
  'script/core/GoldSp': GoldSp,
  'script/core/LoadSceneView': LoadSceneView,
  'script/core/MainLayer': MainLayer,
  'script/core/ResultView': ResultView,
  'script/core/SettingView': SettingView,
  'script/core/ShopDialog': ShopDialog,
  'script/core/ShowOffView': ShowOffView,
  'script/core/TryUseDialog': FTryUseDialog,
  'script/core/UISign': UISign,
  'script/core/UnlockNewDialog': UnlockNewDialog,
};

/** Stage settings, and who answers to which key. */
export class GameConfig {
  static readonly width = 720;
  static readonly height = 1280;
  static readonly scaleMode = 'fixedwidth';
  static readonly startScene = SceneUrl.LoadSceneView;
  /** Both show what `?debug=true` in the address shows. */
  static readonly debug: boolean = false;
  static readonly stat: boolean = false;

  static init(): void {
    for (const [key, script] of Object.entries(scripts)) registerClass(key, script);
    registerSdk('manicure');
  }
}
