import { Vector3 } from '#engine';
import type { ISteering } from './ISteering';
import type { PoliceMove } from './PoliceMove';

/** Squared distance to the target within which it brakes. */
const SLOW_DOWN_DISTANCE_SQR = 1;

/** Pulls a pursuer towards its target at full speed, and brakes it on the last metre. */
export class SteeringForArrive implements ISteering {
  forceWight = 1;
  private readonly force = new Vector3();

  constructor(readonly ai: PoliceMove | null) {}

  get forceEnable(): boolean {
    if (!this.ai) console.error('抵达行为所属的AI为空，未设置归属（不允许）,此模块不会生效');
    return !!this.ai;
  }

  AddForce(): Vector3 {
    const { target, position, velocity, maxSpeed } = this.ai!;
    const desired = this.force.subVectors(target, position);
    if (desired.lengthSq() > SLOW_DOWN_DISTANCE_SQR) desired.setLength(maxSpeed);
    else desired.sub(velocity);
    return desired.sub(velocity);
  }
}
