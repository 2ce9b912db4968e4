import { type Quaternion, Vector3 } from 'three';
import type { Component } from '../scene/Component';
import type { Node3 } from '../scene/Node3';
import type { BodyData } from '../scene/schema';
import { TICK } from './steps';

/** Makes the node's collider a thing that falls, rolls and is pushed. Moving the node moves the body along. */
export class Body implements Component {
  readonly data: BodyData;

  constructor(
    readonly node: Node3,
    data: BodyData,
  ) {
    this.data = { ...data };
  }

  /** A copy, in metres per second; zero while the node is switched off. */
  get velocity(): Vector3 {
    const now = this.node.solid?.raw.linvel();
    return now ? new Vector3(now.x, now.y, now.z) : new Vector3();
  }
  set velocity(to: Vector3) {
    this.node.solid?.raw.setLinvel(to, true);
  }

  /** Axis times radians per second. */
  get angularVelocity(): Vector3 {
    const now = this.node.solid?.raw.angvel();
    return now ? new Vector3(now.x, now.y, now.z) : new Vector3();
  }
  set angularVelocity(to: Vector3) {
    this.node.solid?.raw.setAngvel(to, true);
  }

  /** A force through the middle that lasts for this tick. */
  push(force: Vector3): void {
    this.impulse(force.clone().multiplyScalar(TICK));
  }

  /** A blow through the middle: changes the speed by `impulse / mass` at once. */
  impulse(impulse: Vector3): void {
    this.node.solid?.raw.applyImpulse(impulse, true);
  }

  /** Puts the node somewhere in the world, at rest, touching nothing on the way. */
  place(position: Vector3, quaternion: Quaternion = this.node.worldQuaternion): void {
    this.node.worldPosition = position;
    this.node.worldQuaternion = quaternion;
    this.node.solid?.jump();
  }

  /** Moved by code or clips alone: it pushes and carries others, and nothing pushes it. */
  get kinematic(): boolean {
    return this.data.kinematic ?? false;
  }
  set kinematic(on: boolean) {
    if (on === this.kinematic) return;
    this.data.kinematic = on;
    this.node.solid?.retype();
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
    this.node.solid?.tune();
  }
}
