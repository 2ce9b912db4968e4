import type { Node } from '../node/Node';
import { World } from './World';

/** The first 3D world at or below a node. */
export function worldOn(node: Node): World | null {
  if (node instanceof World) return node;
  for (const child of node.children) {
    const world = worldOn(child);
    if (world) return world;
  }
  return null;
}
