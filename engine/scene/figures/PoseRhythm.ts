import { SkinnedMesh, Vector3 } from 'three';
import { Collider } from '../../physics/Collider';
import { ticker } from '../../time/ticker';
import type { Node3 } from '../Node3';

/** Figures nearer than this move in every tick, up to the second distance in every other, beyond in every fourth. */
const NEAR = 25;
const FAR = 50;
const FAR_EVERY = 4;
/** Factor on a figure's size when it is looked for in the picture: clips stretch its arms, and the camera may turn. */
const REACH = 2;
const place = new Vector3();
let figures = 0;

interface Body {
  /** Zero for a part without bones. */
  radius: number;
  /** From how far away the last of it can be seen. */
  shownTo: number;
  hasColliders: boolean;
}

/**
 * How often a figure takes a new pose: at most once for each drawn frame, less far away, and never while it is out of sight.
 * Parts without bones move in every tick, and so does whatever carries colliders: others may run into it.
 */
export class PoseRhythm {
  /** Ticks since the last pose. Neighbours start differently, so that they take turns. */
  private waited = figures++ % FAR_EVERY;
  private body: Body | undefined;

  constructor(private readonly node: Node3) {}

  /** Call once a tick. `exactColliders` false: its colliders may be up to three ticks behind. */
  isDue(exactColliders: boolean): boolean {
    this.body ??= measure(this.node);
    const { radius, hasColliders } = this.body;
    if (radius === 0 || (hasColliders && exactColliders)) return true;
    this.waited++;
    if (ticker.catchingUp) return false;
    const every = this.ticksBetweenPoses(this.body);
    if (this.waited < (hasColliders ? Math.min(every, FAR_EVERY) : every)) return false;
    this.waited = 0;
    return true;
  }

  private ticksBetweenPoses({ radius, shownTo }: Body): number {
    const { world, object } = this.node;
    if (!world) return 1;
    const { matrixWorld } = object;
    const size = radius * matrixWorld.getMaxScaleOnAxis() * REACH;
    const away = world.sight.distance(place.setFromMatrixPosition(matrixWorld), size);
    if (away < NEAR) return 1;
    if (away >= shownTo + size) return Number.POSITIVE_INFINITY;
    return away < FAR ? 2 : FAR_EVERY;
  }
}

function measure(figure: Node3): Body {
  const body = { radius: 0, shownTo: 0, hasColliders: false };
  for (const node of figure.all()) {
    if (node !== figure && node.get(Collider)) body.hasColliders = true;
    if (node.meshes.length > 0) body.shownTo = Math.max(body.shownTo, node.range?.[1] ?? Infinity);
    for (const { geometry } of node.meshes.filter((mesh) => mesh instanceof SkinnedMesh)) {
      if (!geometry.boundingSphere) geometry.computeBoundingSphere();
      const { center, radius } = geometry.boundingSphere!;
      body.radius = Math.max(body.radius, center.length() + radius);
    }
  }
  return body;
}
