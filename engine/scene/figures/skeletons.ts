import {
  type Bone,
  Box3,
  type BufferGeometry,
  type Object3D,
  Skeleton,
  SkinnedMesh,
  Sphere,
  Vector3,
} from 'three';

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

/** Which bones move a surface, and how far it reaches beyond them. */
interface Reach {
  bones: number[];
  distance: number;
}
const reaches = new WeakMap<BufferGeometry, Reach>();
const box = new Box3();
const point = new Vector3();

/**
 * Sets the mesh's bounding sphere from the present positions of its bones. three would compute it only once, but bones can move a
 * figure anywhere, and three doesn't draw a mesh whose sphere is outside the picture.
 */
export function boundByBones(mesh: SkinnedMesh): void {
  const reach = reaches.get(mesh.geometry) ?? reachOf(mesh);
  reaches.set(mesh.geometry, reach);
  const { bones } = mesh.skeleton;
  box.makeEmpty();
  for (const i of reach.bones) box.expandByPoint(point.setFromMatrixPosition(bones[i].matrixWorld));
  mesh.boundingSphere ??= new Sphere();
  box.getBoundingSphere(mesh.boundingSphere);
  mesh.boundingSphere.radius += reach.distance * bones[reach.bones[0]].matrixWorld.getMaxScaleOnAxis();
  mesh.boundingSphere.applyMatrix4(mesh.bindMatrixInverse); // three wants it in the mesh's own space
}

function reachOf({ geometry, skeleton, bindMatrix }: SkinnedMesh): Reach {
  const vertices = geometry.getAttribute('position');
  const [indices, weights] = [geometry.getAttribute('skinIndex'), geometry.getAttribute('skinWeight')];
  const used = new Set<number>();
  let distance = 0;
  for (let i = 0; i < vertices.count; i++) {
    let main = 0;
    for (let k = 0; k < 4; k++) {
      if (weights.getComponent(i, k) > 0) used.add(indices.getComponent(i, k));
      if (weights.getComponent(i, k) > weights.getComponent(i, main)) main = k;
    }
    // As the bone sees it, it stands still.
    const bone = indices.getComponent(i, main);
    point.fromBufferAttribute(vertices, i).applyMatrix4(bindMatrix);
    distance = Math.max(distance, point.applyMatrix4(skeleton.boneInverses[bone]).length());
  }
  return { bones: [...used], distance };
}
