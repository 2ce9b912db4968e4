import { Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Fences and benches are below: whoever is after somebody jumps over them. */
const CHEST = 1.4;
const WALLS = { group: LayerDefine.Ray, mask: LayerDefine.Build };
const [chest, ahead] = [new Vector3(), new Vector3()];

/** Takes out of a step what would bring it nearer than `gap` to a wall. A creature inside a wall gets out freely. */
export function slideAlong(from: Vector3, step: Vector3, gap: number): void {
  const length = step.length();
  if (length === 0) return;
  chest.copy(from).setY(from.y + CHEST);
  ahead.copy(chest).addScaledVector(step, (length + gap) / length);
  const wall = GlobalUnit.s3d.physics.castRay(chest, ahead, WALLS);
  const into = wall ? Math.min(0, step.dot(wall.normal.setY(0).normalize())) : 0;
  if (wall) step.addScaledVector(wall.normal, -into);
}
