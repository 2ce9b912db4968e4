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
const FINE = 3;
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
  return sharp(film.image, { raw }).resize(size, size).png().toBuffer();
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
  private readonly normal = new Vector3();

  constructor(
    readonly width: number,
    private readonly reach: number,
  ) {
    this.image = Buffer.alloc(width * width * 4);
    this.depth = new Float32Array(width * width).fill(-Infinity);
  }

  expose({ vertices, index }: Shape, picture?: Pixels): void {
    const { position, normal, color, effect, uv } = vertices;
    const across = (i: number) => (position[i * 3] / this.reach / 2 + 0.5) * this.width;
    const down = (i: number) => (0.5 - position[i * 3 + 1] / this.reach / 2) * this.width;
    for (let corner = 0; corner < index.length; corner += 3) {
      const [a, b, c] = index.subarray(corner, corner + 3);
      const triangle = [across(a), down(a), across(b), down(b), across(c), down(c)];
      this.fill(triangle, (pixel, u, v, w) => {
        const blend = (values: Float32Array, step: number, part: number) =>
          values[a * step + part] * u + values[b * step + part] * v + values[c * step + part] * w;
        const z = blend(position, 3, 2);
        if (z <= this.depth[pixel]) return;
        this.depth[pixel] = z;
        this.normal.set(blend(normal, 3, 0), blend(normal, 3, 1), blend(normal, 3, 2)).normalize();
        const { light, glint } = lit(this.normal, blend(effect, 2, 0), blend(effect, 2, 1));
        const texel = picture && uv ? texelAt(picture, blend(uv, 2, 0), blend(uv, 2, 1)) : -1;
        for (let part = 0; part < 3; part++) {
          const tint = texel < 0 ? 1 : LINEAR[picture!.data[texel + part]];
          this.image[pixel * 4 + part] = toByte(blend(color, 3, part) * tint * light[part] + glint);
        }
        this.image[pixel * 4 + 3] = 255;
      });
    }
  }

  /** Calls `paint` for each pixel in the triangle, with the weights of its corners; not for those seen from behind. */
  private fill(
    [ax, ay, bx, by, cx, cy]: number[],
    paint: (pixel: number, u: number, v: number, w: number) => void,
  ): void {
    // Counter-clockwise from the front is negative here, because y grows downwards.
    const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
    if (area >= 0) return;
    const last = this.width - 1;
    const [left, right] = [
      Math.max(0, Math.floor(Math.min(ax, bx, cx))),
      Math.min(last, Math.max(ax, bx, cx)),
    ];
    const [top, bottom] = [
      Math.max(0, Math.floor(Math.min(ay, by, cy))),
      Math.min(last, Math.max(ay, by, cy)),
    ];
    for (let y = top; y <= bottom; y++) {
      for (let x = left; x <= right; x++) {
        const u = ((cx - bx) * (y + 0.5 - by) - (cy - by) * (x + 0.5 - bx)) / area;
        const v = ((ax - cx) * (y + 0.5 - cy) - (ay - cy) * (x + 0.5 - cx)) / area;
        if (u >= 0 && v >= 0 && u + v <= 1) paint(y * this.width + x, u, v, 1 - u - v);
      }
    }
  }
}

function lit(normal: Vector3, gloss: number, glow: number): { light: number[]; glint: number } {
  const up = normal.y * 0.5 + 0.5;
  const sun = Math.max(0, normal.dot(KEY) * 0.8 + 0.2);
  const light = SKY.map((sky, i) => (GROUND[i] + (sky - GROUND[i]) * up + SUN[i] * sun) * (1 - glow) + glow);
  const shine = Math.max(0, normal.dot(GLINT));
  // A broad sheen on vinyl, a hard spot on glass.
  return { light, glint: (0.1 * shine ** 12 + (0.1 + 0.6 * gloss) * shine ** 90) * (1 - glow) };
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

const toByte = (linear: number): number =>
  Math.round(255 * Math.min(1, linear <= 0.0031 ? linear * 12.92 : 1.055 * linear ** (1 / 2.4) - 0.055));
