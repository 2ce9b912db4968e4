import { BufferAttribute, BufferGeometry, Color, MeshBasicMaterial, Vector3 } from 'three';
import type { Node3 } from '../Node3';
import { Primitive } from './Primitive';

/** A line is a triangle whose last two corners are one, drawn by its edges: so lines are a surface like any other. */
const CORNERS = 3;
const LOOK = /* @__PURE__ */ new MeshBasicMaterial({
  wireframe: true,
  vertexColors: true,
  toneMapped: false,
});

/** Thin lines in a 3D world, each in its own colour: for looking at what can't be seen. */
export class Lines extends Primitive {
  count = 0;

  /** `room`: the most it can hold. */
  constructor(readonly room: number) {
    const list = (): BufferAttribute => new BufferAttribute(new Float32Array(room * CORNERS * 3), 3);
    super('lines', new BufferGeometry().setAttribute('position', list()).setAttribute('color', list()), LOOK);
    this.meshes[0].frustumCulled = false;
    this.meshes[0].geometry.setDrawRange(0, 0);
  }

  /** In the node's own space. */
  draw(from: Vector3, to: Vector3, color: string): void {
    if (this.count === this.room) throw new Error(`there is room for ${this.room} lines only`);
    const { geometry } = this.meshes[0];
    const { position, color: colors } = geometry.attributes as Record<string, BufferAttribute>;
    const first = this.count++ * CORNERS;
    const { r, g, b } = new Color(color);
    [from, to, to].forEach(({ x, y, z }, i) => {
      position!.setXYZ(first + i, x, y, z);
      colors!.setXYZ(first + i, r, g, b);
    });
    position!.needsUpdate = colors!.needsUpdate = true;
    geometry.setDrawRange(0, this.count * CORNERS);
  }
}

/** Corners of the triangles that a node shows, in its own space: one list for each of its materials. */
export const trianglesOf = (node: Node3): Vector3[][] =>
  node.meshes.map(({ geometry: { attributes, index } }) =>
    Array.from({ length: index?.count ?? attributes.position!.count }, (_, i) =>
      new Vector3().fromBufferAttribute(attributes.position!, index?.getX(i) ?? i),
    ),
  );
