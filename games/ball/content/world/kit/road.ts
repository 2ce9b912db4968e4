import { MathUtils, Vector3 } from 'three';
import { box, drum, join, lathe, type Paint, pipe, Shape, soft } from '#content/model';
import type { Edge, Ground } from '../course/pieces';
import type { Floor, Palette } from './palette';
import type { ShapeStore } from './ShapeStore';

/** Room that a kerb or rail takes from the road's width, on each side. */
export const KERB = 0.4;
const THICK = 0.95;
const ROUND = 0.26;

/**
 * A piece of toy track that begins at its origin and runs along +z, its tiles level with the ground. The same piece
 * lies wherever the same length, width and colours are wanted.
 */
export class RoadShapes {
  constructor(
    private readonly palette: Palette,
    private readonly shapes: ShapeStore,
  ) {}

  /** Bent by `degrees` to the player's right, and rising by `height` on the way if it is bent. */
  piece(length: number, ground: Ground, degrees = 0, height = 0): Shape {
    const { width, left, right, tint } = ground;
    const key = ['road', length.toFixed(2), width, left, right, tint, degrees, height].join();
    return this.shapes.once(key, () => {
      const straight = this.straight(length, ground, degrees ? 4 : 2);
      return degrees ? bent(straight, length, degrees, height) : straight;
    });
  }

  private straight(length: number, ground: Ground, split: number): Shape {
    const { roads } = this.palette;
    const { tiles, body, deep } = roads[ground.tint % roads.length];
    const { width } = ground;
    // Between the tiles it is pale, also where it rounds off towards the next piece: a bright line would cross the road.
    const isJoint = ({ x, y, z }: Vector3) =>
      y > -0.05 - ROUND && Math.min(z, length - z) <= ROUND + 0.03 && Math.abs(x) < width / 2 - ROUND / 2;
    const slab = box(width, THICK, length - 0.03, { round: ROUND, steps: 2, split: [1, 1, split] })
      .at(0, -THICK / 2 - 0.05, length / 2)
      .paint(body)
      .fade(deep, -0.25, -0.9)
      .paint((point, normal, color) => {
        if (normal.y > 0.9 || isJoint(point))
          color.lerp(color.clone().set(tiles[0]).multiplyScalar(0.7), 0.85);
      });
    return join(
      slab,
      floor(length, ground, tiles, this.palette.floor),
      this.edge(ground.left, length, width / 2 - 0.2),
      this.edge(ground.right, length, 0.2 - width / 2),
    );
  }

  private edge(edge: Edge, length: number, x: number): Shape[] {
    if (edge === 'open') return [];
    const count = Math.max(1, Math.round(length / 1.33));
    const each = length / count;
    const stones = Array.from({ length: count }, (_, i) =>
      loaf(0.38, 0.27, each - 0.03)
        .at(0, 0, (i + 0.5) * each)
        .paint(this.palette.kerb[i % 2])
        .gloss(0.35)
        .glow(this.palette.neon ?? 0),
    );
    return [...stones, ...(edge === 'rail' ? [this.rail(length)] : [])].map((shape) => shape.at(x, 0, 0));
  }

  /** A road's edge without the road; along +z. */
  barrier(edge: Edge, length: number): Shape {
    return this.shapes.once(`${edge} ${length.toFixed(2)}`, () => join(this.edge(edge, length, 0)));
  }

  /** A round hand rail on posts. */
  private rail(length: number): Shape {
    const posts = Math.max(1, Math.round(length / 2.66));
    return join(
      pipe(
        [
          [0, 0.82, 0.0],
          [0, 0.82, length / 2],
          [0, 0.82, length],
        ],
        0.13,
        { steps: 4, facets: 8 },
      )
        .paint(this.palette.rail)
        .gloss(0.45)
        .glow(this.palette.neon ?? 0),
      Array.from({ length: posts }, (_, i) =>
        drum(0.09, 0.62, { facets: 8, round: 0.02 })
          .at(0, 0.22, ((i + 0.5) * length) / posts)
          .paint(this.palette.kerb[1]),
      ),
    );
  }
}

/** Tiles with soft edges, in two near colours. */
function floor(
  length: number,
  { width, left, right }: Ground,
  colors: [Paint, Paint],
  pattern: Floor,
): Shape {
  const [tileWidth, tileLength] = pattern.tile;
  const from = -width / 2 + (right === 'open' ? 0.14 : KERB);
  const to = width / 2 - (left === 'open' ? 0.14 : KERB);
  const across = Math.max(1, Math.round((to - from) / tileWidth));
  // An even number, so that the pattern goes on from piece to piece.
  const down = Math.max(1, Math.round(length / tileLength / 2)) * 2;
  const [w, l] = [(to - from) / across, length / down];
  return join(
    Array.from({ length: across * down }, (_, i) => {
      const [column, row] = [i % across, Math.floor(i / across)];
      return tile(w - 0.025, l - 0.025)
        .at(from + (column + 0.5) * w, 0, (row + 0.5) * l)
        .paint(colors[pattern.colorAt(column, row, across)])
        .gloss(0.3);
    }),
  );
}

