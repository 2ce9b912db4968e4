import type { Node3 } from './Node3';

/** What a 3D node can carry besides scripts. It works only while its node takes part in a world on the stage. */
export interface Component {
  readonly node: Node3;
  /** The node takes part from now on: it is active, and so is everything above it. */
  join?(): void;
  /** Also before its node is destroyed. */
  leave?(): void;
  /** Gives a clone of the node the same component in its present state. */
  copyTo(node: Node3): void;
  /** The node is gone for good. */
  destroy?(): void;
}
