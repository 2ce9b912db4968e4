import { type Node3, Quaternion, Script, Vector3 } from '#engine';
import { FABRIK } from './FABRIK';
import { findNeck } from './neckBones';

/** How near the head comes to the aim, from the neck's root. */
const REACH = 0.5;
const STRAIGHT_ENOUGH = 100;
/** What the neck takes on of the solved bend. */
const BEND = 0.45;
/** Of the rest of the way that the look covers in a tick. */
const AIMING = 0.5;
const TURNING = 0.1;
const STRAIGHTENS = 0.12;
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
  /** Where it looks now, from the neck's root; length 1. */
  private readonly look = new Vector3();
  /** 0: as the clip has it. */
  private weight = 0;
  private bones: Node3[] = [];
  private root!: Node3;

  get head(): Node3 {
    return this.bones.at(-1)!;
  }

  override onAwake(): void {
    this.bones = findNeck(this.owner);
    this.root = this.owner.find('rootcenter')!;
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

  override onPreRender(): void {
    const target = this.aims ? this.aim : this.heads ? this.heading : this.steady ? this.ahead : null;
    const speed = this.aims ? AIMING : TURNING;
    const from = this.root.worldPosition;
    if (target) {
      wanted.subVectors(target, from).normalize();
      if (this.weight < 0.01) this.look.copy(this.owner.forward);
      this.look.lerp(wanted, speed).normalize();
    }
    this.weight += ((target ? 1 : 0) - this.weight) * (target ? speed : STRAIGHTENS);
    if (this.weight < 0.01) return;
    this.bend(from);
  }

  private get ahead(): Vector3 {
    return this.owner.forward.setLength(10).add(this.root.worldPosition);
  }

  private bend(from: Vector3): void {
    const joints = this.bones.map((bone) => bone.worldPosition);
    const lengths = joints.slice(1).map((joint, i) => joint.distanceTo(joints[i]!));
    if (this.aims) new FABRIK(joints, lengths, STRAIGHT_ENOUGH).solve(from.addScaledVector(this.look, REACH));
    this.bones.forEach((bone, i) => {
      const next = this.bones[i + 1];
      if (!next) {
        now.set(0, 0, 1).applyQuaternion(bone.worldQuaternion);
        this.turn(bone, now, this.look, this.weight);
      } else if (this.aims) {
        now.subVectors(next.worldPosition, bone.worldPosition).normalize();
        wanted.subVectors(joints[i + 1]!, joints[i]!).normalize();
        this.turn(bone, now, wanted, this.weight * BEND);
      }
    });
  }

  private turn(bone: Node3, from: Vector3, to: Vector3, share: number): void {
    turn.setFromUnitVectors(from, to);
    turn.slerpQuaternions(none, turn.clone(), share);
    bone.worldQuaternion = turn.multiply(bone.worldQuaternion);
  }
}
