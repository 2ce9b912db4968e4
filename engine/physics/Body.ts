import { type Quaternion, Vector3 } from 'three';
import { registerComponent } from '../scene/Component';
import type { Node3 } from '../scene/Node3';
import type { Triple } from '../scene/schema';
import { SolidComponent } from './SolidComponent';
import { TICK } from './steps';

/** Makes the node's collider a rigid body driven by physics. */
export interface BodyData {
  type: 'body';
  mass: number;
  kinematic?: boolean;
  linearDamping?: number;
  angularDamping?: number;
  /** Slows a ball that rolls on the ground: a torque in parts of its weight. */
  rollingFriction?: number;
  gravity?: Triple;
  /** Continuous collision detection for fast things. */
  fast?: boolean;
  /** Hinge to the world through the node's origin: swings about `axis`, limits in degrees. */
  hinge?: { axis: Triple; min?: number; max?: number };
}

declare module '../scene/schema' {
  interface ComponentTypes {
    body: BodyData;
  }
}

const NOTHING = new Vector3();

/** Makes the node's collider a thing that falls, rolls and is pushed. Moving the node moves the body along. */
export class Body extends SolidComponent {
  readonly data: BodyData;
  /** Speeds given before the node takes part. */
  private start: { velocity?: Vector3; angularVelocity?: Vector3 } = {};

  constructor(node: Node3, data: BodyData) {
    super(node);
    this.data = { ...data };
  }

  /** A copy, in metres per second. Set before the node takes part, it begins with that. */
  get velocity(): Vector3 {
    const now = this.solid?.raw.linvel() ?? this.start.velocity ?? NOTHING;
    return new Vector3(now.x, now.y, now.z);
  }
  set velocity(to: Vector3) {
    if (this.solid) this.solid.raw.setLinvel(to, true);
    else this.start.velocity = to.clone();
  }

  /** Axis times radians per second. */
  get angularVelocity(): Vector3 {
    const now = this.solid?.raw.angvel() ?? this.start.angularVelocity ?? NOTHING;
    return new Vector3(now.x, now.y, now.z);
  }
  set angularVelocity(to: Vector3) {
    if (this.solid) this.solid.raw.setAngvel(to, true);
    else this.start.angularVelocity = to.clone();
  }

  /** @internal It has just become solid. */
  begin(): void {
    const { velocity, angularVelocity } = this.start;
    this.start = {};
    if (velocity) this.velocity = velocity;
    if (angularVelocity) this.angularVelocity = angularVelocity;
  }

  /** A force through the middle that lasts for this tick. */
  push(force: Vector3): void {
    this.impulse(force.clone().multiplyScalar(TICK));
  }

  /** A blow through the middle: changes the speed by `impulse / mass` at once. */
  impulse(impulse: Vector3): void {
    if (this.solid) this.solid.raw.applyImpulse(impulse, true);
    else this.velocity = this.velocity.addScaledVector(impulse, 1 / this.mass);
  }

  /** Puts the node somewhere in the world, at rest, touching nothing on the way. */
  place(position: Vector3, quaternion: Quaternion = this.node.worldQuaternion): void {
    this.node.worldPosition = position;
    this.node.worldQuaternion = quaternion;
    this.solid?.jump();
  }

  /** Moved by code or clips alone: it pushes and carries others, and nothing pushes it. */
  get kinematic(): boolean {
    return this.data.kinematic ?? false;
  }
  set kinematic(on: boolean) {
    if (on === this.kinematic) return;
    this.data.kinematic = on;
    this.solid?.retype();
  }

  get mass(): number {
    return this.data.mass;
  }
  set mass(mass: number) {
    this.change({ mass });
  }

  /** Its own gravity; without one it follows the world's. */
  get gravity(): Vector3 | null {
    return this.data.gravity ? new Vector3(...this.data.gravity) : null;
  }
  set gravity(gravity: Vector3 | null) {
    this.change({ gravity: gravity?.toArray() });
  }

  /** Share of the speed lost per second, roughly. */
  get linearDamping(): number {
    return this.data.linearDamping ?? 0;
  }
  set linearDamping(linearDamping: number) {
    this.change({ linearDamping });
  }

  get angularDamping(): number {
    return this.data.angularDamping ?? 0;
  }
  set angularDamping(angularDamping: number) {
    this.change({ angularDamping });
  }

  /** Slows a ball that rolls on the ground, in parts of its weight. */
  get rollingFriction(): number {
    return this.data.rollingFriction ?? 0;
  }
  set rollingFriction(rollingFriction: number) {
    this.change({ rollingFriction });
  }

  copyTo(node: Node3): void {
    node.addComponent(this.data);
  }

  private change(data: Partial<BodyData>): void {
    Object.assign(this.data, data);
    this.solid?.tune();
  }
}

registerComponent('body', Body);
