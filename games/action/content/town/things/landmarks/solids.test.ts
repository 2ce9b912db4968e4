import { Vector3 } from 'three';
import { expect, it } from 'vitest';
import { Surface } from '#content/model';
import { CATALOGUE } from '../catalogue';
import { shapeOfSolid } from '../shapeOfSolid';
import { LANDMARK_SOLIDS } from './solids';

/** Metres that the deer may sink into what it stands on: up to its knees. */
const KNEE = 0.5;
/** Flags, railings and the eaves above a plinth have no collider. */
const MAX_SHARE = 0.1;
const DOWN = new Vector3(0, -1, 0);

it.each(Object.keys(LANDMARK_SOLIDS))('the roofs of %s are solid where they look solid', (name) => {
  const model = CATALOGUE[name].make('near');
  const seen = new Surface(model);
  const solid = new Surface(...LANDMARK_SOLIDS[name].map(shapeOfSolid));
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
