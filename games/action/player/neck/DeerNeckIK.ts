import { type Node3, type Quaternion, Script, Vector3 } from '#engine';
import { BoneAdapter } from './BoneAdapter';
import { FABRIK } from './FABRIK';
import type { NeckAtWalls } from './NeckAtWalls';
import { findNeck } from './neckBones';

/** The neck reaches for a point this far from "rootcenter", and the head looks at one ten times as far. */
const REACH = 0.4;
const LOOK_FACTOR = 10;
const MIN_JOINT_ANGLE = 100;
/** Share of the rest of its way that the look covers in a tick. */
const AIM_SHARE = 0.7;
const TURN_SHARE = 0.1;
const RELAX_SHARE = 0.12;
/** Below this weight the clip has the bones to itself. */
const MIN_WEIGHT = 0.01;

/** A bone's local position and rotation. */
type Pose = readonly [Vector3, Quaternion];

/** Turns neck and head to where the deer shoots, or where it is about to run. */
export class DeerNeckIK extends Script<Node3> {
  atWalls: NeckAtWalls | null = null;
  /** Looks straight ahead while nothing else is asked: what sits in the antlers points there, too. */
  steady = false;
  /** The six bones of the neck, from the body up. */
  bones: BoneAdapter[] = [];
  headBone!: BoneAdapter;
  private targetPos: Vector3 | null = null;
  private targetPosSub: Vector3 | null = null;
  private readonly _targetPos = new Vector3();
  private readonly _targetPosSub = new Vector3();
  /** The bones of neck and head. */
  private nodes: Node3[] = [];
  private rootCenter!: Node3;
  private ik!: FABRIK;
  /** From "rootcenter" towards the last target, and the same smoothed, for the neck. */
  private readonly way = new Vector3();
  private readonly lean = new Vector3();
  /** How much of the look is laid over the clip, 0..1: neck and head return to it smoothly. */
  private neckWeight = 0;
  private headWeight = 0;
  /** The bones as they were last drawn; none while they follow the clip. */
  private shown: Pose[] | null = null;

  override onAwake(): void {
    const { owner } = this;
    const placeOf = (name: string): Vector3 => owner.find(name)!.worldPosition;
    this.nodes = findNeck(owner);
    this.rootCenter = owner.find('rootcenter')!;
    this.headBone = new BoneAdapter(owner, this.nodes.at(-1)!, placeOf('headTarget'));
    const neck = this.nodes.slice(0, -1);
    this.bones = neck.map(
      (bone, i) => new BoneAdapter(owner, bone, neck[i + 1]?.worldPosition ?? placeOf('endBone')),
    );
    const joints = this.bones.map(({ pos }) => pos);
    const lengths = joints.slice(1).map((joint, i) => joint.distanceTo(joints[i]));
    this.ik = new FABRIK(joints, lengths, MIN_JOINT_ANGLE);
  }

  override onDisable(): void {
    this.neckWeight = this.headWeight = 0;
    this.shown = null;
  }

  /** To where it will run; null = straight on. */
  turnNeckSub(tar: Vector3 | null): void {
    this.targetPosSub = tar && this._targetPosSub.copy(tar);
  }

  /** To what it shoots at, which matters more. */
  turnNeck(targetPos: Vector3): void {
    this.targetPos = this._targetPos.copy(targetPos);
  }

  stopTurnNeck(): void {
    this.targetPos = null;
  }

  /** Does something with the neck as one sees it: the rest of the tick it is as the clip has it. */
  whileTurned(act: () => void): void {
    const animated = this.pose;
    if (this.shown) this.pose = this.shown;
    act();
    this.pose = animated;
  }

  override onPreRender(): void {
    const { way, headBone } = this;
    const target = this.targetPos ?? this.targetPosSub;
    const share = this.targetPos ? AIM_SHARE : TURN_SHARE;
    const center = this.rootCenter.worldPosition;
    if (target) way.subVectors(target, center).setLength(REACH);
    else if (this.steady) way.copy(this.owner.forward).setLength(REACH);
    if (this.headWeight < MIN_WEIGHT) headBone.CopyRot();
    if (this.neckWeight < MIN_WEIGHT) {
      this.bones.at(-1)!.CopyRot();
      this.lean.copy(way);
    }
    this.neckWeight = faded(this.neckWeight, target !== null, share);
    this.headWeight = faded(this.headWeight, target !== null || this.steady, share);
    this.shown = null;
    if (this.headWeight < MIN_WEIGHT) return;

    const lookPoint = center.clone().addScaledVector(way, LOOK_FACTOR);
    const animatedHead = headBone.target.worldQuaternion;
    if (this.neckWeight >= MIN_WEIGHT)
      this.bendNeck(
        center.addScaledVector(this.lean.lerp(way, share), this.atWalls?.room ?? 1),
        lookPoint,
        share,
      );
    headBone.pos.copy(headBone.target.worldPosition);
    headBone.Fresh();
    headBone.LookAtLerp(lookPoint, share);
    headBone.target.worldQuaternion = animatedHead.slerp(headBone.target.worldQuaternion, this.headWeight);
    this.shown = this.pose;
  }

  /** Solves from the animated pose, so that the neck moves with the deer. */
  private bendNeck(goal: Vector3, lookPoint: Vector3, share: number): void {
    const { bones, ik, neckWeight } = this;
    const animated = this.pose;
    for (const bone of bones) bone.pos.copy(bone.target.worldPosition);
    ik.rootPos.copy(bones[0].pos);
    ik.Target = goal;
    const side = new Vector3(1, 0, 0).applyQuaternion(this.owner.worldQuaternion);
    for (const [i, bone] of bones.entries()) {
      bone.Fresh();
      const next = bones[i + 1]?.pos;
      // The neck is nearly upright: with the world's up it would twist whenever it leans aside or back.
      if (next) bone.LookAt(next, next.clone().sub(bone.pos).cross(side).normalize());
      else bone.LookAtLerp(lookPoint, share);
    }
    for (let i = bones.length - 1; i > 0; i--) bones[i].Update();
    this.pose = this.pose.map(([position, turn], i) => [
      animated[i][0].lerp(position, neckWeight),
      animated[i][1].slerp(turn, neckWeight),
    ]);
  }

  private get pose(): Pose[] {
    return this.nodes.map(({ position, quaternion }) => [position.clone(), quaternion.clone()]);
  }
  private set pose(pose: readonly Pose[]) {
    for (const [i, [position, turn]] of pose.entries()) {
      this.nodes[i].position.copy(position);
      this.nodes[i].quaternion.copy(turn);
    }
  }
}

/** A weight, one tick later. */
const faded = (weight: number, on: boolean, share: number): number =>
  on ? weight + (1 - weight) * share : weight * (1 - RELAX_SHARE);
