import { type Body, type Node3, TICKS_PER_SECOND, type Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { rockBetween } from './GroundSense';

/** Metres that the ball is lifted, from where it is caught to where it comes to lie. */
const LIFT = 2.5;
/** How hard the cloud pulls back, and how much of its speed and of its drift the ball keeps in each tick. */
const STIFFNESS = 0.01;
const DAMPING = 0.91;
const DRIFT_DAMPING = 0.92;
/** Part of its speed with which a ball comes back from an island: it would lie inside it. */
const BOUNCE = 0.5;
/**
 * Before an island the cloud slows down. Metres that the ball's middle stays away from it, the part of the way there that
 * it makes in a tick at most, and the speed that it loses in a tick at most, so that it doesn't stop with a jerk.
 */
const ROOM = 1.2;
const APPROACH = 0.1;
const BRAKE = 0.06;
/** The ball's middle over the cloud's origin. */
const RESTING_HEIGHT = 0.45;
/** Part of its full size that the cloud gains in each tick. */
const GROWTH = 0.16;

/** The last ball's fall ends on a cloud, which gives way beneath it and springs back. */
export class CloudBed {
  private readonly cloud: Node3 | null;
  private readonly speed: Vector3;
  private readonly rest: number;
  private size = 0.1;

  constructor(
    private readonly body: Body,
    onRock: boolean,
  ) {
    const { node } = body;
    this.speed = body.velocity.clone().divideScalar(TICKS_PER_SECOND);
    if (onRock) this.speed.multiplyScalar(-BOUNCE);
    this.rest = node.worldPosition.y + LIFT;
    body.kinematic = true;
    this.cloud = GameGlobals.models?.node('CloudBed')?.clone(GameGlobals.curScene?.root) ?? null;
    this.carry();
  }

  /** Once a tick. */
  carry(): void {
    const place = this.body.node.worldPosition;
    this.speed.y = (this.speed.y - (place.y - this.rest) * STIFFNESS) * DAMPING;
    this.speed.x *= DRIFT_DAMPING;
    this.speed.z *= DRIFT_DAMPING;
    this.slowDownBeforeRock(place);
    place.add(this.speed);
    this.body.place(place);
    if (!this.cloud) return;
    this.size += (1 - this.size) * GROWTH;
    this.cloud.scale.setScalar(this.size);
    place.y -= RESTING_HEIGHT;
    this.cloud.worldPosition = place;
  }

  /** The ball would vanish in an island that it drifts or rises into. */
  private slowDownBeforeRock(place: Vector3): void {
    const speed = this.speed.length();
    const ahead = this.speed.clone().setLength(ROOM + speed / APPROACH);
    const rock = rockBetween(this.body.node.world!, place, ahead.add(place));
    if (rock) this.speed.setLength(Math.max((rock.distance - ROOM) * APPROACH, speed - BRAKE, 0));
  }

  remove(): void {
    this.cloud?.destroy();
  }
}
