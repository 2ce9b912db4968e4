import { registerComponent } from '../scene/Component';
import type { Node3 } from '../scene/Node3';
import type { Triple } from '../scene/schema';
import { SolidComponent } from './SolidComponent';

export type ShapeData =
  | { kind: 'box'; size: Triple; center?: Triple }
  | { kind: 'sphere'; radius: number; center?: Triple }
  /** Along y; `height` is the whole height, caps included. */
  | { kind: 'capsule'; radius: number; height: number; center?: Triple }
  | { kind: 'cylinder'; radius: number; height: number; center?: Triple }
  /** The convex hull of these points. */
  | { kind: 'convex'; points: Triple[] }
  /** Convex hull or exact mesh of the node's own geometry, or of the descendant named in `mesh`. */
  | { kind: 'hull' | 'mesh'; mesh?: string };

/** A solid or a trigger. Without a `body` on the same node it stands still, or follows what animates it. */
export interface ColliderData {
  type: 'collider';
  shapes: ShapeData[];
  trigger?: boolean;
  friction?: number;
  restitution?: number;
  /** Collision group bit and the groups it meets; default: everything meets everything. */
  group?: number;
  mask?: number;
  /** Moved by code or by an animator: pushes and carries what it touches. */
  moving?: boolean;
}

declare module '../scene/schema' {
  interface ComponentTypes {
    collider: ColliderData;
  }
}

/** What a node is to the touch: shapes that block, or a trigger that only notices. */
export class Collider extends SolidComponent {
  readonly data: ColliderData;
  private on = true;

  constructor(node: Node3, data: ColliderData) {
    super(node);
    this.data = { ...data };
  }

  get trigger(): boolean {
    return this.data.trigger ?? false;
  }
  set trigger(value: boolean) {
    if (value === this.trigger) return;
    this.data.trigger = value;
    this.solid?.reshape();
  }

  /** Off: nothing touches it and no ray hits it. */
  get enabled(): boolean {
    return this.on;
  }
  set enabled(value: boolean) {
    if (value === this.on) return;
    this.on = value;
    this.solid?.reshape();
  }

  /** One of 16 bits. Two colliders meet when each one's group is in the other's mask. */
  get group(): number {
    return this.data.group ?? 1;
  }
  set group(value: number) {
    this.data.group = value;
    this.solid?.regroup();
  }

  get mask(): number {
    return this.data.mask ?? 0xffff;
  }
  set mask(value: number) {
    this.data.mask = value;
    this.solid?.regroup();
  }

  /** Multiplied with the other side's: 0 is slippery whatever touches it. */
  get friction(): number {
    return this.data.friction ?? 0.5;
  }
  set friction(value: number) {
    this.data.friction = value;
    this.solid?.reshape();
  }

  get shapes(): readonly ShapeData[] {
    return this.data.shapes;
  }
  set shapes(shapes: readonly ShapeData[]) {
    this.data.shapes = [...shapes];
    this.solid?.reshape();
  }

  /** Replaces whatever shape it had by one box of these full sizes. */
  setBox(size: Triple, center?: Triple): void {
    this.shapes = [{ kind: 'box', size, ...(center && { center }) }];
  }

  copyTo(node: Node3): void {
    node.addComponent(this.data).get(Collider)!.enabled = this.on;
  }
}

registerComponent('collider', Collider);
