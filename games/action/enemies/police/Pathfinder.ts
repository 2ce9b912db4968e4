import { timer, Vector3 } from '#engine';
import type { IBuild, WayPoint } from '../../world/entity/roles';
import { houseBetween } from '../../world/streets/houseBetween';
import { Streets } from '../../world/streets/Streets';

/** ms between two looks for the deer. */
const LOOK_EVERY_MS = 500;
/** A way point is reached at this distance, one of a street earlier: nobody turns on the spot at full speed. */
const ARRIVAL_RADIUS = 2.5;
const STREET_ARRIVAL_RADIUS = 5;
/** Further away (metres) than this one takes the street, to its end; nearer one goes around the house that hides the deer. */
const STREET_FROM_DISTANCE = 45;
/** Stuck: moved less than this since the last look, and still this far away (metres). */
const STUCK_MOVED = 0.3;
const STUCK_DISTANCE = 8;

/** Knows the way to the deer: straight when it is seen, else along the streets, and around the last house. */
export class Pathfinder {
  /** Nothing helps but to squeeze through. */
  stuck = false;
  private lookedAt = Number.NEGATIVE_INFINITY;
  private readonly lookedFrom = new Vector3();
  private point: WayPoint | null = null;
  private onStreet = false;
  private house: IBuild | null = null;

  /** Where to go now; none = straight to the deer. */
  next(from: Vector3, deer: Vector3): Vector3 | null {
    if (timer.now - this.lookedAt > LOOK_EVERY_MS) this.look(from.clone(), deer);
    const { point, onStreet, house } = this;
    if (!point) return null;
    const away = Math.hypot(point.position.x - from.x, point.position.z - from.z);
    if (away < (onStreet ? STREET_ARRIVAL_RADIUS : ARRIVAL_RADIUS))
      this.point = onStreet
        ? Streets.instance.next(point, deer)
        : (house?.GetNextWayPointFromBound(point, deer) ?? null);
    return this.point?.position ?? null;
  }

  private look(from: Vector3, deer: Vector3): void {
    this.lookedAt = timer.now;
    this.stuck = from.distanceTo(this.lookedFrom) < STUCK_MOVED && from.distanceTo(deer) > STUCK_DISTANCE;
    this.lookedFrom.copy(from);
    const house = houseBetween(from, deer);
    if (house && this.onStreet && this.point) return;
    const before = this.house;
    this.onStreet = house !== null && from.distanceTo(deer) > STREET_FROM_DISTANCE;
    this.house = this.onStreet ? null : house;
    if (!house) this.point = null;
    else if (this.onStreet) this.point = Streets.instance.enter(from);
    else if (house !== before) this.point = house.GetNearestWapPointFromBound(from, deer);
  }
}
