import { Ease, timer, Vector3 } from '#engine';
import { GlobalUnit } from '../scene/GlobalUnit';

/** Takes the camera from one view to the next. It sets out and arrives gently, and whatever changes arrives together. */
export class Transition {
  /** Where the camera sits now, seen from what it follows. */
  readonly seat = new Vector3();
  private readonly goal = new Vector3();
  private fov = 0;
  private ms = 0;
  private passed = 0;
  /** The share of the whole way that is left. */
  private left = 0;
  /** Of the rest of the way, what this tick covers; 0 = it has arrived. */
  share = 0;

  /** What isn't given stays as it was asked for last. */
  begin(from: Vector3, goal = this.goal, ms = this.ms, fov = this.fov): void {
    this.seat.copy(from);
    this.goal.copy(goal);
    this.fov = fov;
    this.ms = ms;
    this.passed = 0;
    this.left = 1;
  }

  /** A tick. */
  next(): void {
    this.passed += timer.delta;
    const left = this.passed < this.ms ? 1 - Ease.sineInOut(this.passed / this.ms) : 0;
    this.share = this.left && 1 - left / this.left;
    this.left = left;
    this.seat.lerp(this.goal, this.share);
    this.seat.x += (this.goal.x - this.seat.x) * this.share; // soon beside what the deer has left, and so clear of it
    const { camera } = GlobalUnit;
    camera.fov += (this.fov - camera.fov) * this.share;
  }
}
