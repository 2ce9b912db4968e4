import { type Node3, Vector3 } from '#engine';

/** Puts a node exactly where its new parent is. */
export function attach(node: Node3, parent: Node3): void {
  parent.add(node);
  node.position.set(0, 0, 0);
  node.euler.copy(new Vector3());
  node.scale.setScalar(1);
}

export const angles = (node: Node3): Vector3 => new Vector3(node.euler.x, node.euler.y, node.euler.z);
