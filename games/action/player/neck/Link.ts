import { Vector3 } from '#engine';
import type { PointMass } from './PointMass';

const gap = new Vector3();

/** Keeps two points at a distance. */
export class Link {
  constructor(
    readonly p1: PointMass,
    readonly p2: PointMass,
    readonly resetingDistance: number,
    /** 0..1: how much of the error goes at once. */
    readonly stiffness: number,
  ) {}

  solve(): void {
    const { p1, p2, stiffness } = this;
    const weight = p1.invMass + p2.invMass;
    if (weight === 0) return;
    gap.subVectors(p1.currentPos, p2.currentPos);
    const length = gap.length();
    const error = (this.resetingDistance - length) / (length || 1);
    const share = (p1.invMass / weight) * stiffness;
    p1.currentPos.addScaledVector(gap, share * error);
    p2.currentPos.addScaledVector(gap, -(stiffness - share) * error);
  }
}
