import { Vector3 } from 'three';
import { Ball, QueryFilterFlags, type Collider as RawCollider, vector } from './rapier';
import type { Solid } from './Solid';
import { STEP } from './steps';

const UPRIGHT = { x: 0, y: 0, z: 0, w: 1 };
/** How far around the ball the ground is felt. */
const REACH = 0.2;
/** What rises less than this above the plane the ball rolls on is a seam, not an edge. */
const SEAM = 0.003;

interface Near {
  handle: number;
  at: Vector3;
  normal: Vector3;
  gap: number;
}

/**
 * What Rapier lacks for balls that roll over tracks built of pieces: passing seams without a hop, rolling friction,
 * and being carried by moving ground.
 */
export class Rolling {
  /** Colliders whose push is ignored in the coming step. */
  readonly ignored = new Set<number>();
  private readonly up = new Vector3(0, 1, 0);
  private ground: Solid | undefined;
  private readonly groundVelocity = new Vector3();

  constructor(private readonly ball: Solid) {}

  beforeStep(): void {
    const [self] = this.ball.colliders;
    if (!self || this.ball.raw.isSleeping()) return;
    this.feelGround(self);
    this.ride();
    if (this.ground) this.slowDown(self.radius());
  }

  /**
   * Rapier looks ahead and lets a ball bump into the edge of the next piece although both are level. Of two surfaces
   * that touch the ball, the one that does not rise above the other is no obstacle.
   */
  private feelGround(self: RawCollider): void {
    const near = this.surroundings(self);
    near.sort((a, b) => b.normal.dot(this.up) - a.normal.dot(this.up));
    this.ignored.clear();
    near.forEach((a, i) => {
      for (const b of near.slice(i + 1)) {
        if (!rises(a, b)) this.ignored.add(b.handle);
        else if (!rises(b, a)) this.ignored.add(a.handle);
      }
    });
    const floor = near.find((one) => one.normal.y > 0.5 && one.gap < 0.02 && !this.ignored.has(one.handle));
    const ground = floor && this.ball.physics.ownerOf(floor.handle);
    if (floor) this.up.copy(floor.normal);
    if (ground !== this.ground) this.groundVelocity.copy(this.velocityOf(ground));
    this.ground = ground;
  }

  private surroundings(self: RawCollider): Near[] {
    const near: Near[] = [];
    const { physics, raw } = this.ball;
    physics.raw.intersectionsWithShape(
      raw.translation(),
      UPRIGHT,
      new Ball(self.radius() + REACH),
      (collider) => {
        const hit = collider.handle === self.handle ? null : collider.contactCollider(self, REACH);
        if (hit) {
          near.push({
            handle: collider.handle,
            at: vector(hit.point1),
            normal: vector(hit.normal1),
            gap: hit.distance,
          });
        }
        return true;
      },
      QueryFilterFlags.EXCLUDE_SENSORS,
      self.collisionGroups(),
    );
    return near;
  }

  /** Damping works against the ground, not the world, or a moving platform leaves the ball behind. */
  private ride(): void {
    const { raw, body } = this.ball;
    const before = this.groundVelocity.clone();
    const now = this.groundVelocity.copy(this.velocityOf(this.ground));
    const keep = 1 / (1 + STEP * (body?.linearDamping ?? 0));
    const velocity = vector(raw.linvel()).sub(before).multiplyScalar(keep).add(now);
    raw.setLinvel(velocity, false);
  }

  private slowDown(radius: number): void {
    const { raw, body, physics } = this.ball;
    const spin = vector(raw.angvel());
    const speed = spin.length();
    const friction = body?.rollingFriction ?? 0;
    if (speed === 0 || friction === 0) return;
    const mass = raw.mass();
    const gravity = body?.gravity?.length() ?? Math.abs(physics.raw.gravity.y);
    const stop = speed * 1.4 * mass * radius ** 2; // never more than it takes to stand still
    const torque = Math.min(friction * mass * gravity * STEP, stop);
    raw.applyTorqueImpulse(spin.multiplyScalar(-torque / speed), false);
  }

  private velocityOf(ground: Solid | undefined): Vector3 {
    if (!ground?.alive || !ground.raw.isKinematic()) return new Vector3();
    return vector(ground.raw.velocityAtPoint(this.ball.raw.translation()));
  }
}

const rises = (a: Near, b: Near): boolean => b.at.clone().sub(a.at).dot(a.normal) > SEAM;
