import { type BufferGeometry, Color, Euler, MathUtils, Matrix3, Matrix4, Quaternion, Vector3 } from 'three';
import type { Triple } from '#engine/scene/schema';
import type { Paint } from './color';

/** What a vertex carries, and how many numbers that is. */
export const WIDTH = {
  position: 3,
  normal: 3,
  /** Linear red, green, blue. */
  color: 3,
  /** Gloss (vinyl → wet glass) and glow (lit → shining by itself), 0..1. */
  effect: 2,
  uv: 2,
  joints: 4,
  weights: 4,
} as const;
/** Plain memory, so that any writer takes it. */
export type Numbers = Float32Array<ArrayBuffer>;
type Always = 'position' | 'normal' | 'color' | 'effect';
export type Vertices = Record<Always, Numbers> &
  Partial<Record<Exclude<keyof typeof WIDTH, Always>, Numbers>>;

export interface Bounds {
  min: Triple;
  max: Triple;
  size: Triple;
  center: Triple;
}

/** What is known of a surface's vertices, as plain numbers. */
type Surveyed = Record<'position' | 'normal', ArrayLike<number>> &
  Partial<Record<'color' | 'uv', ArrayLike<number>>>;

/** Looks at a vertex and changes its colour in place. */
export type Brush = (point: Vector3, normal: Vector3, color: Color) => void;

export const degrees = ([x, y, z]: Triple): Quaternion =>
  new Quaternion().setFromEuler(
    new Euler(MathUtils.degToRad(x), MathUtils.degToRad(y), MathUtils.degToRad(z), 'YXZ'),
  );

/**
 * A coloured piece of surface. Nothing changes a shape: every method hands back a new one, so a shape can be kept
 * and used again.
 */
export class Shape {
  constructor(
    readonly vertices: Vertices,
    /** Three vertices for each triangle, counter-clockwise seen from outside. */
    readonly index: Uint32Array<ArrayBuffer>,
  ) {}

  /** Matt, and white where no colour is given. Without an index every three vertices are a triangle. */
  static of({ position, normal, color, uv }: Surveyed, index?: ArrayLike<number>): Shape {
    const count = position.length / 3;
    return new Shape(
      {
        position: Float32Array.from(position),
        normal: Float32Array.from(normal),
        color: color ? Float32Array.from(color) : new Float32Array(count * 3).fill(1),
        effect: new Float32Array(count * 2),
        ...(uv && { uv: Float32Array.from(uv) }),
      },
      index ? Uint32Array.from(index) : Uint32Array.from({ length: count }, (_, i) => i),
    );
  }

  /** White, matt, from the geometry of a package. */
  static from({ attributes: { position, normal, uv }, index }: BufferGeometry): Shape {
    // three counts a picture's height from below, glTF from above.
    const picture = uv && Float32Array.from(uv.array, (value, i) => (i % 2 ? 1 - value : value));
    return Shape.of({ position: position.array, normal: normal.array, uv: picture }, index?.array);
  }

  get count(): number {
    return this.vertices.position.length / 3;
  }

  get triangles(): number {
    return this.index.length / 3;
  }

  // ---- Place: everything happens around the shape's own origin, in the order in which it is written.

  at(x: number, y: number, z: number): Shape {
    return this.transform(new Matrix4().makeTranslation(x, y, z));
  }

  /** Degrees: nod (x), turn (y), lean (z); the turn comes last. */
  turn(x: number, y: number, z: number): Shape {
    return this.transform(new Matrix4().makeRotationFromQuaternion(degrees([x, y, z])));
  }

  scale(x: number, y = x, z = x): Shape {
    return this.transform(new Matrix4().makeScale(x, y, z));
  }

  /** The mirror image, left for right. */
  mirror(): Shape {
    return this.scale(-1, 1, 1);
  }

  transform(matrix: Matrix4): Shape {
    const position = this.vertices.position.slice();
    const normal = this.vertices.normal.slice();
    const turn = new Matrix3().getNormalMatrix(matrix);
    const vector = new Vector3();
    for (let i = 0; i < position.length; i += 3) {
      vector.fromArray(position, i).applyMatrix4(matrix).toArray(position, i);
      vector.fromArray(normal, i).applyMatrix3(turn).normalize().toArray(normal, i);
    }
    const index = this.index.slice();
    if (matrix.determinant() < 0) {
      for (let i = 0; i < index.length; i += 3) [index[i], index[i + 2]] = [index[i + 2], index[i]];
    }
    return new Shape({ ...this.vertices, position, normal }, index);
  }

