import { type Node3, Vector3 } from '#engine';

/** Turns a node about the vertical, so that its +z points along the direction. */
export function aim(node: Node3, direction: Vector3): void {
  node.worldEuler = new Vector3(0, (Math.atan2(direction.x, direction.z) * 180) / Math.PI, 0);
}

/** The same vector without its vertical part. */
export function flat({ x, z }: Vector3): Vector3 {
  return new Vector3(x, 0, z);
}
