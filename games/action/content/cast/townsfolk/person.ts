import {
  Biped,
  bothSides,
  cut,
  egg,
  type Face,
  type Lump,
  mix,
  type Outfit,
  type Paint,
  ring,
  soft,
} from '#content/model';

/**
 * Townspeople. All share one skeleton, so one set of clips moves them all; what differs is clay: the shape of the head,
 * girth, hair, hats, clothes, and the size as a whole. Whoever is new should differ from all others in outline first.
 */
interface Townsperson {
  outfit: Outfit;
  skin?: Paint;
  /** Factors on the head: width, height. Small heads make grown-ups, large ones children. */
  head?: [wide: number, high: number];
  /** Width of the jaw: below 1 a pear upside down, above 1 a pear. */
  jaw?: number;
  face?: Partial<Face>;
  /** Lies over the seam of shirt and trousers, which few triangles would leave ragged. */
  belt?: Paint;
  armed?: boolean;
}

export const SKINS = ['#ffd2ad', '#f0b08a', '#c98a62', '#9a6248'];

export function person({
  outfit,
  skin = SKINS[0],
  head = [1, 1],
  jaw = 1,
  face,
  belt,
  armed,
}: Townsperson): Biped {
  const [wide, high] = head;
  const one = new Biped({ ear: [0.5 * wide, 0.02, -0.08], armed }).dress({ hands: skin, ...outfit });
  const blush = mix(skin, '#ff6f5a', 0.35);
  one.skull([
    egg([0, 0.02 * high, 0], [0.47 * wide, 0.45 * high, 0.44 * wide], skin),
    egg([0, -0.13 * high, 0.03], [0.49 * wide * jaw, 0.3 * high, 0.42 * wide], skin, { melt: 0.2 }),
    egg([0, -0.1 * high, 0.45 * wide], [0.062, 0.05, 0.055], blush, { melt: 0.05 }),
    ...bothSides(egg([0.47 * wide, -0.06, 0], [0.09, 0.1, 0.07], skin, { melt: 0.03 })),
  ]);
  const { girth = 1, waist = 0 } = outfit;
  if (belt) {
    const up = Math.sqrt(1 - ((waist - 0.64) / 0.4) ** 2) * girth;
    one.body.ride(
      'hips',
      ring(1, 0.11, { steps: 20, facets: 5 })
        .scale(0.385 * up, 0.55, 0.345 * up)
        .at(0, waist, 0.01)
        .paint(belt),
    );
  }
  return one.face({
    eyes: [0.19 * wide, -0.03 * high],
    eyeSize: 0.98,
    mouth: [0, -0.235 * high],
    mouthSize: 0.8,
    smile: 'smile',
    cheeks: [0.32 * wide, -0.17 * high],
    blush,
    brows: '#6a4030',
    ...face,
  });
}

/** A cap of hair that leaves the face free; `more` lumps are locks, fringes, buns. */
export function hair(
  one: Biped,
  color: Paint,
  more: Lump[] = [],
  { length = 0, wide = 1, high = 1, forehead = 1 } = {},
): Biped {
  const low = -0.26 - length;
  one.clay(
    [
      egg([0, 0.07 * high, -0.05], [0.53 * wide, 0.5 * high, 0.5 * wide], color),
      ...(length ? [egg([0, -0.12, -0.16], [0.52 * wide, 0.42 + length * 0.5, 0.4], color)] : []),
      cut(egg([0, -0.2 * high, 0.46], [0.43 * wide, 0.42 * high * forehead, 0.42], color, { melt: 0.08 })),
      cut(egg([0, low - 0.6, 0], [1.2, 0.6, 1.2], color, { melt: 0.1 })),
      ...more,
    ],
    0.036,
    (point, _normal, now) => now.multiplyScalar(0.85 + 0.35 * soft(-0.2, 0.5, point.y)),
  );
  return one;
}
