import type { Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { PointMass } from './PointMass';
import { SimulateData } from './SimulateData';
import { SimulationSystem } from './SimulationSystem';

/** A chain of points. It moves while its points are registered and the system runs. */
export class BaseSimulate {
  /** Points of this simulation, in the order in which they were made. */
  readonly pointMasses: PointMass[] = [];

  CreatePointMass(pos: Vector3, mass: number, name: string): PointMass {
    const point = new PointMass(pos, mass, name);
    SimulateData.pointMasses.push(point);
    this.pointMasses.push(point);
    return point;
  }

  /** `point` gets a link to the other one, a share of their distance long. */
  ConnectNode(other: PointMass, point: PointMass, stiff = 1, scale = 1): void {
    point.AttachTo(other, point.currentPos.distanceTo(other.currentPos) * scale, stiff);
  }

  Destory(): void {
    this.unregister();
  }

  protected register(): void {
    for (const point of this.pointMasses)
      if (!SimulateData.pointMasses.includes(point)) SimulateData.pointMasses.push(point);
  }

  protected unregister(): void {
    for (const point of this.pointMasses) ZNUtils.splitNode(SimulateData.pointMasses, point);
    // Nothing is left to simulate.
    if (SimulateData.pointMasses.length === 0) SimulationSystem.inst.stop();
  }
}
