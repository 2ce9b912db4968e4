import {
  Biped,
  ball,
  bothSides,
  cut,
  egg,
  type Lump,
  mix,
  type Outfit,
  type Paint,
  type Shape,
  soft,
} from '#content/model';

const SKIN = '#ffd2ad';

/** Somebody without hair yet: body, skull with a little nose, ears, face. */
export function person(
  outfit: Outfit,
  { skin = SKIN, brows = '#6a4030' }: { skin?: Paint; brows?: Paint } = {},
): Biped {
  const one = new Biped({ ear: [0.5, 0.02, -0.08] }).dress({ hands: skin, ...outfit });
  one.skull([
    egg([0, 0.02, 0], [0.47, 0.45, 0.44], skin),
    egg([0, -0.12, 0.03], [0.49, 0.3, 0.42], skin, { melt: 0.2 }),
    egg([0, -0.1, 0.45], [0.045, 0.035, 0.04], mix(skin, '#ff8f70', 0.35), { melt: 0.06 }),
    ...bothSides(egg([0.47, -0.06, 0], [0.09, 0.1, 0.07], skin, { melt: 0.03 })),
  ]);
  return one.face({
    eyes: [0.19, -0.03],
    eyeSize: 0.95,
    mouth: [0, -0.225],
    mouthSize: 0.75,
    smile: 'smile',
    cheeks: [0.32, -0.17],
    blush: '#ff9f8f',
    brows,
  });
}

/** A cap of hair that leaves the face free; `more` lumps are locks, fringes, buns. */
export function hair(one: Biped, color: Paint, more: Lump[] = [], length = 0): Biped {
  const low = -0.26 - length;
  one.clay(
    [
      egg([0, 0.07, -0.05], [0.53, 0.5, 0.5], color),
      ...(length ? [egg([0, -0.12, -0.16], [0.52, 0.42, 0.4], color)] : []),
      cut(egg([0, -0.2, 0.46], [0.43, 0.42, 0.42], color, { melt: 0.08 })),
      cut(egg([0, low - 0.6, 0], [1.2, 0.6, 1.2], color, { melt: 0.1 })),
      ...more,
    ],
    0.036,
    (point, _normal, now) => now.multiplyScalar(0.85 + 0.35 * soft(-0.2, 0.5, point.y)),
  );
  return one;
}

/** Rides on the chest. */
export const bowTie = (color: Paint, knot: Paint): Shape[] => [
  ...[-1, 1].map((side) =>
    ball([0.12, 0.085, 0.05], 12)
      .turn(0, 0, side * 20)
      .at(side * 0.12, 0.95, 0.29)
      .paint(color),
  ),
  ball(0.05, 10).at(0, 0.955, 0.32).paint(knot),
];