  /** Bends or bulges it: `move` changes each point in place. Needs vertices where it should bend. */
  warp(move: (point: Vector3) => void): Shape {
    const position = this.vertices.position.slice();
    const normal = this.vertices.normal.slice();
    const [at, out, along, across] = Array.from({ length: 4 }, () => new Vector3());
    const step = 1e-4;
    for (let i = 0; i < position.length; i += 3) {
      at.fromArray(position, i);
      out.fromArray(normal, i);
      // Two short walks over the surface, at right angles: bent, they still span it.
      along
        .set(Math.abs(out.x) > 0.8 ? 0 : 1, Math.abs(out.x) > 0.8 ? 1 : 0, 0)
        .cross(out)
        .normalize();
      across.crossVectors(out, along).multiplyScalar(step).add(at);
      along.multiplyScalar(step).add(at);
      for (const point of [at, along, across]) move(point);
      at.toArray(position, i);
      along.sub(at).cross(across.sub(at)).normalize().toArray(normal, i);
    }
    return new Shape({ ...this.vertices, position, normal }, this.index);
  }

  // ---- Colour

  paint(color: Paint | Brush): Shape {
    if (typeof color === 'string') {
      const flat = new Color(color);
      return this.paint((_point, _normal, now) => now.copy(flat));
    }
    const painted = this.vertices.color.slice();
    const [point, normal, now] = [new Vector3(), new Vector3(), new Color()];
    for (let i = 0; i < painted.length; i += 3) {
      color(
        point.fromArray(this.vertices.position, i),
        normal.fromArray(this.vertices.normal, i),
        now.fromArray(painted, i),
      );
      now.toArray(painted, i);
    }
    return new Shape({ ...this.vertices, color: painted }, this.index);
  }

  /** Runs over into another colour between two heights; unless told otherwise from the top to the bottom. */
  fade(color: Paint, from = this.bounds().max[1], to = this.bounds().min[1]): Shape {
    const end = new Color(color);
    return this.paint((point, _normal, now) => now.lerp(end, soft(from, to, point.y)));
  }

  /** 0 = soft vinyl, 1 = wet glass: eyes, coins, nails. */
  gloss(amount: number): Shape {
    return this.withEffect(0, amount);
  }

  /** 1 = shines in its own colour, whatever the light: sparkles, lamps. */
  glow(amount = 1): Shape {
    return this.withEffect(1, amount);
  }

  private withEffect(place: 0 | 1, amount: number): Shape {
    const effect = this.vertices.effect.map((now, i) => (i % 2 === place ? amount : now));
    return new Shape({ ...this.vertices, effect }, this.index);
  }

  // ---- Measure

  bounds(): Bounds {
    const min: Triple = [Infinity, Infinity, Infinity];
    const max: Triple = [-Infinity, -Infinity, -Infinity];
    this.vertices.position.forEach((value, i) => {
      const axis = i % 3;
      if (value < min[axis]) min[axis] = value;
      if (value > max[axis]) max[axis] = value;
    });
    return {
      min,
      max,
      size: [max[0] - min[0], max[1] - min[1], max[2] - min[2]],
      center: [(max[0] + min[0]) / 2, (max[1] + min[1]) / 2, (max[2] + min[2]) / 2],
    };
  }
}

/** 0 before `from`, 1 beyond `to`, gently in between; `from` may be the greater one. */
export function soft(from: number, to: number, value: number): number {
  const way = MathUtils.clamp((value - from) / (to - from || 1e-9), 0, 1);
  return way * way * (3 - 2 * way);
}

/** Many pieces as one. */
export function join(...pieces: (Shape | Shape[])[]): Shape {
  const shapes = pieces.flat();
  const keys = (Object.keys(WIDTH) as (keyof Vertices)[]).filter((key) =>
    shapes.some((shape) => shape.vertices[key]),
  );
  const count = shapes.reduce((sum, shape) => sum + shape.count, 0);
  const vertices = Object.fromEntries(
    keys.map((key) => [key, new Float32Array(count * WIDTH[key])]),
  ) as unknown as Vertices;
  const index = new Uint32Array(shapes.reduce((sum, shape) => sum + shape.index.length, 0));
  let vertex = 0;
  let corner = 0;
  for (const shape of shapes) {
    for (const key of keys) {
      const values = shape.vertices[key];
      if (values) vertices[key]!.set(values, vertex * WIDTH[key]);
    }
    for (const i of shape.index) index[corner++] = i + vertex;
    vertex += shape.count;
  }
  return new Shape(vertices, index);
}
