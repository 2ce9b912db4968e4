import type { Vector3 } from '#engine';
import { LayerDefine } from '../data/LayerDefine';
import { entityOf } from '../entity/owners';
import type { IBuild } from '../entity/roles';
import { GlobalUnit } from '../scene/GlobalUnit';

/** Height of the eyes. */
const EYES = 2;
const HIDES = { group: LayerDefine.Ray, mask: LayerDefine.Build };

/** The first house that hides one place from another. One looks past trees and lamps. */
export function houseBetween(from: Vector3, to: Vector3): IBuild | null {
  const eye = from.clone();
  eye.y += EYES;
  const between = GlobalUnit.s3d.physics.castRayAll(eye, to.clone().setY(eye.y), HIDES);
  return between.map(({ collider }) => entityOf(collider)).find(isBlock) ?? null;
}

const isBlock = (seen: unknown): seen is IBuild => (seen as Partial<IBuild> | null)?.isBlock === true;
