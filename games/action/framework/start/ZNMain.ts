import { alertErrors, loader, stage, startGame, startPhysics, startStage } from '#engine';
import { EScreenOrientation, type ZNStart } from './ZNStart';

/** Opens the stage and hands over to the game's own start. */
export class ZNMain {
  private readonly _mainLogic: ZNStart;

  /** `enableStat` shows what a frame costs, as `?debug=true` in the address does. */
  constructor(Start: new () => ZNStart, enableStat = false) {
    this._mainLogic = new Start();
    alertErrors();
    void startGame(() => this.open(), enableStat);
  }

  private async open(): Promise<void> {
    const { designWidth: width, designHeight: height, screenOrientation } = this._mainLogic;
    const landscape = screenOrientation === EScreenOrientation.Landscape;
    // The files are on their way while the stage makes the graphics ready.
    await Promise.all([
      loader.readLists(),
      startPhysics(),
      startStage({ width, height, scaleMode: 'fixedwidth', landscape }),
    ]);
    stage.multiTouch = true; // stick, camera and attack are held at once
    this._mainLogic.InitGame();
  }
}
