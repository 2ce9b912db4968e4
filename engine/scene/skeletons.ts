import { type Bone, type Object3D, Skeleton, SkinnedMesh } from 'three';

/** After cloning, skinned meshes still hang on the old bones. Layers of one figure go on sharing one skeleton. */
export function rebindSkeletons(twins: ReadonlyMap<Object3D, Object3D>): void {
  const skeletons = new Map<Skeleton, Skeleton>();
  for (const twin of twins.values()) {
    for (const mesh of [twin, ...twin.children]) {
      if (!(mesh instanceof SkinnedMesh)) continue;
      const old = mesh.skeleton;
      let skeleton = skeletons.get(old);
      if (!skeleton) {
        const bones = old.bones.map((bone) => (twins.get(bone) ?? bone) as Bone);
        skeleton = new Skeleton(bones, old.boneInverses);
        skeletons.set(old, skeleton);
      }
      mesh.bind(skeleton, mesh.bindMatrix);
    }
  }
}
