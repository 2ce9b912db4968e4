import type { Node3, Quaternion, Vector3 } from '#engine';

/** Where something stands in the world and which way it is turned. */
export interface Pose {
  position: Vector3;
  rotation: Quaternion;
}

export function poseOf(node: Node3): Pose {
  return { position: node.worldPosition, rotation: node.worldQuaternion };
}

/** As its parent sees it. */
export function localPoseOf({ position, quaternion }: Node3): Pose {
  return { position: position.clone(), rotation: quaternion.clone() };
}

/** What is seen from a frame, in the world. */
export function toWorld(frame: Pose, { position, rotation }: Pose): Pose {
  return {
    position: position.clone().applyQuaternion(frame.rotation).add(frame.position),
    rotation: frame.rotation.clone().multiply(rotation),
  };
}

export function setPose(node: Node3, { position, rotation }: Pose): void {
  node.worldPosition = position;
  node.worldQuaternion = rotation;
}

export function blend(from: Pose, to: Pose, fraction: number): Pose {
  return {
    position: from.position.clone().lerp(to.position, fraction),
    rotation: from.rotation.clone().slerp(to.rotation, fraction),
  };
}
