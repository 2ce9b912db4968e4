import { registerClass, type StageOptions } from '#engine';
import { registerSdk } from '#sdk';
import { GoldSp } from './script/core/GoldSp';
import { LoadSceneView } from './script/core/LoadSceneView';

/** Keys by which layouts ask for the game's screens and scripts; each is also the file's path. */
const scripts = {
  'script/core/GoldSp': GoldSp,
  'script/core/LoadSceneView': LoadSceneView,
};

/** Stage settings, and who answers to which key. */
export class GameConfig {
  static readonly stage: StageOptions = { width: 720, height: 1280, scaleMode: 'fixedwidth' };

  static init(): void {
    for (const [key, script] of Object.entries(scripts)) registerClass(key, script);
    registerSdk('manicure');
  }
}
