import type { Node3 } from '#engine';

const HEAD = 'Bip001 Head';
/** From the body to the head. */
export const NECK_BONES = [1, 2, 3, 4, 5, 6].map((i) => `Bip001 Neck${i}`).concat(HEAD);

export function findNeck(model: Node3): Node3[] {
  return NECK_BONES.map((name) => {
    const bone = model.find(name);
    if (!bone) throw new Error(`${model.name} has no bone "${name}"`);
    return bone;
  });
}
