import { type Node3, Vector3 } from '#engine';
import { QUtil } from '../util/QUtil';

/** Puts a node exactly where its new parent is. */
export function attach(node: Node3, parent: Node3): void {
  parent.add(node);
  QUtil.localNormalize(node);
}

export const angles = (node: Node3): Vector3 => new Vector3(node.euler.x, node.euler.y, node.euler.z);
