import { Camera, Collider, type Node3 } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { GameUserData } from '../GameUserData';

/** Hammers swing past the camera: their handles dissolve before they hide the ball. */
const HANDLES = { gone: 3.5, solid: 4.3, above: -1000 };

/** What every loaded scene needs before its first course: a tall finish trigger that no ball flies over, and a free view. */
export function prepareScene(root: Node3): void {
  GameGlobals.mainCameras!.get(Camera)!.nearFade = HANDLES;
  if (GameUserData.levelSceneId === 2) liftHammers(root);
  for (const course of ['Guan1', 'Guan2']) {
    const finish = root.child(course)?.child('FinishGate')?.child('Finish');
    finish?.get(Collider)?.setBox([1.94, 5, 1]);
  }
}

/** The third scene's twin hammers are built half a unit too low. */
function liftHammers(root: Node3): void {
  const hammer = root.child('Guan1')?.child('Level')?.child('daoju')?.child('Hammer2');
  for (const side of ['Left', 'Right']) hammer?.child(side)?.moveBy(0, 0.5, 0);
}
