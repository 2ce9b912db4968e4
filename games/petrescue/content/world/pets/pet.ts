import { Color } from 'three';
import {
  Biped,
  type Brush,
  ball,
  bothSides,
  egg,
  type Face,
  INK,
  type Lump,
  mix,
  type Outfit,
  type Paint,
  type Shape,
  soft,
} from '#content/model';

interface Fur extends Partial<Outfit> {
  coat: Paint;
  belly?: Paint;
  /** Where the left ear hinges, from the middle of the head. */
  ear?: [number, number, number];
  tail?: [number, number, number];
  /** Factor on the head's width. */
  cheeks?: number;
  muzzle?: Lump[];
  markings?: Brush;
}

/** An animal that has learned to walk upright: body, belly, and a head as wide as it can be. */
export function pet({ coat, belly, ear, tail, cheeks = 1, muzzle, markings, brush, ...outfit }: Fur): Biped {
  const one = new Biped({ ...(ear && { ear }), ...(tail && { tail }) });
  const pale = belly && new Color(belly);
  one.dress({
    torso: coat,
    brush: (point, normal, color) => {
      if (pale && normal.z > -0.2 && Math.abs(point.x) < 0.4) {
        color.lerp(pale, 1 - soft(0.93, 1.05, Math.hypot(point.x / 0.25, (point.y - 0.62) / 0.28)));
      }
      brush?.(point, normal, color);
    },
    ...outfit,
  });
  const below = new Color(mix(coat, '#c9507a', 0.25));
  one.skull(
    [
      egg([0, 0.05, 0], [0.53 * cheeks, 0.46, 0.47], coat),
      egg([0, -0.1, 0.03], [0.58 * cheeks, 0.33, 0.46], coat, { melt: 0.2 }),
    ],
    undefined,
    (point, normal, color) => {
      color.lerp(below, (1 - soft(-0.5, -0.15, point.y)) * 0.6);
      markings?.(point, normal, color);
    },
  );
  if (muzzle) one.skull(muzzle, 0.025);
  return one;
}

/** Two lumps for each ear: the ear, and its pink inside. They move with the ear's bone. */
export const ears = (outer: Lump[], inner: Lump[]): [Lump[], Lump[]] => [
  bothSides(...outer.map((lump) => ({ ...lump, bone: 'earL' }))),
  bothSides(...inner.map((lump) => ({ ...lump, bone: 'earL' }))),
];

export const PET_FACE: Face = { eyes: [0.235, 0.01], mouth: [0, -0.2], cheeks: [0.4, -0.13] };

/** A nose with a glint, stuck on the skin at a height. */
export function nose(one: Biped, y: number, size: number, color: Paint = INK): Shape[] {
  const skin = one.skin();
  return [
    skin
      .stick(ball([0.075, 0.05, 0.045], 14).scale(size), [0, y], { lift: 0.01 })
      .paint(color)
      .gloss(0.9),
    skin.stick(ball([0.02, 0.01, 0.01], 6), [0.02, y + 0.02 * size], { lift: 0.052 * size }).glow(0.7),
  ];
}

/** A patch painted on: full colour inside the radius, with a crisp edge. */
export const patch = ([x, y, z]: [number, number, number], radius: number, color: Paint): Brush => {
  const paint = new Color(color);
  return (point, _normal, now) => {
    const away = Math.hypot(point.x - x, point.y - y, point.z - z);
    now.lerp(paint, 1 - soft(radius - 0.015, radius + 0.015, away));
  };
};

/** One brush after the other. */
export const brushes =
  (...all: Brush[]): Brush =>
  (point, normal, color) => {
    for (const brush of all) brush(point, normal, color);
  };
