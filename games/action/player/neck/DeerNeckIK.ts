import { type Node3, Quaternion, Script, Vector3 } from '#engine';
import { lookAlong } from '../rides/lookAlong';
import { FABRIK } from './FABRIK';
import { findNeck } from './neckBones';

/** How far the head leans to what it aims at. */
const HEAD_LEAN = 0.16;
const MIN_JOINT_ANGLE = 100;
/** Share of the rest of its way that the look covers in a tick. */
const AIM_SHARE = 0.5;
const TURN_SHARE = 0.1;
const RELAX_SHARE = 0.12;
const turn = new Quaternion();
const none = new Quaternion();
const [now, wanted] = [new Vector3(), new Vector3()];

/** Turns neck and head to where the deer shoots, or where it is about to run. */
export class DeerNeckIK extends Script<Node3> {
  /** Looks straight ahead while nothing else is asked: what sits in the antlers points there, too. */
  steady = false;
  private readonly aim = new Vector3();
  private readonly heading = new Vector3();
  private aims = false;
  private heads = false;
  /** Where it looks now; length 1. */
  private readonly look = new Vector3();
  /** How much of the look is laid over the clip, 0..1. */
  private weight = 0;
  private bones: Node3[] = [];

  get head(): Node3 {
    return this.bones.at(-1)!;
  }

  override onAwake(): void {
    this.bones = findNeck(this.owner);
  }

  /** To where it will run; null = straight on. */
  turnNeckSub(tar: Vector3 | null): void {
    this.heads = tar !== null;
    if (tar) this.heading.copy(tar);
  }

  /** To what it shoots at, which matters more. */
  turnNeck(targetPos: Vector3): void {
    this.aims = true;
    this.aim.copy(targetPos);
  }

  stopTurnNeck(): void {
    this.aims = false;
  }

  /** Does something with the neck as one sees it: the rest of the tick it is as the clip has it. */
  whileTurned(act: () => void): void {
    const before = this.bones.map(({ quaternion }) => quaternion.clone());
    if (this.weight > 0.01) this.bend();
    act();
    this.bones.forEach(({ quaternion }, i) => {
      quaternion.copy(before[i]!);
    });
  }

  override onPreRender(): void {
    const target = this.aims ? this.aim : this.heads ? this.heading : this.steady ? this.ahead : null;
    const speed = this.aims ? AIM_SHARE : TURN_SHARE;
    if (target) {
      wanted.subVectors(target, this.head.worldPosition).normalize();
      if (this.weight < 0.01) this.look.copy(this.owner.forward);
      this.look.lerp(wanted, speed).normalize();
    }
    this.weight += ((target ? 1 : 0) - this.weight) * (target ? speed : RELAX_SHARE);
    if (this.weight > 0.01) this.bend();
  }

  private get ahead(): Vector3 {
    return this.owner.forward.setLength(10).add(this.head.worldPosition);
  }

  /** The neck leans that way, and the head looks there, upright. */
  private bend(): void {
    const { bones, head, look, weight } = this;
    if (this.aims) {
      const joints = bones.map((bone) => bone.worldPosition);
      const lengths = joints.slice(1).map((joint, i) => joint.distanceTo(joints[i]!));
      const goal = joints.at(-1)!.clone().addScaledVector(look, HEAD_LEAN);
      new FABRIK(joints, lengths, MIN_JOINT_ANGLE).solve(goal);
      for (const [i, next] of bones.slice(1).entries()) {
        now.subVectors(next.worldPosition, bones[i]!.worldPosition).normalize();
        wanted.subVectors(joints[i + 1]!, joints[i]!).normalize();
        this.turn(bones[i]!, now, wanted, weight);
      }
    }
    head.worldQuaternion = head.worldQuaternion.slerp(lookAlong(look), weight);
  }

  private turn(bone: Node3, from: Vector3, to: Vector3, share: number): void {
    turn.setFromUnitVectors(from, to);
    turn.slerpQuaternions(none, turn.clone(), share);
    bone.worldQuaternion = turn.multiply(bone.worldQuaternion);
  }
}
