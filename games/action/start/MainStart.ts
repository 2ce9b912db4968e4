import { quvoSdk } from '#sdk';
import { ZNStart } from '../framework/start/ZNStart';
import { MainScene } from './MainScene';
import { SplashScene } from './SplashScene';

export class MainStart extends ZNStart {
  protected override _InitFsm(): void {
    // Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game.
    void quvoSdk.init({ isWebSub: true });
    this._fsm.Add(new SplashScene());
    this._fsm.Add(new MainScene());
  }
}
