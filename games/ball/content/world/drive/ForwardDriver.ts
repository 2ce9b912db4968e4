import { MathUtils, Vector3 } from 'three';
import { Body } from '#engine';
import { Driver } from './Driver';

const UP = new Vector3(0, 1, 0);
/** Metres a second: too slow to jump a kerb, or to bounce out of a corner. */
const PACE = 6;
/** It counts as stuck when it has got no further for this long. Every machine clears the road sooner. */
const STUCK_TICKS = 8 * 60;
/** Metres further on where it is put down after a fall, or after being stuck. */
const SKIP = 4;
/** Further from the line it is in flight, which counts as no progress. */
const OFF_ROAD = 6;

/** Swipes forward only, and so rolls along one edge of the road into every corner there is. Notes where it gets stuck. */
export class ForwardDriver extends Driver {
  /** Degrees to the right of the road's direction. */
  lean!: number;
  /** Metres along the road. */
  readonly stuckAt: number[] = [];
  private furthest = 0;
  private furthestTick = 0;

  override onUpdate(): void {
    super.onUpdate();
    if (this.finished) return;
    const isOnRoad = this.owner.worldPosition.distanceTo(this.lineAhead(0)) < OFF_ROAD;
    if (isOnRoad && this.reached > this.furthest) {
      this.furthest = this.reached;
      this.furthestTick = this.ticks;
    } else if (this.ticks - this.furthestTick > STUCK_TICKS) {
      this.stuckAt.push(Math.round(this.metres));
      this.fall();
    }
  }

  protected override wish(_place: Vector3, speed: Vector3): Vector3 {
    const { heading } = this.line[this.reached];
    const way = new Vector3(0, 0, 1).applyAxisAngle(UP, MathUtils.degToRad(heading - this.lean));
    return way.multiplyScalar(Math.max(0, PACE - speed.dot(way)));
  }

  /** Goes on behind the place, so that the whole course is tried. */
  protected override fall(): void {
    this.reached = Math.min(this.furthest + SKIP, this.line.length - 1);
    this.furthest = this.reached;
    this.furthestTick = this.ticks;
    this.owner.get(Body)!.place(this.lineAhead(0).addScaledVector(UP, 0.6));
  }
}
