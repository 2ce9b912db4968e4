import { type Collider, type Hit, MathUtils, Vector3 } from '#engine';
import { LayerDefine } from '../data/LayerDefine';
import { bankAbove, stepsAside, sweepEye } from './sweepEye';

/** Past a wall beside it the eye looks over a shoulder: how far aside at most, in parts of its way, and how far off the wall (metres). */
const MAX_ASIDE = 0.35;
const OFF_WALL = 0.3;
/** Of the rest that it moves back out in a tick, and how far (metres) it gives way in one: it never jumps. */
const RETURN_SHARE = 0.12;
const MAX_STEP = 0.14;
const UP = new Vector3(0, 1, 0);

/** Metres below the edge of a bank: from inside, the land isn't drawn, and one sees the water. */
const BELOW_EDGE = 0.08;
const MIN_HEADROOM = 0.3;

const isHouse = ({ group }: Collider): boolean => group !== LayerDefine.Plane;

/**
 * Holds the eye behind the deer: as far out as the view wants and the town allows. Where a wall leaves less than it takes to
 * see the deer, the eye looks past it, or through: `ClearView` doesn't draw what is between.
 */
export class SpringArm {
  private out = Number.POSITIVE_INFINITY;
  private aside = 0;
  /** Metres below where the view wants the eye. */
  private sunk = 0;
  /** Metres of its way that land takes from it. */
  private pushed = 0;

  /** A tick: where the eye gets to, if it wants to go `way` from here and keeps this share of it in any case. */
  reach(from: Vector3, way: Vector3, share: number): Vector3 {
    const far = way.length();
    const least = far * share;
    const to = way.clone().normalize();
    const right = to.clone().cross(UP).normalize();
    const at = (along: number, aside = 0): Vector3 =>
      from.clone().addScaledVector(to, along).addScaledVector(right, aside);

    const isBank = (collider: Collider): boolean => bankAbove(from.y, collider) !== null;
    const passes = (collider: Collider): boolean => stepsAside(collider) || isBank(collider);
    const wall = sweepEye(from, at(far), passes);
    let free = wall?.distance ?? far;
    let aside = 0;
    if (wall && free < least) {
      aside = this.past(wall, at(least), right, least);
      if (aside && sweepEye(from, at(least, aside), passes)) aside = 0;
      free = least;
    }
    const out =
      free < this.out ? Math.max(free, this.out - MAX_STEP) : this.out + (free - this.out) * RETURN_SHARE;
    this.out = Math.min(far, out);
    this.aside += MathUtils.clamp(aside - this.aside, -MAX_STEP / 2, MAX_STEP / 2);
    const eye = at(this.out, this.aside);
    this.sinkBelowBank(from, eye);
    const ground = sweepEye(from, eye, (collider) => isHouse(collider) || isBank(collider));
    const length = from.distanceTo(eye);
    // Nearer than its own head: whoever swims below the stairs at a quay has them right there, and looks through.
    const push = ground && ground.distance >= MIN_HEADROOM ? length - ground.distance : 0;
    this.pushed += MathUtils.clamp(push - this.pushed, -MAX_STEP, MAX_STEP); // at a quay's edge all of it comes at once
    return eye.lerp(from, this.pushed / length);
  }

  /** A deer that swims along a quay has land behind it: the eye goes into that, not on top, where it would see the street. */
  private sinkBelowBank(from: Vector3, eye: Vector3): void {
    const bank = sweepEye(from, eye, (collider) => bankAbove(from.y, collider) === null);
    const edge = bank && bankAbove(from.y, bank.collider);
    const sunk = edge === null ? 0 : Math.max(0, eye.y - edge + BELOW_EDGE);
    this.sunk += (sunk - this.sunk) * RETURN_SHARE;
    eye.y -= this.sunk;
  }

  /** How far to the right of `eye` the wall ends; 0 = too far. */
  private past({ point, normal }: Hit, eye: Vector3, right: Vector3, far: number): number {
    const missing = OFF_WALL - eye.clone().sub(point).dot(normal);
    const aside = missing / right.dot(normal);
    return Math.abs(aside) < far * MAX_ASIDE ? aside : 0;
  }
}
