import type { Node3, Quaternion, Vector3 } from '#engine';

/** A request to play an effect once. Position, rotation and scale are in world space. */
export class EffectShowData {
  /** Seconds until it is removed; 0 keeps it playing until `StopEffectByIndex`. */
  continueTime = 2;
  setPos: Vector3 | null = null;
  setRot: Quaternion | null = null;
  setScale: Vector3 | null = null;
  /** The effect moves with this node. */
  parent: Node3 | null = null;

  /** `effectId`: a row of `EffectConfig`. */
  constructor(readonly effectId: number) {}
}
