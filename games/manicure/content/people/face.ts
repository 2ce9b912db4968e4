import { Color, SplineCurve, Vector2 } from 'three';
import { join, mix, type Paint, type Shape, type Spot, soft } from '#content/model';
import type { Mood } from '../../people';
import { onFace } from './head';
import { EYE_LINE, onBones, onNeck } from './skeleton';

// A face is flat patches and strokes that lie on the skin in layers, measured from the middle of the head.

interface Colors {
  iris: Paint;
  lips: Paint;
  brows: Paint;
}

/** One for each figure. */
const COLORS: readonly Colors[] = [
  { iris: '#b777f0', lips: '#e0486c', brows: '#94524a' },
  { iris: '#e09a48', lips: '#9c2848', brows: '#4a2838' },
  { iris: '#3fc4d0', lips: '#e8566c', brows: '#b0704c' },
];

const LASH = '#3d1c38';
const EYE_X = 0.165;
/** Height of a layer above the one below it. */
const LAYER = 0.0022;

/** The area between two lines from left to right; each gets -1 to 1 and returns a spot. */
function between(low: (t: number) => Spot, high: (t: number) => Spot, layer: number, rows = 6): Shape {
  const columns = 20;
  const spots: Spot[] = [];
  const index: number[] = [];
  for (let i = 0; i <= columns; i++) {
    const t = -Math.cos((i / columns) * Math.PI);
    const [[x0, y0], [x1, y1]] = [low(t), high(t)];
    for (let j = 0; j <= rows; j++) {
      const at = spots.push([x0 + ((x1 - x0) * j) / rows, y0 + ((y1 - y0) * j) / rows]) - 1;
      if (i && j) index.push(at, at - rows - 2, at - 1, at, at - rows - 1, at - rows - 2);
    }
  }
  return onFace(spots, index, (layer + 1) * LAYER);
}

function oval(x: number, y: number, wide: number, high: number, layer: number, rows = 4): Shape {
  const half =
    (side: number) =>
    (t: number): Spot => [x + t * wide, y + side * high * Math.sqrt(Math.max(0, 1 - t * t))];
  return between(half(-1), half(1), layer, rows);
}

/** A brush stroke through spots from left to right, thickest at `fullest` (0 to 1) and with round ends. */
function stroke(spots: Spot[], width: number, layer: number, fullest = 0.5): Shape {
  const curve = new SplineCurve(spots.map((spot) => new Vector2(...spot)));
  const edge =
    (side: number) =>
    (t: number): Spot => {
      const way = (t + 1) / 2;
      const half = (width / 2) * Math.max(0, 1 - t * t) ** 0.3 * (1 - 0.6 * Math.abs(way - fullest));
      const [{ x, y }, along] = [curve.getPoint(way), curve.getTangent(way)];
      return [x - along.y * half * side, y + along.x * half * side];
    };
  return between(edge(-1), edge(1), layer, 1);
}

/** Spots measured from the middle of her left eye. */
const atEye = (...spots: Spot[]): Spot[] => spots.map(([x, y]) => [EYE_X + x, EYE_LINE + y]);
const both = (left: Shape): Shape => join(left, left.mirror());

