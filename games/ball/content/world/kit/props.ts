import { ball, extrude, join, type Paint, ring, type Shape, star } from '#content/model';

/** What a world puts on its roads. These are looks only: what is solid has the same size in every world. */
export interface Props {
  /** To roll through, in turns. Each stands on its origin, about `HOOP_RADIUS` wide to each side. */
  hoops: (() => Shape)[];
  /** Stands on its origin; no wider than `POST` up to a height of one metre. */
  post(): Shape;
  /** One stone of a wall, a metre wide, around its origin. Neighbours differ in `odd`. */
  stone(odd: boolean): Shape;
  /** Around its origin, of the size `HAMMER_HEAD`. */
  hammerHead(): Shape;
  /** Stands on its origin, of the size `BLOCK`. Worlds whose courses have no pistons need none. */
  block?(): Shape;
  /** Tops checkpoints and gantries: flat, a metre wide, around its origin. */
  emblem(): Shape;
}

export const HOOP_RADIUS = 1.5;
/** Height of a hoop's middle. */
export const HOOP_MIDDLE = HOOP_RADIUS + 0.05;
/** Radius of a post's foot. */
export const POST = 0.42;
/** Width, height and depth. */
export const HAMMER_HEAD = [2.4, 1.9, 1.4] as const;
export const BLOCK = [1.9, 1.85, 1.5] as const;

export const CREAM = '#fffaf2';

/** Something made at the origin and pointing up, `count` times around a hoop and pointing outwards. */
export const aroundHoop = (
  count: number,
  make: (i: number) => Shape,
  { from = 0, radius = HOOP_RADIUS } = {},
): Shape =>
  join(
    Array.from({ length: count }, (_, i) =>
      make(i)
        .at(0, radius, 0)
        .turn(0, 0, from + (i * 360) / count),
    ),
  ).at(0, HOOP_MIDDLE, 0);

/** A hoop's upright ring, or `sweep` degrees of it. */
export const hoopRing = (thickness: number, { from = 0, sweep = 360, radius = HOOP_RADIUS } = {}): Shape =>
  ring(radius, thickness, { sweep, steps: Math.ceil(sweep / 12), facets: 6 })
    .turn(90, 0, 0)
    .turn(0, 0, from)
    .at(0, HOOP_MIDDLE, 0)
    .gloss(0.4);

export const flatStar = (radius: number, color: Paint, points = 5, waist = 0.52): Shape =>
  extrude(star(radius, points, waist), radius * 0.3, { bevel: 0 })
    .paint(color)
    .gloss(0.4);

/** Lies flat on what faces the player, who comes from -z. */
export const dot = (radius: number, color: Paint): Shape =>
  ball([radius, radius, radius * 0.4], 8).paint(color);
