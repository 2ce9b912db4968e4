import type { Node3 } from '#engine';

/** A node of the level file: a prefab put somewhere, or a group of nodes. */
export interface LayoutNode {
  /** A prefab is known by this name instead of its own. */
  name: string;
  /** "x,y,z", relative to the parent; angles in degrees. */
  position: string;
  euler: string;
  scale: string;
  prefabName?: string;
  /** Groups only. */
  child?: LayoutNode[];
}

export interface LevelFile {
  root?: LayoutNode[];
}

export function initNode(node: Node3, data: LayoutNode): void {
  node.name = data.name;
  node.position.set(...numbers(data.position));
  node.euler.set(...numbers(data.euler));
  node.scale.set(...numbers(data.scale));
}

function numbers(text: string): [number, number, number] {
  const [x, y, z] = text.split(',').map(Number);
  return [x!, y!, z!];
}