/** `aside`: how far she looks to her left. */
function openEyes({ iris }: Colors, aside = 0): Shape {
  const [dark, bright] = [new Color(LASH), new Color(iris)];
  const eyeballs = [-1, 1].map((side) => {
    const x = side * (EYE_X - 0.007) + aside;
    return join(
      oval(x, EYE_LINE, 0.066, 0.085, 1).paint(LASH),
      oval(x, EYE_LINE - 0.003, 0.057, 0.074, 2, 10).paint(
        (p, _n, c) => void c.lerpColors(dark, bright, soft(0.035, -0.07, p.y - EYE_LINE)),
      ),
      oval(x, EYE_LINE + 0.006, 0.032, 0.043, 3).paint(LASH),
      oval(x - 0.024, EYE_LINE + 0.036, 0.022, 0.024, 4),
      oval(x + 0.027, EYE_LINE - 0.038, 0.01, 0.01, 4),
    );
  });
  const lashes = join(
    stroke(atEye([-0.08, 0.026], [-0.052, 0.07], [0, 0.087], [0.052, 0.068], [0.088, 0.012]), 0.027, 5, 0.7),
    stroke(atEye([0.062, 0.05], [0.092, 0.05], [0.116, 0.066]), 0.019, 5, 0),
    stroke(atEye([0.04, 0.07], [0.068, 0.08], [0.086, 0.1]), 0.016, 5, 0),
  );
  return join(
    both(oval(EYE_X, EYE_LINE, 0.081, 0.086, 0).paint('#fffaf8')),
    eyeballs,
    both(lashes.paint(LASH)),
  );
}

const laughingEyes = (): Shape =>
  both(
    join(
      stroke(atEye([-0.072, -0.026], [-0.042, 0.02], [0, 0.036], [0.044, 0.018], [0.076, -0.028]), 0.027, 1),
      stroke(atEye([0.056, 0], [0.084, 0.002], [0.106, 0.016]), 0.017, 1, 0),
    ).paint(LASH),
  );

const brow = (inner: number, middle: number, outer: number): Shape =>
  stroke(atEye([-0.05, inner], [0.004, middle], [0.06, outer]), 0.017, 0, 0.3);

const MOUTH = -0.203;

const smile = ({ lips }: Colors): Shape =>
  stroke(
    [
      [-0.056, MOUTH + 0.008],
      [-0.03, MOUTH - 0.014],
      [0, MOUTH - 0.021],
      [0.03, MOUTH - 0.014],
      [0.056, MOUTH + 0.008],
    ],
    0.017,
    0,
  ).paint(lips);

function laugh({ lips }: Colors): Shape {
  const upper = (t: number): Spot => [t * 0.066, MOUTH + 0.012 - 0.008 * (1 - t * t)];
  const lower = (t: number): Spot => [t * 0.066, MOUTH + 0.012 - 0.08 * Math.max(0, 1 - t * t) ** 0.55];
  const teeth = (t: number): Spot => [t * 0.05, upper(t * 0.76)[1] - 0.016 * Math.max(0, 1 - t * t) ** 0.25];
  return join(
    between(lower, upper, 0).paint(mix(lips, '#6a1838', 0.7)),
    oval(0, MOUTH - 0.046, 0.036, 0.019, 1).paint('#ff8796'),
    between(teeth, (t) => upper(t * 0.76), 1, 1),
  );
}

const pout = ({ lips }: Colors): Shape =>
  stroke(
    [
      [-0.046, MOUTH - 0.034],
      [0.002, MOUTH - 0.008],
      [0.054, MOUTH - 0.026],
    ],
    0.022,
    0,
  ).paint(lips);

const MOODS: Record<Mood, (colors: Colors) => { eyes: Shape; brows: Shape; mouth: Shape }> = {
  calm: (colors) => ({
    eyes: openEyes(colors),
    brows: both(brow(0.146, 0.158, 0.142)),
    mouth: smile(colors),
  }),
  joy: (colors) => ({ eyes: laughingEyes(), brows: both(brow(0.126, 0.14, 0.122)), mouth: laugh(colors) }),
  doubt: (colors) => ({
    eyes: openEyes(colors, 0.014),
    brows: both(brow(0.158, 0.134, 0.122)),
    mouth: pout(colors),
  }),
};

/** Nearly unlit, so that it is as crisp in the shade as in the sun. */
export function makeFace(figure: number, mood: Mood): Shape {
  const colors = COLORS[figure];
  const { eyes, brows, mouth } = MOODS[mood](colors);
  return onBones({ eyes: onNeck(eyes), head: onNeck(join(brows.paint(colors.brows), mouth)) }).glow(0.85);
}
