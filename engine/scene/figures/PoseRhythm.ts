import { SkinnedMesh, Vector3 } from 'three';
import { Collider } from '../../physics/Collider';
import { ticker } from '../../time/ticker';
import type { Node3 } from '../Node3';

/** Figures nearer than this move in every tick, up to the second distance in every other, beyond in every fourth. */
const NEAR = 25;
const FAR = 50;
/** Factor on a figure's size when it is looked for in the picture: clips stretch its arms, and the camera may turn. */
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
  private body: { radius: number; shownTo: number } | undefined;

  constructor(private readonly node: Node3) {}

  isDue(): boolean {
    this.body ??= measure(this.node);
    const { radius, shownTo } = this.body;
    const { world, object } = this.node;
    if (radius === 0 || !world) return true;
    const { matrixWorld } = object;
    const size = radius * matrixWorld.getMaxScaleOnAxis() * REACH;
    const away = world.sight.distance(place.setFromMatrixPosition(matrixWorld), size);
    if (away < NEAR) return true;
    if (away >= shownTo + size) return false;
    return (ticker.frame + this.turn) % (away < FAR ? 2 : 4) === 0;
  }
}

/** How large a figure is, zero when it has to move in every tick, and from how far away the last of it can be seen. */
function measure(figure: Node3): { radius: number; shownTo: number } {
  const size = { radius: 0, shownTo: 0 };
  for (const node of figure.all()) {
    if (node !== figure && node.get(Collider)) return { radius: 0, shownTo: 0 };
    if (node.meshes.length > 0) size.shownTo = Math.max(size.shownTo, node.range?.[1] ?? Infinity);
    for (const { geometry } of node.meshes.filter((mesh) => mesh instanceof SkinnedMesh)) {
      if (!geometry.boundingSphere) geometry.computeBoundingSphere();
      const { center, radius } = geometry.boundingSphere!;
      size.radius = Math.max(size.radius, center.length() + radius);
    }
  }
  return size;
}
