import type { Node3, Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { PointMass } from './PointMass';
import { SimulateData } from './SimulateData';
import { SimulationSystem } from './SimulationSystem';

/** A chain of points. It moves while its points are registered and the system runs. */
export class BaseSimulate {
  /** Points of this simulation, in the order in which they were made. */
  readonly pointMasses: PointMass[] = [];
  /** The same by name; a later point replaces an earlier one of its name. */
  readonly pointMassesMap = new Map<string, PointMass>();

  CreatePointMass(pos: Vector3, mass: number, name = ''): PointMass {
    const point = new PointMass(pos, mass, name);
    SimulateData.pointMasses.push(point);
    this.pointMasses.push(point);
    if (name) this.pointMassesMap.set(name, point);
    return point;
  }

  GetPoint(index: number): PointMass | undefined {
    return this.pointMasses[index];
  }

  GetPointByName(name: string): PointMass | undefined {
    return this.pointMassesMap.get(name);
  }

  /** Gives the first point a link to the second. Does nothing when either is missing. */
  Connect(p1: number, p2: number, resetDist: number, stiff: number): void {
    const other = this.GetPoint(p2);
    if (other) this.GetPoint(p1)?.AttachTo(other, resetDist, stiff);
  }

  /** The same for two named points. */
  ConnectByName(name1: string, name2: string, resetDist: number, stiff: number): void {
    const other = this.GetPointByName(name2);
    if (other) this.GetPointByName(name1)?.AttachTo(other, resetDist, stiff);
  }

  /** `point` gets a link to the other one, a share of their distance long. */
  ConnectNode(other: PointMass, point: PointMass, stiff = 1, scale = 1): void {
    point.AttachTo(other, point.currentPos.distanceTo(other.currentPos) * scale, stiff);
  }

  Destory(): void {
    this.unregister();
  }

  /** Pins a point to a vector, which is kept: changing it moves the point. Null frees the point. */
  SetPinByIndex(index: number, pos: Vector3 | null): void {
    const point = this.GetPoint(index);
    if (!point) return;
    point.pinned = pos !== null;
    point.pinPos = pos;
  }

  /** The same for every point of that name. */
  SetPinByName(name: string, pos: Vector3 | null): void {
    for (const [i, point] of this.pointMasses.entries()) if (point.name === name) this.SetPinByIndex(i, pos);
  }

  /** Pins a point where it is, or frees it. */
  SetLockByIndex(index: number, lock = true): void {
    const point = this.GetPoint(index);
    if (point) this.SetPinByIndex(index, lock ? point.currentPos.clone() : null);
  }

  /** The same for every point of that name. */
  SetLockByName(name: string, lock = true): void {
    for (const [i, point] of this.pointMasses.entries())
      if (point.name === name) this.SetLockByIndex(i, lock);
  }

  /** The node itself, or the first one of that name below it, depth first. */
  GetChildNode(node: Node3, name: string): Node3 | null {
    if (node.name === name) return node;
    for (const child of node.children) {
      const found = this.GetChildNode(child, name);
      if (found) return found;
    }
    return null;
  }

  /** The distance between two nodes below `rootNode`; 0 when either is missing. */
  GetDistance(rootNode: Node3, node1Name: string, node2Name: string): number {
    const [first, second] = [node1Name, node2Name].map((name) => this.GetChildNode(rootNode, name));
    return first && second ? first.worldPosition.distanceTo(second.worldPosition) : 0;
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
