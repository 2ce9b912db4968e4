import { Color, Vector3 } from 'three';
import { ball, type Material, type Paint, type Shape, soft } from '#content/model';
import { packPng } from '#content/picture/picture';

/** Colours a place on the ball: a direction of length 1 from its middle, +z being the face. */
export type Painter = (place: Vector3, color: Color) => void;

/** Radius of the ball that rolls. */
export const RADIUS = 0.5;
const [WIDTH, HEIGHT] = [512, 256];

/** One surface for all skins; the picture makes the difference. */
export const BALL: Shape = ball(RADIUS, 32).gloss(0.8);

/** A picture that wraps around the ball, finer than vertices could show. */
export async function paintedBall(name: string, painter: Painter): Promise<Material> {
  const data = Buffer.alloc(WIDTH * HEIGHT * 4, 255);
  const place = new Vector3();
  const color = new Color();
  for (let row = 0; row < HEIGHT; row++) {
    const down = ((row + 0.5) / HEIGHT) * Math.PI;
    for (let column = 0; column < WIDTH; column++) {
      const around = ((column + 0.5) / WIDTH) * 2 * Math.PI;
      place.set(-Math.cos(around) * Math.sin(down), Math.cos(down), Math.sin(around) * Math.sin(down));
      painter(place, color);
      const { r, g, b } = color.clone().convertLinearToSRGB();
      data.set([r * 255, g * 255, b * 255].map(Math.round), (row * WIDTH + column) * 4);
    }
  }
  return { name, picture: await packPng({ width: WIDTH, height: HEIGHT, data }) };
}

/** Lays paint over the colour where `amount` is positive; `edge` is how softly it ends. */
export function cover(color: Color, paint: Paint, amount: number, edge = 0.01): void {
  if (amount > -edge) color.lerp(new Color(paint), soft(-edge, edge, amount));
}

/** How far a place lies inside an oval spot on the front (or the back) of the ball. */
export function spot(
  place: Vector3,
  [x, y]: [number, number],
  [w, h]: [number, number],
  back = false,
): number {
  return place.z < 0 === back ? 1 - Math.hypot((place.x - x) / w, (place.y - y) / h) : -1;
}
