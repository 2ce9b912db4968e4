import { type Node3, type Quaternion, timer, type Vector3 } from '#engine';
import { Const } from '../data/Const';
import { SceneManager } from '../scene/SceneManager';
import { BreakScript } from './BreakScript';

/** Where a thing stood, and how it was turned. */
interface Place {
  position: Vector3;
  turn: Quaternion;
}

/** A wreck takes the place of what it was, and its pieces fly away from `center`. `floor`: where they come to lie. */
export function fallApart(
  wreck: Node3,
  { position, turn }: Place,
  center = position,
  floor = position.y,
): void {
  SceneManager.instance.getNowScene()!.scene.add(wreck);
  wreck.worldPosition = position;
  wreck.worldQuaternion = turn;
  BreakScript.startBreak(wreck.children, center, floor);
  timer.once(Const.buildBoomDisTime * 1000, wreck, wreck.destroy); // what held the pieces goes with them
}
