import createManifold from 'manifold-3d';
import { type Numbers, Shape, type Vertices, WIDTH } from './shape';

const solids = await createManifold();
solids.setup();

/** What comes along to the new edges; the others belong to pictures and bones, which are put on later. */
const CARRIED = ['position', 'normal', 'color', 'effect'] as const;
const STRIDE = CARRIED.reduce((sum, name) => sum + WIDTH[name], 0);

/**
 * Takes a tool's body out of a shape: windows, holes, notches. The cut shows the tool's colours. Both must be closed,
 * as boxes, drums and clay are.
 */
export function carve(shape: Shape, tool: Shape): Shape {
  const body = solid(shape);
  // What is left to be seen of the tool is its inside.
  const normal = tool.vertices.normal.map((value) => -value);
  const cutter = solid(new Shape({ ...tool.vertices, normal }, tool.index));
  const rest = body.subtract(cutter);
  const { vertProperties, triVerts } = rest.getMesh();
  const carved = new Shape(unpack(vertProperties), Uint32Array.from(triVerts));
  for (const one of [body, cutter, rest]) one.delete();
  return carved;
}

function solid({ vertices, index }: Shape) {
  const count = vertices.position.length / 3;
  const vertProperties = new Float32Array(count * STRIDE);
  for (let i = 0; i < count; i++) {
    let at = i * STRIDE;
    for (const name of CARRIED) {
      const width = WIDTH[name];
      vertProperties.set(vertices[name].subarray(i * width, (i + 1) * width), at);
      at += width;
    }
  }
  const mesh = new solids.Mesh({ numProp: STRIDE, vertProperties, triVerts: index });
  // Edges have a vertex for each side; together they close the body.
  mesh.merge();
  return new solids.Manifold(mesh);
}

function unpack(packed: Float32Array): Vertices {
  const count = packed.length / STRIDE;
  let from = 0;
  const read = (width: number): Numbers => {
    const numbers = new Float32Array(count * width);
    for (let i = 0; i < count; i++) {
      numbers.set(packed.subarray(i * STRIDE + from, i * STRIDE + from + width), i * width);
    }
    from += width;
    return numbers;
  };
  const [position, normal, color, effect] = CARRIED.map((name) => read(WIDTH[name])) as [
    Numbers,
    Numbers,
    Numbers,
    Numbers,
  ];
  return { position, normal, color, effect };
}
