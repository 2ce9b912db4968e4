import { BoxGeometry, Vector3 } from 'three';
import { ConvexGeometry } from 'three/examples/jsm/geometries/ConvexGeometry.js';
import { expect, it } from 'vitest';
import { Shape, Surface } from '#content/model';
import type { ShapeData } from '#engine/scene/schema';
import { CATALOGUE } from '../catalogue';
import { LANDMARK_SOLIDS } from './solids';

/** Metres that the deer may sink into what it stands on: up to its knees. */
const KNEE = 0.5;
/** Flags, railings and the eaves above a plinth have no collider. */
const MAX_SHARE = 0.1;
const DOWN = new Vector3(0, -1, 0);

function shapeOf(solid: ShapeData): Shape {
  if (solid.kind === 'box') return Shape.from(new BoxGeometry(...solid.size)).at(...solid.center!);
  if (solid.kind !== 'convex') throw new Error(`No landmark has a ${solid.kind}`);
  return Shape.from(new ConvexGeometry(solid.points.map((point) => new Vector3(...point))));
}

it.each(Object.keys(LANDMARK_SOLIDS))('the roofs of %s are solid where they look solid', (name) => {
  const model = CATALOGUE[name].make('near');
  const seen = new Surface(model);
  const solid = new Surface(...LANDMARK_SOLIDS[name].map(shapeOf));
  const { min, max } = model.bounds();
  let [roof, sunk] = [0, 0];
  for (let x = min[0]; x < max[0]; x += 0.37)
    for (let z = min[2]; z < max[2]; z += 0.37) {
      const sky = new Vector3(x, 100, z);
      const floor = solid.hit(sky, DOWN)?.point.y ?? 0;
      if (floor < 2) continue;
      roof++;
      if ((seen.hit(sky, DOWN)?.point.y ?? 0) > floor + KNEE) sunk++;
    }
  expect(sunk).toBeLessThanOrEqual(roof * MAX_SHARE);
});
