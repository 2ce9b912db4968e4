import { registerClass, type StageOptions } from '#engine';
import { registerSdk } from '#sdk';
import { LevelManager } from './level/LevelManager';
import { PanelBaoXiang } from './script/PanelBaoXiang';
import { PanelFrist } from './script/PanelFrist';
import { PanelGameFail } from './script/PanelGameFail';
import { PanelGameRun } from './script/PanelGameRun';
import { PanelGameWin } from './script/PanelGameWin';
import { PanelGetCoin } from './script/PanelGetCoin';
import { PanelLevel } from './script/PanelLevel';
import { PanelPush } from './script/PanelPush';
import { PanelSet } from './script/PanelSet';
import { PanelShop } from './script/PanelShop';
import { PanelSign } from './script/PanelSign';

/** Keys by which layouts ask for the game's screens; each is also the file's path. */
const screens = {
  'script/PanelBaoXiang': PanelBaoXiang,
  'script/PanelGameFail': PanelGameFail,
  'script/PanelFrist': PanelFrist,
  'script/PanelGameRun': PanelGameRun,
  'script/PanelGetCoin': PanelGetCoin,
  'script/PanelLevel': PanelLevel,
  'script/PanelPush': PanelPush,
  'script/PanelSet': PanelSet,
  'script/PanelShop': PanelShop,
  'script/PanelSign': PanelSign,
  'script/PanelGameWin': PanelGameWin,
};

/** Stage settings, and who answers to which key. */
export class GameConfig {
  static readonly stage: StageOptions = { width: 720, height: 1280, scaleMode: 'fixedwidth' };
  /** Both show what `?debug=true` in the address shows. */
  static readonly debug: boolean = false;
  static readonly stat: boolean = false;
  /** Draws the physics shapes. */
  static readonly physicsDebug: boolean = false;

  static init(): void {
    for (const [key, screen] of Object.entries(screens)) registerClass(key, screen);
    registerSdk('ball');
    // The globals attach it to each scene; through the registry, because it needs them in turn.
    registerClass('level/LevelManager', LevelManager);
  }
}
