import type { Vector3 } from '#engine';

/** Carries something to a place in a fixed number of ticks, in a straight line or over an arch. */
export class Flight {
  private from: Vector3 | null = null;
  private elapsed = 0;

  /** `lift`: how high the arch rises above the straight line. */
  constructor(
    private readonly ticks: number,
    private readonly lift = 0,
  ) {}

  get done(): boolean {
    return this.elapsed === this.ticks;
  }

  /** Where it is after another tick. The first one only notes where the flight sets out. */
  advance(position: Vector3, target: Vector3): Vector3 {
    if (!this.from) {
      this.from = position.clone();
      return position;
    }
    this.elapsed = Math.min(this.elapsed + 1, this.ticks);
    const progress = this.elapsed / this.ticks;
    const next = this.from.clone().lerp(target, progress);
    next.y += this.lift * Math.sin(Math.PI * progress);
    return next;
  }
}
