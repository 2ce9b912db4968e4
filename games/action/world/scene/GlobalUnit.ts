import { Camera, Node3, stage, World } from '#engine';
import type { IRocker } from '../entity/roles';
import { EEventUI } from '../events/EEventUI';
import { MesManager } from '../events/MesManager';

/** What everybody in the 3D world reaches. */
export class GlobalUnit {
  static s3d: World;
  /** Carries the camera; the camera's rig moves and turns it. */
  static cameraControl: Node3;
  static camera: Camera;
  /** The sun. */
  static light: Node3;
  /** The stick under the left thumb. */
  static rocker: IRocker | null = null;
  /** Where the ridden vehicle looks (degrees): the camera turns with it. */
  static carEularY: number | undefined;
  /** Set when a level ends, whichever way. */
  static gameOver = false;
  private static isPaused = false;
  /** ms played: stands still while the game is paused or over. */
  static playTime = 0;
  /** A police station shows its police: nobody fights, and no sound disturbs. */
  static viewPoliceBorn = false;

  static get pause(): boolean {
    return GlobalUnit.isPaused;
  }
  /** Stops physics, too: whoever is in the air stays there. */
  static set pause(on: boolean) {
    GlobalUnit.isPaused = on;
    if (GlobalUnit.s3d) GlobalUnit.s3d.physics.paused = on;
  }

  /** While this is true all scripts of the world stand still. */
  static get gameOverOrPause(): boolean {
    return GlobalUnit.pause || GlobalUnit.gameOver;
  }

  /** The empty world under all screens, with camera and light. */
  static InitAll(): void {
    const world = new World();
    stage.addAt(world, 0);
    GlobalUnit.s3d = world;

    GlobalUnit.cameraControl = world.root.add(new Node3('Control'));
    const camera = GlobalUnit.cameraControl.add(new Node3('camera'));
    camera.addComponent({ type: 'camera', fov: 50, near: 0.15, far: 1200 });
    GlobalUnit.camera = camera.get(Camera)!;

    GlobalUnit.light = world.root.add(new Node3('light'));
    GlobalUnit.light.addComponent({
      type: 'light',
      kind: 'sun',
      color: '#fff0d2',
      intensity: 2.6,
      shadow: { distance: 62, size: 36, radius: 2.5 },
    });
    world.root.add(new Node3('skyLight')).addComponent({
      type: 'light',
      kind: 'sky',
      color: '#d8ecff',
      ground: '#ffc9b0',
      intensity: 1.1,
    });

    MesManager.instance.onUI(EEventUI.GamePause, GlobalUnit, GlobalUnit.GamePause);
    MesManager.instance.onUI(EEventUI.GameResume, GlobalUnit, GlobalUnit.GameResume);
  }

  static GamePause(): void {
    GlobalUnit.pause = true;
  }

  static GameResume(): void {
    GlobalUnit.pause = false;
  }
}
