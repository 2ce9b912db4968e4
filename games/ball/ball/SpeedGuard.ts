import type { Body, Node3 } from '#engine';

/** Metres a second: far more than swipes, hills and trampolines give. Any faster, and the ball could miss a thin trigger. */
const MAX_SPEED = 90;
/** More than a hammer's blow gives; it holds for a few ticks after the touch. */
const MAX_AFTER_HAMMER = 32;
const AFTER_HAMMER_TICKS = 3;

/** Physics shoots a ball that is squeezed between a hammer and a kerb far out of the course. This holds it back. */
export class SpeedGuard {
  private hammerTicks = 0;

  touch(node: Node3): void {
    if (node.name.includes('Hammer')) this.hammerTicks = AFTER_HAMMER_TICKS;
  }

  /** Once a tick. */
  limit(ball: Body): void {
    const most = this.hammerTicks > 0 ? MAX_AFTER_HAMMER : MAX_SPEED;
    this.hammerTicks = Math.max(0, this.hammerTicks - 1);
    const { velocity } = ball;
    if (velocity.lengthSq() > most ** 2) ball.velocity = velocity.clone().setLength(most);
  }
}
