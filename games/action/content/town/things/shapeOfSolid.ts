import { BoxGeometry, Vector3 } from 'three';
import { ConvexGeometry } from 'three/examples/jsm/geometries/ConvexGeometry.js';
import { Shape } from '#content/model';
import type { ShapeData } from '#engine/scene/schema';

/** For tests: a collider that rays can hit. */
export function shapeOfSolid(solid: ShapeData): Shape {
  if (solid.kind === 'box') return Shape.from(new BoxGeometry(...solid.size)).at(...solid.center!);
  if (solid.kind !== 'convex') throw new Error(`Nothing in town has a ${solid.kind}`);
  return Shape.from(new ConvexGeometry(solid.points.map((point) => new Vector3(...point))));
}
