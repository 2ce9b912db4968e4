import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** On its own feet, the deer dances for whoever won, and shows its face. */
export function celebrate(): void {
  const { deer, cameraScript } = Game3d.instance;
  if (!deer?.displayObject || deer.isDriving) return;
  deer.dance();
  const { y } = GlobalUnit.cameraControl.euler;
  const toFace = deer.rotateY() + 180 - y;
  cameraScript?.lookAlong(y + toFace - 360 * Math.round(toFace / 360));
}
