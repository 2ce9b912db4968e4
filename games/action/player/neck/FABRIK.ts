import { MathUtils, Vector3 } from '#engine';

const UP = new Vector3(0, 1, 0);
const [back, ahead, axis] = [new Vector3(), new Vector3(), new Vector3()];

/** Bends a chain of joints to a goal: once from its end to its root, once back. No joint folds sharper than `angle`. */
export class FABRIK {
  constructor(
    /** Root first. The result is written into them. */
    readonly pos: readonly Vector3[],
    readonly lengths: readonly number[],
    /** The least angle between two bones, in degrees; 180 is straight. */
    readonly angle = 90,
  ) {}

  solve(goal: Vector3): void {
    const { pos, lengths } = this;
    const root = pos[0]!.clone();
    const end = pos.length - 1;
    pos[end]!.copy(goal);
    for (let i = end; i > 0; i--) this.reach(i, i - 1, i + 1, lengths[i - 1]!);
    pos[0]!.copy(root);
    for (let i = 0; i < end; i++) this.reach(i, i + 1, i - 1, lengths[i]!);
  }

  /** Puts the neighbour `to` at its distance from joint `at`, whose other neighbour is `from`. */
  private reach(at: number, to: number, from: number, length: number): void {
    const { pos } = this;
    const way = direction(ahead, pos[at]!, pos[to]!);
    if (pos[from]) {
      const other = direction(back, pos[at]!, pos[from]!);
      if (MathUtils.radToDeg(way.angleTo(other)) < this.angle) {
        axis.crossVectors(other, way);
        if (axis.lengthSq() > 1e-12)
          way.copy(other).applyAxisAngle(axis.normalize(), MathUtils.degToRad(this.angle));
      }
    }
    pos[to]!.copy(pos[at]!).addScaledVector(way, length);
  }
}

/** From one point to another, with length 1; up when both are the same. */
const direction = (out: Vector3, from: Vector3, to: Vector3): Vector3 =>
  out.subVectors(to, from).lengthSq() > 0 ? out.normalize() : out.copy(UP);
