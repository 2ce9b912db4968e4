import { type Quaternion, Vector3 } from '#engine';

/** A landing, or a throw, that changes the ball's climb by more than this (metres a second) squeezes it. */
const SQUEEZE_SPEED = 4;
/** So does a wall that takes more than this from its speed over ground. A thumb hardly brakes it that much in a tick. */
const BUMP_SPEED = 5;
/** How much it gives for each metre a second, and at most; how fast it springs back and comes to rest. */
const SQUEEZE_PER_SPEED = 0.008;
const MAX_SQUEEZE = 0.13;
const STIFFNESS = 0.12;
const DAMPING = 0.78;

type Axis = 'x' | 'y' | 'z';

/** A rubber ball gives when something stops it, and springs back into shape. */
export class Rubber {
  /** Metres a second, as last seen. */
  private readonly speed = new Vector3();
  /** How much flatter than round it is, along which of its axes, and how fast that changes. */
  private squeeze = 0;
  private axis: Axis = 'y';
  private squeezing = 0;

  /** It was put down: what it did before counts no more. */
  putDown(): void {
    this.speed.set(0, 0, 0);
  }

  /** Once a tick; `turned` is the ball's direction. Returns how hard the ground or a wall has stopped it. */
  feel(speed: Vector3, turned: Quaternion): number {
    const blow = speed.clone().sub(this.speed);
    const isSlower = Math.hypot(speed.x, speed.z) < Math.hypot(this.speed.x, this.speed.z);
    this.speed.copy(speed);
    const bump = isSlower ? Math.hypot(blow.x, blow.z) : 0;
    const landing = blow.y;
    if (Math.abs(landing) > SQUEEZE_SPEED) this.give('y', Math.abs(landing) * SQUEEZE_PER_SPEED);
    else if (bump > BUMP_SPEED) {
      const { x, z } = blow.applyQuaternion(turned.clone().invert());
      this.give(Math.abs(x) > Math.abs(z) ? 'x' : 'z', bump * SQUEEZE_PER_SPEED);
    }
    return Math.max(landing, bump);
  }

  give(axis: Axis, much: number): void {
    this.axis = axis;
    this.squeezing = Math.min(much, MAX_SQUEEZE);
  }

  /** Once a tick: writes the ball's shape into its scale. */
  spring(scale: Vector3): void {
    this.squeezing = (this.squeezing - this.squeeze * STIFFNESS) * DAMPING;
    this.squeeze += this.squeezing;
    scale.setScalar(1 + this.squeeze / 2);
    scale[this.axis] = 1 - this.squeeze;
  }
}
