/**
 * Portraits of 3D models for shops, cells and icons, drawn while the content is made: a plain triangle filler with
 * soft toy light. So a picture of a thing always shows the thing as it is in the game.
 */
import sharp from 'sharp';
import { Matrix4, Vector3 } from 'three';
import type { Part } from '../model/part';
import type { Shape } from '../model/shape';
import type { Pixels } from './picture';

export interface Pose {
  /** Degrees: nod, turn, lean. */
  turn?: [number, number, number];
  /** Half of what the picture shows, in the model's units; the middle is the model's origin. */
  reach?: number;
}

/** Samples in each direction for one pixel. */
const FINE = 2;
const KEY = new Vector3(-0.45, 0.75, 0.65).normalize();
const GLINT = new Vector3(-0.32, 0.5, 1).normalize();
const SKY = [0.62, 0.62, 0.72];
const GROUND = [0.34, 0.28, 0.42];
const SUN = [0.78, 0.74, 0.66];

/** A square PNG of the model, seen from the front (+z), with clear surroundings. */
export async function portrait(
  model: Part,
  size: number,
  { turn = [0, 0, 0], reach = 0.5 }: Pose = {},
): Promise<Buffer> {
  const film = new Film(size * FINE, reach);
  for (const { part, place } of surfaces(model, new Matrix4())) {
    const picture = part.material?.picture && (await readPicture(part.material.picture));
    film.expose(part.shape!.transform(place).turn(...turn), picture);
  }
  const raw = { width: film.width, height: film.width, channels: 4 } as const;
  return sharp(film.image, { raw }).resize(size, size).png({ compressionLevel: 1 }).toBuffer();
}

/** All that shows of a model, with its way from the model's own space. */
function surfaces(part: Part, place: Matrix4): { part: Part; place: Matrix4 }[] {
  return [
    ...(part.shape ? [{ part, place }] : []),
    ...part.children.flatMap((child) => surfaces(child, place.clone().multiply(child.matrix))),
  ];
}

async function readPicture(png: Uint8Array): Promise<Pixels> {
  const { data, info } = await sharp(png).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}

class Film {
  readonly image: Buffer;
  private readonly depth: Float32Array;
  /** By pixel: the nearest triangle of the shape being exposed, counted from 1, and the weights of its first corners. */
  private readonly nearest: Uint32Array;
  private readonly weights: Float32Array;

  constructor(
    readonly width: number,
    private readonly reach: number,
  ) {
    const pixels = width * width;
    this.image = Buffer.alloc(pixels * 4);
    this.depth = new Float32Array(pixels).fill(-Infinity);
    this.nearest = new Uint32Array(pixels);
    this.weights = new Float32Array(pixels * 2);
  }

  expose(shape: Shape, picture?: Pixels): void {
    this.nearest.fill(0);
    const places = shape.vertices.position.map(
      (value, i) => (0.5 + ((i % 3 === 1 ? -1 : 1) * value) / this.reach / 2) * this.width,
    );
    for (let triangle = 0; triangle < shape.triangles; triangle++) this.cover(shape, triangle, places);
    this.nearest.forEach((triangle, pixel) => {
      if (triangle > 0) this.paint(pixel, shape, triangle - 1, picture);
    });
  }

