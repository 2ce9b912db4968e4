import { type Node3, Quaternion, Vector3 } from '#engine';
import type { BoneInfo } from './BoneInfo';

const UP = new Vector3(0, 1, 0);
const turn = new Quaternion();

/**
 * Lays the neck as a hose from the chest to the head: the bones evenly along a soft arch, each turned with it, so that it
 * stays round. On the chain's own points they would bunch up and lie flat.
 */
export function drawHose(model: Node3, bones: readonly BoneInfo[], head: Vector3): void {
  const { node: first, localPostion } = bones[0];
  const root = first.parent!.toWorld(localPostion);
  const way = head.clone().sub(root);
  const length = way.length();
  if (length < 0.05) return;
  const body = model.worldQuaternion;
  // Out of the shoulders along the deer's own neck, then straight to the target.
  const bend = new Vector3(0, 1, 0.35)
    .normalize()
    .applyQuaternion(body)
    .multiplyScalar(Math.min(0.5, length * 0.35))
    .add(root);
  const at = (t: number) =>
    root
      .clone()
      .multiplyScalar((1 - t) ** 2)
      .addScaledVector(bend, 2 * t * (1 - t))
      .addScaledVector(head, t * t);
  bones.forEach(({ node: bone }, i) => {
    const t = i / (bones.length - 1);
    if (t < 1) {
      const along = at(Math.min(1, t + 0.05))
        .sub(at(Math.max(0, t - 0.05)))
        .normalize();
      const rest = new Vector3(0, 1, i < 2 ? 0.6 : 0.1).normalize().applyQuaternion(body);
      bone.worldQuaternion = turn.setFromUnitVectors(rest, along).multiply(body);
    }
    bone.worldPosition = at(t);
  });
  // The face looks where it flew.
  bones.at(-1)!.node.lookAt(head.clone().sub(way), UP);
}
