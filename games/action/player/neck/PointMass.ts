import { type Node3, Vector3 } from '#engine';
import { Link } from './Link';
import { SimulateData } from './SimulateData';

/** Share of the way to its node that a pinned point covers in a step. */
const PULL = 0.2;
const way = new Vector3();

/** One point of a chain. Its speed is the way it came. */
export class PointMass {
  readonly lastPos: Vector3;
  readonly acc = new Vector3();
  /** Way of the last step, times the step's length. */
  readonly velocity = new Vector3();
  readonly invMass: number;
  readonly links: Link[] = [];
  pinned = false;
  /** Pinned, it is drawn to this node … */
  pinNode: Node3 | null = null;
  /** … or sits here. */
  pinPos: Vector3 | null = null;

  constructor(
    readonly currentPos: Vector3,
    readonly mass = 1,
    readonly name = '',
  ) {
    this.lastPos = currentPos.clone();
    this.invMass = mass > 0 ? 1 / mass : 0;
  }

  /** There, at rest. */
  place(at: Vector3): void {
    this.currentPos.copy(at);
    this.lastPos.copy(at);
  }

  UpdatePhysics(timeStep: number): void {
    this.ApplyForce(SimulateData.gravity);
    way.subVectors(this.currentPos, this.lastPos);
    this.velocity.copy(way).multiplyScalar(timeStep);
    this.lastPos.copy(this.currentPos);
    this.currentPos.addScaledVector(way, SimulateData.damping).addScaledVector(this.acc, timeStep * timeStep);
    if (this.pinned) {
      if (this.pinNode) this.currentPos.lerp(this.pinNode.worldPosition, PULL);
      else if (this.pinPos) this.currentPos.copy(this.pinPos);
    }
    this.acc.set(0, 0, 0);
  }

  SolveConstraints(): void {
    for (const link of this.links) link.solve();
    this.currentPos.y = Math.max(this.currentPos.y, SimulateData.groundY);
  }

  ApplyForce(force: Readonly<Vector3>): void {
    this.acc.addScaledVector(force, this.invMass);
  }

  AttachTo(p: PointMass, resetingDist: number, stiff: number): void {
    this.links.push(new Link(this, p, resetingDist, stiff));
  }
}