/** A kerb stone, round on top and at its ends, open below. */
function loaf(width: number, height: number, length: number): Shape {
  const [x, z, round] = [width / 2, length / 2, 0.13];
  const across: [number, number, number][] = [
    // place, height, and how much the surface looks aside there
    [-x, -0.15, -1],
    [-x, height - round, -1],
    [-x + round * 0.35, height - round * 0.3, -0.7],
    [-x + round, height, 0],
    [x - round, height, 0],
    [x - round * 0.35, height - round * 0.3, 0.7],
    [x, height - round, 1],
    [x, -0.15, 1],
  ];
  const along: [number, number, number][] = [
    // place, how much lower, and how much the surface looks along there
    [-z, round * 0.8, -0.9],
    [-z + round, 0, 0],
    [z - round, 0, 0],
    [z, round * 0.8, 0.9],
  ];
  const position: number[] = [];
  const normal: number[] = [];
  for (const [at, low, ahead] of along) {
    for (const [side, high, aside] of across) {
      position.push(side * (low ? 0.86 : 1), high - (high > 0 ? low : 0), at);
      normal.push(...new Vector3(aside, Math.max(0, 1 - Math.abs(aside)), ahead).normalize().toArray());
    }
  }
  const index: number[] = [];
  for (let j = 0; j < along.length - 1; j++) {
    for (let i = 0; i < across.length - 1; i++) {
      const a = j * across.length + i;
      const [b, c, d] = [a + 1, a + across.length, a + across.length + 1];
      index.push(a, c, b, b, c, d);
    }
  }
  return Shape.of({ position, normal }, index);
}

/** Seen from above only: a flat top with a slanted rim. */
function tile(width: number, length: number): Shape {
  const [x, z, rim, low] = [width / 2, length / 2, 0.05, 0.045];
  const corners = [
    [1, 1],
    [1, -1],
    [-1, -1],
    [-1, 1],
  ];
  const position: number[] = [];
  const normal: number[] = [];
  for (const [sx, sz] of corners) {
    position.push(sx * (x - rim), 0, sz * (z - rim));
    normal.push(0, 1, 0);
  }
  for (const [sx, sz] of corners) {
    position.push(sx * x, -low, sz * z);
    normal.push(...new Vector3(sx, 1.2, sz).normalize().toArray());
  }
  const index = [0, 1, 2, 0, 2, 3];
  for (let i = 0; i < 4; i++) {
    const next = (i + 1) % 4;
    index.push(i, i + 4, next, next, i + 4, next + 4);
  }
  return Shape.of({ position, normal }, index);
}

/** Bends a straight piece evenly to the player's right. */
function bent(shape: Shape, length: number, degrees: number, height: number): Shape {
  const angle = MathUtils.degToRad(degrees);
  const radius = length / angle;
  const position = shape.vertices.position.slice();
  const normal = shape.vertices.normal.slice();
  const up = new Vector3(0, 1, 0);
  const vector = new Vector3();
  for (let i = 0; i < position.length; i += 3) {
    const turn = angle * (position[i + 2] / length);
    const reach = radius + position[i];
    position[i + 1] += (height * position[i + 2]) / length;
    position[i] = reach * Math.cos(turn) - radius;
    position[i + 2] = reach * Math.sin(turn);
    vector.fromArray(normal, i).applyAxisAngle(up, -turn).toArray(normal, i);
  }
  return new Shape({ ...shape.vertices, position, normal }, shape.index);
}

/** A pillar under the road that melts into the air below. */
export function leg({ leg: [high, low], trim }: Palette): Shape {
  const shaft = lathe(
    [
      [0.55, -21],
      [0.55, -14],
      [0.55, -8],
      [0.55, -2],
      [0.55, -1],
    ],
    { sharp: true, facets: 10 },
  ).paint((point, _normal, color) => {
    color.set(high).lerp(color.clone().set(low), soft(-2, -14, point.y));
  });
  return join(
    shaft,
    lathe(
      [
        [0.6, -1.7],
        [0.8, -1.6],
        [1.05, -1.1],
        [1.0, -0.98],
      ],
      { sharp: true, facets: 12 },
    ).paint(trim),
  );
}
