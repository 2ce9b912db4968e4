import { Euler, type Node3, Quaternion, timer, Vector3 } from '#engine';
import { GameGlobals } from '../GameGlobals';

/** Units of a glide per millisecond: a glide of 60 takes 750 ms. */
const UNITS_PER_MS = 0.08;
/** After a hiccup longer than this many units the glide goes on where it was. */
const LONGEST_STEP = 50;
const DEGREES = 180 / Math.PI;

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
    this.cameraTargetNode = node;
    this.originPosition.copy(this.position);
    const pitch = GameGlobals.mainCameraNodeEulerX!.euler.x / DEGREES;
    const yaw = GameGlobals.mainCameraNodeEulerY!.euler.y / DEGREES;
    this.originQuaternion.setFromEuler(new Euler(pitch, yaw, 0, 'YXZ'));
    this.targetQuaternion.copy(node.worldQuaternion);
    GameGlobals.cameraRoot!.position.set(0, 0, 0);
    GameGlobals.cameraRoot!.euler.set(0, 0, 0);
    this.cameraMotionTime = time;
    this.cameraTotalTime = 0;
    this.isMotionCamera = time > 0;
    if (time === 0) this.cameraLrepUpdate(1);
  }

  /** Every tick, whatever the level does. */
  cameraUpdate(): void {
    if (!this.isMotionCamera) return;
    const step = UNITS_PER_MS * timer.delta;
    this.cameraTotalTime += step > LONGEST_STEP ? 1 : step;
    const fraction = Math.min(this.cameraTotalTime / this.cameraMotionTime, 1);
    this.cameraLrepUpdate(fraction);
    if (fraction === 1) this.isMotionCamera = false;
  }

  /** The target's position is read anew each time, so a moving target is followed; its rotation is not. */
  private cameraLrepUpdate(fraction: number): void {
    const target = this.cameraTargetNode!.worldPosition;
    GameGlobals.mainCameraTranslate!.worldPosition = this.originPosition.clone().lerp(target, fraction);
    const turn = this.originQuaternion.clone().slerp(this.targetQuaternion, fraction);
    const { x: pitch, y: yaw } = new Euler().setFromQuaternion(turn, 'YXZ');
    GameGlobals.mainCameraNodeEulerY!.euler.y = yaw * DEGREES;
    GameGlobals.mainCameraNodeEulerX!.euler.x = pitch * DEGREES;
  }
}
