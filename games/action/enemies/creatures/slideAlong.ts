import type { Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Fences and benches are below: whoever is after somebody jumps over them. */
const CHEST = 1.4;
const WALLS = { group: LayerDefine.Ray, mask: LayerDefine.Build };

/** Takes out of a step what would lead into a wall: along it, not through it. Who stands in one gets out freely. */
export function slideAlong(from: Vector3, step: Vector3, radius: number): void {
  const length = step.length();
  if (length === 0) return;
  const chest = from.clone().setY(from.y + CHEST);
  const wall = GlobalUnit.s3d.physics.castRay(
    chest,
    chest.clone().addScaledVector(step, (length + radius) / length),
    WALLS,
  );
  const into = wall ? Math.min(0, step.dot(wall.normal.setY(0).normalize())) : 0;
  if (wall) step.addScaledVector(wall.normal, -into);
}
