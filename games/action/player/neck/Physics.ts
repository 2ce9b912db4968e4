import { SimulateData } from './SimulateData';

/** After a long pause it doesn't catch up. */
const MAX_STEPS = 5;

/** Steps of one length, whatever the tick's. */
export class Physics {
  leftOverDeltaTime = 0;
  preTime: number | null = null;

  Update(): void {
    const now = SimulateData.currentTime;
    const passed = this.preTime === null ? null : now - this.preTime;
    this.preTime = now;
    if (passed === null) return;
    const { fixedDeltaTime } = SimulateData;
    const steps = Math.min(MAX_STEPS, Math.ceil((passed + this.leftOverDeltaTime) / fixedDeltaTime));
    this.leftOverDeltaTime = passed - steps * fixedDeltaTime;
    for (let i = 0; i < steps; i++) this.step();
  }

  private step(): void {
    const { constraintAccuracy, pointMasses, constraints, fixedDeltaTimeSeconds } = SimulateData;
    for (let pass = 0; pass < constraintAccuracy; pass++) {
      for (const point of pointMasses) point.SolveConstraints();
      for (const constraint of constraints) constraint.SolveConstraints();
    }
    for (const point of pointMasses) point.UpdatePhysics(fixedDeltaTimeSeconds);
  }
}
