import { Collider, type Node3 } from '#engine';
import { GameUserData } from '../GameUserData';

/** What every loaded scene needs before its first course: a tall finish trigger that no ball flies over. */
export function prepareScene(root: Node3): void {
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
