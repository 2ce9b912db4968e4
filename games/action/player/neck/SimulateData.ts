import { timer, Vector3 } from '#engine';
import type { PointMass } from './PointMass';

/** All that moves on elastic chains, and the rules it moves by. */
export class SimulateData {
  static readonly gravity: Readonly<Vector3> = new Vector3(0, -10, 0);
  /** Share of the speed that is left after each step. */
  static readonly damping = 0.95;
  /** ms */
  static readonly fixedDeltaTime = 33;
  static readonly fixedDeltaTimeSeconds = SimulateData.fixedDeltaTime / 1000;
  /** Passes over all links in a step. */
  static readonly constraintAccuracy = 3;
  /** In the order in which they are solved. */
  static readonly pointMasses: PointMass[] = [];
  static readonly constraints: { SolveConstraints(): void }[] = [];
  /** No point sinks below. */
  static groundY = 1;

  static get currentTime(): number {
    return timer.now;
  }
}
