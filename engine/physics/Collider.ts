import type { Component } from '../scene/Component';
import type { Node3 } from '../scene/Node3';
import type { ColliderData, ShapeData, Triple } from '../scene/schema';

/** What a node is to the touch: shapes that block, or a trigger that only notices. */
export class Collider implements Component {
  readonly data: ColliderData;
  private on = true;

  constructor(
    readonly node: Node3,
    data: ColliderData,
  ) {
    this.data = { ...data };
  }

  get trigger(): boolean {
    return this.data.trigger ?? false;
  }
  set trigger(value: boolean) {
    if (value === this.trigger) return;
    this.data.trigger = value;
    this.node.solid?.reshape();
  }

  /** Off: nothing touches it and no ray hits it. */
  get enabled(): boolean {
    return this.on;
  }
  set enabled(value: boolean) {
    if (value === this.on) return;
    this.on = value;
    this.node.solid?.reshape();
  }

  /** One of 16 bits. Two colliders meet when each one's group is in the other's mask. */
  get group(): number {
    return this.data.group ?? 1;
  }
  set group(value: number) {
    this.data.group = value;
    this.node.solid?.regroup();
  }

  get mask(): number {
    return this.data.mask ?? 0xffff;
  }
  set mask(value: number) {
    this.data.mask = value;
    this.node.solid?.regroup();
  }

  /** Multiplied with the other side's: 0 is slippery whatever touches it. */
  get friction(): number {
    return this.data.friction ?? 0.5;
  }
  set friction(value: number) {
    this.data.friction = value;
    this.node.solid?.reshape();
  }

  get shapes(): readonly ShapeData[] {
    return this.data.shapes;
  }

  /** Replaces whatever shape it had by one box of these full sizes. */
  setBox(size: Triple, center?: Triple): void {
    this.data.shapes = [{ kind: 'box', size, ...(center && { center }) }];
    this.node.solid?.reshape();
  }

  copyTo(node: Node3): void {
    node.addComponent(this.data).collider!.enabled = this.on;
  }
}
