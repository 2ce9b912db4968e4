import { SkinnedMesh, Vector3 } from 'three';
import { Collider } from '../physics/Collider';
import { ticker } from '../time/ticker';
import type { Node3 } from './Node3';

/** Figures nearer than this move in every tick, up to the second distance in every other, beyond in every fourth. */
const NEAR = 25;
const FAR = 50;
/** Arms reach out, and the next picture shows a little more than the last. */
const REACH = 2;
const place = new Vector3();
let figures = 0;

/**
 * How often a figure takes a new pose: less far away, and never while it is out of sight. Parts without bones always
 * move, and so does whatever carries colliders: others may run into it.
 */
export class PoseRhythm {
  /** Neighbours take turns. */
  private readonly turn = figures++;
  /** Zero: it moves in every tick. */
  private radius: number | undefined;

  constructor(private readonly node: Node3) {}

  isDue(): boolean {
    this.radius ??= radiusOf(this.node);
    const { world, object } = this.node;
    if (this.radius === 0 || !world) return true;
    const { matrixWorld } = object;
    const size = this.radius * matrixWorld.getMaxScaleOnAxis();
    const away = world.sight.distance(place.setFromMatrixPosition(matrixWorld), size * REACH);
    if (away < NEAR) return true;
    if (away === Number.POSITIVE_INFINITY) return false;
    return (ticker.frame + this.turn) % (away < FAR ? 2 : 4) === 0;
  }
}

function radiusOf(figure: Node3): number {
  let radius = 0;
  for (const node of figure.all()) {
    if (node !== figure && node.get(Collider)) return 0;
    for (const { geometry } of node.meshes.filter((mesh) => mesh instanceof SkinnedMesh)) {
      if (!geometry.boundingSphere) geometry.computeBoundingSphere();
      const { center, radius: size } = geometry.boundingSphere!;
      radius = Math.max(radius, center.length() + size);
    }
  }
  return radius;
}
