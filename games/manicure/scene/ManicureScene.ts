import type { World } from '#engine';
import type { Hud } from './Hud';

/** Touch handling of a painter: how far the finger has moved since last time, in pixels of the stage. */
export interface Painter {
  onMouseMove2(dx: number, dy: number): void;
}

/** The one master of the 3D scene: customers, levels and their stages. */
export class ManicureScene {
  private static one: ManicureScene | null = null;

  /** The open layer over the hand. */
  mainLayer: Hud | null = null;
  /** Patterns and stencils, while a level has them. */
  drawColor: Painter | null = null;
  drawPaper: Painter | null = null;

  static get instance(): ManicureScene {
    ManicureScene.one ??= new ManicureScene();
    return ManicureScene.one;
  }

  initScene(_restart = false): void {}
  onLoadedComplete(_scene: World): void {}
  initMainLayer(): void {}
  loadGameState(): void {}
  onTouchDown(): void {}
  onMouseUp(): void {}
  changeSwearTexture(): void {}
  changeDrawT(): void {}
  changePaperT(): void {}
  changeBeauty(): void {}
  GameFinish(): void {}
  removeNode(): void {}
  nextGame(_won: boolean): void {}
  /** The shop's stage with its turntable, or the salon. */
  changeCam(_shop = false): void {}
  changeShopTool(_tab: number, _index: number): void {}
  shopRotY(): void {}
}
