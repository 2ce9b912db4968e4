import { Euler, type Node3, Quaternion, timer, Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';
import { type Pose, poseOf } from './Pose';

/** Units of a glide per millisecond: a glide of 60 takes 750 ms. */
const UNITS_PER_MS = 0.08;
/** After a hiccup longer than this many units the glide goes on where it was. */
const MAX_STEP = 50;
const DEGREES = 180 / Math.PI;
const angles = new Euler(0, 0, 0, 'YXZ');

/** Carries the camera rig to the pose of a node, at once or gliding. */
export class CameraGlide {
  private cameraTargetNode: Node3 | null = null;
  private readonly originPosition = new Vector3();
  private readonly originQuaternion = new Quaternion();
  /** Rotation of the last entry: while nothing glides, the camera's own. */
  readonly targetQuaternion = new Quaternion();
  private cameraMotionTime = 0;
  private cameraTotalTime = 0;
  private isMotionCamera = false;

  /** Where the camera is now. */
  get position(): Vector3 {
    return GameGlobals.mainCameraTranslate!.worldPosition;
  }

  /** `time` in units of 12.5 ms; 0 jumps. A new entry replaces a running glide. */
  cameraEnter(node: Node3, time = 0): void {
    if (time === 0) {
      this.jump(poseOf(node));
      return;
    }
    this.cameraTargetNode = node;
    this.originPosition.copy(this.position);
    const pitch = GameGlobals.mainCameraNodeEulerX!.euler.x / DEGREES;
    const yaw = GameGlobals.mainCameraNodeEulerY!.euler.y / DEGREES;
    this.originQuaternion.setFromEuler(angles.set(pitch, yaw, 0));
    this.targetQuaternion.copy(node.worldQuaternion);
    this.cameraMotionTime = time;
    this.cameraTotalTime = 0;
    this.isMotionCamera = true;
  }

  /** A running glide goes on as if it had begun so much further on. */
  shiftOrigin(way: Vector3): void {
    this.originPosition.add(way);
  }

  /** Takes a pose at once, and stays there. */
  jump({ position, rotation }: Pose): void {
    this.cameraEnd();
    this.targetQuaternion.copy(rotation);
    this.place(position, rotation);
  }

  /** Every tick, whatever the level does. */
  cameraUpdate(): void {
    if (!this.isMotionCamera) return;
    const step = UNITS_PER_MS * timer.delta;
    this.cameraTotalTime += step > MAX_STEP ? 1 : step;
    const fraction = Math.min(this.cameraTotalTime / this.cameraMotionTime, 1);
    this.cameraLrepUpdate(fraction);
    if (fraction === 1) this.cameraEnd();
  }

  private cameraEnd(): void {
    this.isMotionCamera = false;
  }

  /** The target's position is read anew each time, so a moving target is followed; its rotation is not. */
  private cameraLrepUpdate(fraction: number): void {
    const target = this.cameraTargetNode!.worldPosition;
    this.place(
      this.originPosition.clone().lerp(target, fraction),
      this.originQuaternion.clone().slerp(this.targetQuaternion, fraction),
    );
  }

  /** The rig's root stays where the world begins. */
  private place(position: Vector3, rotation: Quaternion): void {
    GameGlobals.mainCameraTranslate!.position.copy(position);
    const { x: pitch, y: yaw } = angles.setFromQuaternion(rotation);
    GameGlobals.mainCameraNodeEulerY!.euler.set(0, yaw * DEGREES, 0);
    GameGlobals.mainCameraNodeEulerX!.euler.set(pitch * DEGREES, 0, 0);
  }
}
