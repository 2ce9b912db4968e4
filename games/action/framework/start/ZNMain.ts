import { loader, showStatistics, stage, startPhysics, startStage } from '#engine';
import type { ZNStart } from './ZNStart';

/** Opens the stage and hands over to the game's own start. */
export class ZNMain {
  private readonly _mainLogic: ZNStart;

  constructor(Start: new () => ZNStart) {
    this._mainLogic = new Start();
    this.open().catch(reportError);
  }

  private async open(): Promise<void> {
    const { designWidth: width, designHeight: height } = this._mainLogic;
    // Physics first: its file is on the way while the stage makes the graphics ready.
    await Promise.all([
      startPhysics(),
      startStage({ width, height, scaleMode: 'fixedwidth', landscape: true }),
    ]);
    stage.multiTouch = true; // stick, camera and attack are held at once
    showStatistics();
    loader.setVersions((await loader.load('version.json')) ?? {});
    loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
    this._mainLogic.InitGame();
  }
}