  /** Takes the pixels in which nothing nearer has been seen; none for a triangle seen from behind. */
  private cover({ index, vertices }: Shape, triangle: number, places: Float32Array): void {
    const [a, b, c] = [index[triangle * 3] * 3, index[triangle * 3 + 1] * 3, index[triangle * 3 + 2] * 3];
    const [ax, ay, bx, by] = [places[a], places[a + 1], places[b], places[b + 1]];
    const [cx, cy] = [places[c], places[c + 1]];
    // Counter-clockwise from the front is negative here, because y grows downwards.
    const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
    if (area >= 0) return;
    const { position } = vertices;
    const last = this.width - 1;
    const left = Math.max(0, Math.floor(Math.min(ax, bx, cx)));
    const right = Math.min(last, Math.max(ax, bx, cx));
    const top = Math.max(0, Math.floor(Math.min(ay, by, cy)));
    const bottom = Math.min(last, Math.max(ay, by, cy));
    for (let y = top; y <= bottom; y++) {
      for (let x = left; x <= right; x++) {
        const u = ((cx - bx) * (y + 0.5 - by) - (cy - by) * (x + 0.5 - bx)) / area;
        const v = ((ax - cx) * (y + 0.5 - cy) - (ay - cy) * (x + 0.5 - cx)) / area;
        if (u < 0 || v < 0 || u + v > 1) continue;
        const pixel = y * this.width + x;
        const z = position[a + 2] * u + position[b + 2] * v + position[c + 2] * (1 - u - v);
        if (z <= this.depth[pixel]) continue;
        this.depth[pixel] = z;
        this.nearest[pixel] = triangle + 1;
        this.weights[pixel * 2] = u;
        this.weights[pixel * 2 + 1] = v;
      }
    }
  }

  private paint(pixel: number, { index, vertices }: Shape, triangle: number, picture?: Pixels): void {
    const { normal, color, effect, uv } = vertices;
    const [a, b, c] = [index[triangle * 3], index[triangle * 3 + 1], index[triangle * 3 + 2]];
    const [u, v] = [this.weights[pixel * 2], this.weights[pixel * 2 + 1]];
    const blend = (values: Float32Array, step: number, part: number) =>
      values[a * step + part] * u + values[b * step + part] * v + values[c * step + part] * (1 - u - v);
    out.set(blend(normal, 3, 0), blend(normal, 3, 1), blend(normal, 3, 2)).normalize();
    const glow = blend(effect, 2, 1);
    const glint = glintOn(out, blend(effect, 2, 0)) * (1 - glow);
    const texel = picture && uv ? texelAt(picture, blend(uv, 2, 0), blend(uv, 2, 1)) : -1;
    for (let part = 0; part < 3; part++) {
      const tint = texel < 0 ? 1 : LINEAR[picture!.data[texel + part]];
      const light = lightOn(out, part) * (1 - glow) + glow;
      this.image[pixel * 4 + part] = toByte(blend(color, 3, part) * tint * light + glint);
    }
    this.image[pixel * 4 + 3] = 255;
  }
}

const out = new Vector3();

function lightOn(normal: Vector3, part: number): number {
  const up = normal.y * 0.5 + 0.5;
  const sun = Math.max(0, normal.dot(KEY) * 0.8 + 0.2);
  return GROUND[part] + (SKY[part] - GROUND[part]) * up + SUN[part] * sun;
}

/** A broad sheen on vinyl, a hard spot on glass. */
function glintOn(normal: Vector3, gloss: number): number {
  const shine = Math.max(0, normal.dot(GLINT));
  // Millions of times: powers of powers are many times as fast as `**`.
  const to4 = shine * shine * shine * shine;
  const to12 = to4 * to4 * to4;
  const to48 = to12 * to12 * to12 * to12;
  return 0.1 * to12 + (0.1 + 0.6 * gloss) * to48 * to48;
}

/** Where a picture's colour at a place (0..1) starts in its data. */
function texelAt({ width, height }: Pixels, u: number, v: number): number {
  const x = Math.min(width - 1, Math.max(0, Math.floor(u * width)));
  const y = Math.min(height - 1, Math.max(0, Math.floor(v * height)));
  return (y * width + x) * 4;
}

const LINEAR = Array.from({ length: 256 }, (_, byte) =>
  byte <= 10 ? byte / 255 / 12.92 : ((byte / 255 + 0.055) / 1.055) ** 2.4,
);

/** Of light from 0 to 1 in steps so fine that no byte is left out. */
const BYTES = Uint8Array.from({ length: 8192 }, (_, i) => {
  const linear = i / 8191;
  return Math.round(255 * (linear <= 0.0031 ? linear * 12.92 : 1.055 * linear ** (1 / 2.4) - 0.055));
});

const toByte = (linear: number): number => BYTES[Math.round(Math.min(1, linear) * 8191)];
