import { Ease, stopTweens, tween, Vector3 } from '#engine';

/** Small jerks of the camera, one at a time. */
export class CameraShake {
  readonly offset = new Vector3();

  /** Shots. */
  Shake(): void {
    if (!this.begin()) return;
    tween(this.offset, { x: 0.05, y: 0.01, z: 0.05 }, 30, { ease: Ease.bounceIn });
    tween(this.offset, { x: -0.04, y: -0.01, z: -0.02 }, 30, { ease: Ease.bounceIn, delay: 80 });
    this.end(100, 100, Ease.bounceOut);
  }

  /** The beat of a run. */
  RunShake(): void {
    if (!this.begin()) return;
    tween(this.offset, { y: 0.1 }, 100);
    this.end(100, 300);
  }

  stop(): void {
    stopTweens(this.offset);
    this.offset.set(0, 0, 0);
  }

  private begin(): boolean {
    if (this.offset.lengthSq() > 0) return false;
    stopTweens(this.offset);
    this.offset.x = 1e-9; // taken from now on
    return true;
  }

  private end(time: number, delay: number, ease = Ease.linear): void {
    tween(this.offset, { x: 0, y: 0, z: 0 }, time, { ease, delay, onDone: () => this.offset.set(0, 0, 0) });
  }
}
