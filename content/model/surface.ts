import {
  BufferAttribute,
  type BufferGeometry,
  DoubleSide,
  BufferGeometry as Geometry,
  Ray,
  Vector3,
} from 'three';
import { MeshBVH } from 'three-mesh-bvh';
import { join, type Shape } from './shape';

export interface Touch {
  point: Vector3;
  /** Outward, as smooth as the shape is. */
  normal: Vector3;
  distance: number;
  /** The ray came from inside. */
  inside: boolean;
}

/** Shapes as something that rays can hit. */
export class Surface {
  private readonly tree: MeshBVH;
  private readonly normals: Float32Array;
  private readonly ray = new Ray();
  private readonly corner = new Vector3();

  constructor(...shapes: Shape[]) {
    const all = join(shapes);
    this.normals = all.vertices.normal;
    const geometry: BufferGeometry = new Geometry();
    geometry.setAttribute('position', new BufferAttribute(all.vertices.position, 3));
    geometry.setIndex(new BufferAttribute(all.index.slice(), 1));
    this.tree = new MeshBVH(geometry);
  }

  /** The first thing a ray meets on its way, or null. `direction` has length 1. */
  hit(origin: Vector3, direction: Vector3, reach = Infinity): Touch | null {
    this.ray.set(origin, direction);
    const hit = this.tree.raycastFirst(this.ray, DoubleSide, 0, reach);
    if (!hit?.face) return null;
    const inside = hit.face.normal.dot(direction) > 0;
    const normal = new Vector3();
    for (const corner of [hit.face.a, hit.face.b, hit.face.c]) {
      normal.add(this.corner.fromArray(this.normals, corner * 3));
    }
    return { point: hit.point, normal: normal.normalize(), distance: hit.distance, inside };
  }
}
