import { Matrix4, Vector3 } from 'three';
import type { Triple } from '#engine/scene/schema';
import { INK, type Paint } from './color';
import { join, type Shape } from './shape';
import { ball, extrude, pipe } from './solids';
import { Surface } from './surface';

/** A place on a skin, found from the front: metres right of the middle and up. */
export type Spot = [x: number, y: number];

export interface Face {
  eyes: Spot;
  /** Factor on everything the eye is made of. */
  eyeSize?: number;
  /** Round white eyes with a pupil in place of dark beads. */
  googly?: boolean;
  brows?: Paint;
  cheeks?: Spot | null;
  blush?: Paint;
  mouth?: Spot | null;
  mouthSize?: number;
  /** "cat": the little w under a nose; "smile": one curve; "open": laughing. */
  smile?: 'cat' | 'smile' | 'open';
}

/** Sticks things flat onto a skin, wherever a look from the front finds it. */
export class Skin {
  private readonly surface: Surface;

  constructor(...shapes: Shape[]) {
    this.surface = new Surface(...shapes);
  }

  spot([x, y]: Spot): { point: Vector3; normal: Vector3 } {
    const hit = this.surface.hit(new Vector3(x, y, 50), new Vector3(0, 0, -1));
    if (!hit) throw new Error(`No skin at ${x}, ${y}`);
    return hit;
  }

  /** The shape's z points out of the skin, its y stays up; `lean` in degrees. */
  stick(shape: Shape, at: Spot, { lift = 0, lean = 0 } = {}): Shape {
    const { point, normal } = this.spot(at);
    const right = new Vector3(0, 1, 0).cross(normal).normalize();
    const frame = new Matrix4().makeBasis(right, normal.clone().cross(right), normal);
    frame.setPosition(point.addScaledVector(normal, lift));
    return shape.turn(0, 0, lean).transform(frame);
  }

  /** A line drawn on the skin, as a fine pipe. */
  line(spots: Spot[], thickness: number, lift = 0.004): Shape {
    const points = spots.map((spot) => {
      const { point, normal } = this.spot(spot);
      return point.addScaledVector(normal, lift).toArray() as Triple;
    });
    return pipe(points, thickness, { steps: spots.length * 3, facets: 6 });
  }
}

/** Eyes apart from the rest, so that a figure can blink. */
export function face(skin: Skin, look: Face): { eyes: Shape; features: Shape } {
  const eyes = [-1, 1].flatMap((side) => (look.googly ? googlyEye : beadEye)(skin, side, look));
  const features: Shape[] = [];
  const { cheeks, blush = '#ff9aa0', brows, mouth } = look;
  for (const side of [-1, 1]) {
    if (cheeks)
      features.push(skin.stick(ball([0.085, 0.055, 0.014], 12), [side * cheeks[0], cheeks[1]]).paint(blush));
    if (brows) features.push(brow(skin, side, look).paint(brows));
  }
  if (mouth) features.push(...smiles[look.smile ?? 'cat'](skin, mouth, look.mouthSize ?? 1));
  return { eyes: join(eyes), features: join(features) };
}

function beadEye(skin: Skin, side: number, { eyes: [x, y], eyeSize: s = 1 }: Face): Shape[] {
  const dot = (radius: Triple, dx: number, dy: number, facets: number) =>
    skin.stick(ball(radius, facets).scale(s), [side * x + dx * s, y + dy * s], { lift: 0.03 * s });
  return [
    skin
      .stick(ball([0.078, 0.108, 0.045], 16).scale(s), [side * x, y], { lift: -0.004 })
      .paint(INK)
      .gloss(1),
    dot([0.03, 0.034, 0.016], 0.026, 0.045, 8).glow(),
    dot([0.015, 0.015, 0.01], -0.024, -0.045, 6).paint('#e9dcff').glow(0.8),
  ];
}

function googlyEye(skin: Skin, side: number, { eyes: [x, y], eyeSize: s = 1 }: Face): Shape[] {
  const at: Spot = [side * x, y];
  return [
    skin
      .stick(ball([0.135, 0.15, 0.07], 16).scale(s), at)
      .paint('#fffdf8')
      .gloss(0.8),
    skin
      .stick(ball([0.066, 0.08, 0.03], 14).scale(s), at, { lift: 0.062 * s })
      .paint(INK)
      .gloss(1),
    skin
      .stick(ball([0.024, 0.024, 0.012], 8).scale(s), [at[0] + 0.025 * s, y + 0.035 * s], { lift: 0.088 * s })
      .glow(),
  ];
}

function brow(skin: Skin, side: number, { eyes: [x, y], eyeSize: s = 1 }: Face): Shape {
  // The inner end a little higher than the outer one, or it frowns.
  const arch = [-0.07, 0, 0.07].map(
    (out, i): Spot => [side * (x + out * s), y + (0.2 + [0, 0.012, -0.026][i]) * s],
  );
  return skin.line(arch, 0.018 * s, 0.008);
}

const smiles: Record<NonNullable<Face['smile']>, (skin: Skin, at: Spot, size: number) => Shape[]> = {
  cat: (skin, at, size) => [
    curve(skin, at, size, [
      [-0.1, 0.02],
      [-0.075, -0.012],
      [-0.04, -0.02],
      [0, 0.005],
      [0.04, -0.02],
      [0.075, -0.012],
      [0.1, 0.02],
    ]),
  ],
  smile: (skin, at, size) => [
    curve(skin, at, size, [
      [-0.09, 0.025],
      [-0.05, -0.012],
      [0, -0.024],
      [0.05, -0.012],
      [0.09, 0.025],
    ]),
  ],
  open: (skin, [x, y], size) => [
    skin.stick(halfMoon(0.1).scale(size), [x, y], { lift: 0.004 }).paint('#8e2f45'),
    skin
      .stick(ball([0.052, 0.03, 0.016], 10).scale(size), [x, y - 0.055 * size], { lift: 0.014 })
      .paint('#ff8d93'),
  ],
};

function curve(skin: Skin, [x, y]: Spot, size: number, line: Spot[]): Shape {
  const spots = line.map(([dx, dy]): Spot => [x + dx * size, y + dy * size]);
  return skin.line(spots, 0.0125 * Math.sqrt(size)).paint(INK);
}

/** A laughing mouth: flat above, round below. */
function halfMoon(radius: number): Shape {
  const edge = Array.from({ length: 13 }, (_, i): Spot => {
    const angle = Math.PI + (i / 12) * Math.PI;
    return [Math.cos(angle) * radius, Math.sin(angle) * radius * 0.95];
  });
  return extrude(edge, 0.03, { bevel: 0.012 });
}
