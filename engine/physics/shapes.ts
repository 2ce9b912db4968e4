import { type BufferGeometry, Matrix4, Vector3 } from 'three';
import type { Node3 } from '../scene/Node3';
import type { ShapeData, Triple } from '../scene/schema';
import { ColliderDesc, ConvexPolyhedron, Cuboid, TriMesh, TriMeshFlags } from './rapier';

type Surface = Extract<ShapeData, { kind: 'hull' | 'mesh' }>;
type Form = Exclude<ShapeData, Surface | { kind: 'convex' }>;

const ONE = new Vector3(1, 1, 1);

/** Rapier's form of a shape at the node's size in the world. Nothing for a mesh without vertices. */
export function describeShape(shape: ShapeData, node: Node3, scale: Vector3): ColliderDesc | null {
  if (isSurface(shape)) return describeSurface(shape, node);
  if (shape.kind === 'convex')
    return ColliderDesc.convexHull(Float32Array.from(shape.points.flatMap((point) => scaled(point, scale))));
  const x = Math.abs(scale.x);
  const y = Math.abs(scale.y);
  const z = Math.abs(scale.z);
  return describeForm(shape, x, y, z).setTranslation(...scaled(shape.center, scale));
}

/** How far a shape gets from the middle of its body. */
export function reachOf({ shape, translation }: ColliderDesc): number {
  const aside = Math.hypot(translation.x, translation.y, translation.z);
  if (shape instanceof Cuboid) {
    const { x, y, z } = shape.halfExtents;
    return aside + Math.hypot(x, y, z);
  }
  if (shape instanceof TriMesh || shape instanceof ConvexPolyhedron) {
    const { vertices } = shape;
    let reach = 0;
    for (let i = 0; i < vertices.length; i += 3)
      reach = Math.max(reach, Math.hypot(vertices[i], vertices[i + 1], vertices[i + 2]));
    return aside + reach;
  }
  const { radius, halfHeight = 0 } = shape as unknown as { radius: number; halfHeight?: number };
  return aside + radius + halfHeight;
}

const isSurface = (shape: ShapeData): shape is Surface => shape.kind === 'hull' || shape.kind === 'mesh';

function describeForm(shape: Form, x: number, y: number, z: number): ColliderDesc {
  switch (shape.kind) {
    case 'box':
      return ColliderDesc.cuboid((shape.size[0] / 2) * x, (shape.size[1] / 2) * y, (shape.size[2] / 2) * z);
    case 'sphere':
      return ColliderDesc.ball(shape.radius * Math.max(x, y, z));
    case 'cylinder':
      return ColliderDesc.cylinder((shape.height / 2) * y, shape.radius * Math.max(x, z));
    case 'capsule': {
      const radius = shape.radius * Math.max(x, z);
      return ColliderDesc.capsule(Math.max(0, (shape.height / 2) * y - radius), radius);
    }
  }
}

const scaled = ([x, y, z]: Triple = [0, 0, 0], scale: Vector3): Triple => [
  x * scale.x,
  y * scale.y,
  z * scale.z,
];

function describeSurface(shape: Surface, node: Node3): ColliderDesc | null {
  const source = shape.mesh ? node.find(shape.mesh) : node;
  const positions: number[] = [];
  const indices: number[] = [];
  // The collider turns and moves with the node, but it has no scale of its own.
  const toBody = new Matrix4().compose(node.worldPosition, node.worldQuaternion, ONE).invert();
  for (const mesh of source?.meshes ?? []) {
    mesh.updateWorldMatrix(true, false);
    collect(mesh.geometry, new Matrix4().multiplyMatrices(toBody, mesh.matrixWorld), positions, indices);
  }
  if (indices.length === 0) return null;
  if (shape.kind === 'hull') return ColliderDesc.convexHull(Float32Array.from(positions));
  // The flag smooths over the inner edges of the surface, which would make balls hop.
  return ColliderDesc.trimesh(
    Float32Array.from(positions),
    Uint32Array.from(indices),
    TriMeshFlags.FIX_INTERNAL_EDGES,
  );
}

function collect(geometry: BufferGeometry, place: Matrix4, positions: number[], indices: number[]): void {
  const vertices = geometry.getAttribute('position');
  const first = positions.length / 3;
  const vertex = new Vector3();
  for (let i = 0; i < vertices.count; i++) {
    vertex.fromBufferAttribute(vertices, i).applyMatrix4(place);
    positions.push(vertex.x, vertex.y, vertex.z);
  }
  const count = geometry.index?.count ?? vertices.count;
  for (let i = 0; i < count; i++) indices.push(first + (geometry.index?.getX(i) ?? i));
}
