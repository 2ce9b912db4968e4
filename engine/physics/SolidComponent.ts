import type { Component } from '../scene/Component';
import type { Node3 } from '../scene/Node3';
import type { Solid } from './Solid';

/** What collider, body and walker have in common: together they are one solid thing, with one counterpart in Rapier. */
export abstract class SolidComponent implements Component {
  /** @internal While the node takes part in a world. */
  solid: Solid | null = null;

  constructor(readonly node: Node3) {}

  onEnable(): void {
    // The first of them has made it for all, unless this one came later.
    if (!this.solid) this.node.world?.solidify(this.node);
  }

  onDisable(): void {
    this.solid?.remove();
    // It was taken off; the others stay solid.
    if (this.node.live) this.node.world?.solidify(this.node);
  }

  onMoved(): void {
    this.solid?.wake();
  }

  abstract copyTo(node: Node3): void;
}
