import { Color, Matrix4, Vector3 } from 'three';
import type { Triple } from '#engine/scene/schema';
import type { Paint } from '../color';
import { degrees } from '../shape';

/** A piece of clay before it is pressed into the others. */
export interface Lump {
  /** How far a point lies outside the surface; negative inside. */
  distance(x: number, y: number, z: number): number;
  min: Triple;
  max: Triple;
  color: Color;
  /** Metres over which it flows into the clay before it. */
  melt: number;
  /** Metres over which the colours run into each other. */
  blur: number;
  /** Takes clay away. */
  cut?: boolean;
  /** For figures: the bone it moves with; with `to`, the skin hands over from one bone to the other along the limb. */
  bone?: string;
  to?: string;
  /** For limbs: where a point lies between its start (0) and its end (1). */
  along(x: number, y: number, z: number): number;
}

interface Press {
  melt?: number;
  blur?: number;
  bone?: string;
  to?: string;
}

/** What `Math.hypot` says, many times as fast: figures ask for it a hundred million times. */
const long = (x: number, y: number, z: number): number => Math.sqrt(x * x + y * y + z * z);

/** How far a point is from the box around a lump; 0 inside. */
export const toBox = ({ min, max }: Pick<Lump, 'min' | 'max'>, x: number, y: number, z: number): number =>
  long(
    Math.max(min[0] - x, 0, x - max[0]),
    Math.max(min[1] - y, 0, y - max[1]),
    Math.max(min[2] - z, 0, z - max[2]),
  );

const pressed = (color: Paint, { melt = 0.1, blur = 0.04, bone, to }: Press) => ({
  color: new Color(color),
  melt,
  blur,
  bone,
  to,
});

/** An egg: three half sizes, turned if need be. */
export function egg(
  center: Triple,
  half: Triple,
  color: Paint,
  { turn = [0, 0, 0], ...press }: Press & { turn?: Triple } = {},
): Lump {
  const [a, b, c] = half;
  const inside = intoOwnSpace(center, turn);
  const reach = Math.max(a, b, c);
  return {
    ...pressed(color, press),
    min: center.map((value) => value - reach) as Triple,
    max: center.map((value) => value + reach) as Triple,
    along: () => 0,
    distance(x, y, z) {
      const p = inside(x, y, z);
      const near = long(p.x / a, p.y / b, p.z / c);
      const slope = long(p.x / (a * a), p.y / (b * b), p.z / (c * c));
      return slope < 1e-6 ? -Math.min(a, b, c) : (near * (near - 1)) / slope;
    },
  };
}

/** Two balls and the hull between them: arms, necks, ears, horns. */
export function limb(
  from: Triple,
  to: Triple,
  startRadius: number,
  endRadius: number,
  color: Paint,
  press: Press = {},
): Lump {
  const axis = to.map((value, i) => value - from[i]);
  const length = Math.hypot(...axis) || 1e-9;
  const lean = Math.max(-1, Math.min(1, (startRadius - endRadius) / length));
  const rise = Math.sqrt(1 - lean * lean);
  const reach = Math.max(startRadius, endRadius);
  const up = (x: number, y: number, z: number) =>
    ((x - from[0]) * axis[0] + (y - from[1]) * axis[1] + (z - from[2]) * axis[2]) / length;
  return {
    ...pressed(color, press),
    min: from.map((value, i) => Math.min(value, to[i]) - reach) as Triple,
    max: from.map((value, i) => Math.max(value, to[i]) + reach) as Triple,
    along: (x, y, z) => Math.max(0, Math.min(1, up(x, y, z) / length)),
    // Seen in the plane through the axis and the point, the hull's side is the common tangent of two circles.
    distance(x, y, z) {
      const high = up(x, y, z);
      const far = (x - from[0]) ** 2 + (y - from[1]) ** 2 + (z - from[2]) ** 2;
      const out = Math.sqrt(Math.max(0, far - high * high));
      const side = high * rise - out * lean;
      if (side < 0) return Math.sqrt(far) - startRadius;
      if (side > length * rise) return long(out, high - length, 0) - endRadius;
      return out * rise + high * lean - startRadius;
    },
  };
}

/** A rounded block; its main use is as a knife. */
export function block(
  center: Triple,
  half: Triple,
  color: Paint,
  { round = 0.05, turn = [0, 0, 0], ...press }: Press & { round?: number; turn?: Triple } = {},
): Lump {
  const inside = intoOwnSpace(center, turn);
  const reach = Math.hypot(...half);
  return {
    ...pressed(color, press),
    min: center.map((value) => value - reach) as Triple,
    max: center.map((value) => value + reach) as Triple,
    along: () => 0,
    distance(x, y, z) {
      const p = inside(x, y, z);
      const a = Math.abs(p.x) - half[0] + round;
      const b = Math.abs(p.y) - half[1] + round;
      const c = Math.abs(p.z) - half[2] + round;
      return long(Math.max(a, 0), Math.max(b, 0), Math.max(c, 0)) + Math.min(Math.max(a, b, c), 0) - round;
    },
  };
}

/** Takes the lump out of the clay before it. */
export const cut = (lump: Lump): Lump => ({ ...lump, cut: true });

/** The lumps and their mirror images; bones named …L become …R. */
export function bothSides(...lumps: Lump[]): Lump[] {
  return lumps.flatMap((lump) => [
    lump,
    {
      ...lump,
      distance: (x, y, z) => lump.distance(-x, y, z),
      along: (x, y, z) => lump.along(-x, y, z),
      min: [-lump.max[0], lump.min[1], lump.min[2]],
      max: [-lump.min[0], lump.max[1], lump.max[2]],
      bone: lump.bone?.replace(/L$/, 'R'),
      to: lump.to?.replace(/L$/, 'R'),
    },
  ]);
}

function intoOwnSpace(center: Triple, turn: Triple): (x: number, y: number, z: number) => Vector3 {
  const point = new Vector3();
  if (turn.every((angle) => angle === 0)) {
    return (x, y, z) => point.set(x - center[0], y - center[1], z - center[2]);
  }
  const matrix = new Matrix4()
    .makeRotationFromQuaternion(degrees(turn))
    .setPosition(...center)
    .invert();
  return (x, y, z) => point.set(x, y, z).applyMatrix4(matrix);
}
