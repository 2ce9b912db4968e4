import { MathUtils, Vector3 } from '#engine';
import { IKMath } from './IKMath';

const [way, other, axis] = [new Vector3(), new Vector3(), new Vector3()];

/** Bends a chain of joints to a goal: once from its end to its root, once back. No joint folds sharper than `angle`. */
export class FABRIK {
  /** Where the root stays. The owner of a chain that moves about updates it. */
  readonly rootPos: Vector3;
  readonly goalPos = new Vector3();

  constructor(
    /** Root first. The result is written into them. */
    readonly pos: readonly Vector3[],
    readonly lengths: readonly number[],
    /** The least angle between two bones, in degrees; 180 is straight. */
    readonly angle = 90,
  ) {
    this.rootPos = pos[0].clone();
  }

  /** Setting it solves the chain once. */
  set Target(goal: Vector3) {
    this.goalPos.copy(goal);
    this.Update();
  }

  get EndPos(): Vector3 {
    return this.pos.at(-1)!;
  }

  /** Puts the end on the goal, and draws the other joints after it. */
  EndToRoot(): void {
    this.EndPos.copy(this.goalPos);
    for (let i = this.pos.length - 1; i > 0; i--) this.reach(i, i - 1, i + 1, this.lengths[i - 1]);
  }

  /** Puts the root back in its place, and draws the other joints after it. */
  RootToEnd(): void {
    this.pos[0].copy(this.rootPos);
    for (let i = 0; i < this.pos.length - 1; i++) this.reach(i, i + 1, i - 1, this.lengths[i]);
  }

  Update(): void {
    this.EndToRoot();
    this.RootToEnd();
  }

  /** Puts the neighbour `to` at its distance from joint `at`, whose other neighbour is `from`. */
  private reach(at: number, to: number, from: number, length: number): void {
    const { pos } = this;
    IKMath.CheckVec3(way.subVectors(pos[to], pos[at]));
    if (pos[from]) {
      IKMath.CheckVec3(other.subVectors(pos[from], pos[at]));
      if (IKMath.Angle2(way, other) < this.angle && axis.crossVectors(other, way).lengthSq() > 1e-12)
        way.copy(other).applyAxisAngle(axis.normalize(), MathUtils.degToRad(this.angle));
    }
    pos[to].copy(pos[at]).add(way.setLength(length));
  }
}
