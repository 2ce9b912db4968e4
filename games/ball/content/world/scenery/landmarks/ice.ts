/*
 * Models the snow world's landmarks, the small things for its islands and the northern lights.
 * Solids and clay are painted by functions that look at each point, while crystals and aurora are
 * built from raw triangles. Seeded dice vary crystals, peaks and curtains, so the order of the
 * rolls is part of how they look. The picture for the aurora is painted while the module loads,
 * and whoever imports it waits for that.
 */
import { Color } from 'three';
import {
  ball,
  box,
  clay,
  clip,
  dice,
  drum,
  egg,
  INK,
  join,
  limb,
  type Material,
  type Paint,
  type Part,
  part,
  pipe,
  ring,
  Shape,
  soft,
  thin,
} from '#content/model';
import { packPng } from '#content/picture/picture';
import { island, pine } from '../nature';
import { built, landmark } from './built';

/**
 * The scattered islands of the scene use these colours too, so the ground under the landmarks
 * matches them.
 */
export const SNOW = { grass: '#f7fbff', rock: '#a9c4f0', deep: '#6f7fd8' };

/** Three balls, a carrot, a long scarf; it waves. */
export function snowman(): Part {
  // The blue shade begins at the middle of the ball and is full at its lowest point, so each ball
  // looks lit from above.
  const snow = (y: number, size: number): Shape =>
    ball(size, 26)
      .at(0, y, 0)
      .paint('#ffffff')
      .fade('#b9c8f8', y, y - size);
  // The balls overlap: the lowest reaches up to 4.9, the next begins at 3.65. The buttons follow
  // the curve of the middle ball, so move them if its size changes: at height 5 its surface is at
  // √(1.85² - 0.5²) = 1.78. The mouth is an arc of 140 degrees, levelled by a turn of 20 and
  // flipped by the negative scale. One arm is baked in here, as it doesn't move.
  const body = built(
    island(SNOW, 4, []).scale(1.6),
    snow(2.4, 2.5),
    snow(5.5, 1.85),
    snow(8.1, 1.45),
    [5, 5.8, 6.5].map((y, i) => ball([0.2, 0.2, 0.1], 10).at(0, y, [1.78, 1.84, 1.6][i]).paint(INK)),
    [-1, 1].map((x) =>
      ball([0.17, 0.22, 0.1], 12)
        .at(x * 0.5, 8.4, 1.3)
        .paint(INK)
        .gloss(1),
    ),
    [-1, 1].map((x) =>
      ball([0.24, 0.15, 0.06], 10)
        .at(x * 0.85, 7.95, 1.12)
        .paint('#ffa8b8'),
    ),
    drum(0.2, 1.2, { top: 0.03, facets: 12, round: 0.03 }).turn(90, 0, 0).at(0, 8.05, 1.35).paint('#ff8a3c'),
    ring(0.36, 0.06, { sweep: 140, steps: 10, facets: 6 })
      .turn(90, 0, 0)
      .turn(0, 0, 20)
      .scale(1, -1, 1)
      .at(0, 7.65, 1.3)
      .paint(INK),
    ring(1.28, 0.36, { steps: 30, facets: 10 }).at(0, 6.95, 0).paint('#ff5f6d'),
    box(0.75, 2.5, 0.3, { round: 0.12 }).turn(-12, 0, 8).at(0.9, 5.8, 1.75).paint('#ff5f6d'),
    [0, 1, 2].map((i) =>
      box(0.78, 0.24, 0.34, { round: 0.1 })
        .turn(-12, 0, 8)
        .at(0.86 + i * 0.07, 5.1 + i * 0.6, 1.88 - i * 0.12)
        .paint('#fff4e2'),
    ),
    drum(1.55, 0.26, { facets: 24, round: 0.1 }).at(0, 9.15, 0).paint('#5a63c9'),
    drum(1.05, 1.4, { facets: 22, round: 0.14 }).at(0, 9.3, 0).paint('#5a63c9'),
    drum(1.09, 0.4, { facets: 22, round: 0.05 }).at(0, 9.4, 0).paint('#ffc42e'),
    pipe(
      [
        [-1.6, 5.9, 0],
        [-2.8, 6.1, 0.3],
        [-3.6, 5.4, 0.5],
      ],
      0.14,
      { facets: 7 },
    ).paint('#8a5a4a'),
  );
  // The shoulder is at the origin, so the arm swings around it when the clip turns the part.
  const arm = join(
    pipe(
      [
        [0, 0, 0],
        [1.3, 0.5, 0.2],
        [2.1, 1.5, 0.3],
      ],
      0.14,
      { facets: 7 },
    ).paint('#8a5a4a'),
    ball(0.42, 12).at(2.2, 1.7, 0.3).paint('#ffc42e'),
  );
  // The first and last key are the same, which closes the loop. Arm has to match the name of the
  // part that is added below.
  const wave = clip(
    'Wave',
    2.4,
    {
      Arm: {
        turn: [
          [0, [0, 0, -8]],
          [1.2, [0, 0, 22]],
          [2.4, [0, 0, -8]],
        ],
      },
    },
    { loop: true },
  );
  return landmark('Snowman', body)
    .add(landmark('Arm', arm).at(1.6, 5.9, 0))
    .animate([wave], { play: 'Wave' });
}

/** A handful of crystals, glassy, lit from within at the tips. */
export function crystals(seed: number, tint: Paint, tip: Paint, count = 6): Shape {
  // All crystals draw from one row of rolls. An extra roll, or another order, changes every
  // crystal after it, even with the same seed.
  const roll = dice(seed);
  return join(
    Array.from({ length: count }, (_, i) => {
      // The first crystal stands upright in the middle at 3.96; the others reach 1.32 to 2.86, so
      // it is always the tallest.
      const tall = (i ? roll(1.2, 2.6) : 3.6) * 1.1;
      const wide = tall * 0.2;
      // Painted before it is turned, so the colour runs along the crystal's own length, however
      // far it leans.
      return crystal(wide, tall)
        .paint((point, _normal, color) => color.set(tint).lerp(new Color(tip), soft(0.2, tall, point.y)))
        .gloss(0.9)
        .glow(0.25)
        .turn(i ? roll(-26, 26) : 0, roll(0, 90), i ? roll(-26, 26) : 0)
        .at(i ? roll(-1.3, 1.3) : 0, 0, i ? roll(-1, 1) : 0);
    }),
  );
}

/** A six-sided column with a point, every face flat. */
function crystal(wide: number, tall: number): Shape {
  const position: number[] = [];
  const normal: number[] = [];
  // Corners are 60 degrees apart, and corner 6 falls on corner 0 again, which closes the column.
  const corner = (i: number, radius: number, y: number): [number, number, number] => {
    const angle = (i * Math.PI) / 3;
    return [Math.cos(angle) * radius, y, Math.sin(angle) * radius];
  };
  for (let i = 0; i < 6; i++) {
    // The direction halfway between two corners, shared by all points of this side, is what makes
    // it look flat.
    const out = ((i + 0.5) * Math.PI) / 3;
    const face = (points: [number, number, number][], lift: number) => {
      for (const point of points) {
        position.push(...point);
        normal.push(Math.cos(out) * (1 - lift), lift, Math.sin(out) * (1 - lift));
      }
    };
    // The foot is narrower and sinks 0.3 below the ground, which helps to hide it when the crystal
    // leans. For a height of 3.96 the column is widest at 2.85, where the point begins.
    const [a, b, c, d] = [
      corner(i, wide * 0.8, -0.3),
      corner(i + 1, wide * 0.8, -0.3),
      corner(i + 1, wide, tall * 0.72),
      corner(i, wide, tall * 0.72),
    ];
    // The corners run counterclockwise as seen from outside, so the faces look outwards. The sides
    // take a level normal, the point one that leans up.
    face([a, c, b, a, d, c], 0);
    face([d, [0, tall, 0], c], 0.45);
  }
  return Shape.of({ position, normal });
}

/** A palace that the frost has built. */
export const icePalace = (): Part =>
  landmark(
    'IcePalace',
    join(
      built(
        island(SNOW, 17, []).scale(1.9),
        [-4, 4.2].map((x, i) =>
          pine('#3fa98f', '#ffffff')
            .scale(1.2)
            .at(x, 0.8, 1 + i),
        ),
      ),
      crystals(31, '#6fb4ff', '#ffffff', 7).scale(2.5).at(0, 0.6, -0.6),
      crystals(32, '#a58cff', '#ffe0f8', 6).scale(1.5).at(-2.9, 0.6, 0.8),
      crystals(33, '#5fe0e0', '#ffffff', 6).scale(1.4).at(3, 0.6, 1),
    ),
  );

/** A toy mountain with snow on its shoulders, for the horizon. */
export function peak(seed: number): Shape {
  const roll = dice(seed);
  // The top is drawn in to 0.7 of the foot's distance, so the side peaks lean towards the middle
  // one.
  const cone = (x: number, z: number, foot: number, height: number) =>
    limb([x, -1, z], [x * 0.7, height, z * 0.7], foot, 0.16, '#8fa8f0', { melt: 0.7 });
  return thin(
    clay(
      [
        cone(0, 0, 2.9, 6.4),
        cone(roll(-3.6, -2.8), 0.8, 2, roll(3, 4.2)),
        cone(roll(2.8, 3.6), 0.4, 1.9, roll(2.4, 3.8)),
      ],
      0.34,
      (point, normal, color) => {
        // Moves the snow line up and down by at most 0.85. Ground that faces up counts as half a
        // metre higher, so snow lies lower there than on steep sides.
        const ragged = Math.sin(point.x * 2.6) * 0.45 + Math.sin(point.z * 3.1 + point.x) * 0.4;
        color.set('#6f86e0').lerp(new Color('#a9c0f8'), soft(-3, 2, point.y));
        color.lerp(new Color('#ffffff'), soft(2.1, 2.4, point.y + ragged + normal.y * 0.5));
      },
    ),
    0.05,
  );
}

/** A chick of the ice, in black and white with an orange beak. Two metres tall, like all that stands on islands. */
export const penguin = (): Shape =>
  join(
    thin(
      clay(
        [
          egg([0, 0.75, 0], [0.55, 0.78, 0.5], '#3d4a78'),
          egg([0, 1.45, 0.02], [0.42, 0.4, 0.4], '#3d4a78', { melt: 0.2 }),
        ],
        0.09,
        (point, _normal, color) => {
          // An oval around height 0.85: 1 in its middle, 0 on its rim, negative outside. Halfway
          // out, at x 0.18, it is 0.5, which is fully white; the colour changes in a narrow band
          // at the rim.
          const belly = 1 - Math.hypot(point.x / 0.36, (point.y - 0.85) / 0.85);
          if (point.z > 0) color.lerp(new Color('#ffffff'), soft(-0.02, 0.06, belly));
        },
      ),
      0.012,
    ),
    [-1, 1].map((x) =>
      ball([0.06, 0.08, 0.04], 8)
        .at(x * 0.16, 1.52, 0.37)
        .paint(INK)
        .gloss(1),
    ),
    drum(0.1, 0.24, { top: 0.02, facets: 8, round: 0.02 }).turn(90, 0, 0).at(0, 1.4, 0.36).paint('#ff9d3c'),
    [-1, 1].map((x) =>
      ball([0.1, 0.42, 0.2], 10)
        .turn(0, 0, x * 24)
        .at(x * 0.56, 0.85, 0)
        .paint('#3d4a78'),
    ),
    [-1, 1].map((x) =>
      ball([0.17, 0.07, 0.24], 8)
        .at(x * 0.2, 0.04, 0.16)
        .paint('#ff9d3c'),
    ),
  );

/** Rays of light: bright at the hem, gone at the top, thinner here and there. */
async function rays(): Promise<Buffer> {
  const [width, height] = [128, 64];
  // All white to begin with; the loop writes nothing but the opacity, so the colour can come from
  // the curtain's own points.
  const data = Buffer.alloc(width * height * 4, 255);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const up = 1 - (y + 0.5) / height;
      const turn = ((x + 0.5) / width) * Math.PI * 2;
      // Whole numbers of waves fit the width, so the left and right edges join when the picture
      // repeats. The result stays between 0.24 and 1.
      const ray =
        0.62 + 0.2 * Math.sin(turn * 3) + 0.12 * Math.sin(turn * 7 + 1) + 0.06 * Math.sin(turn * 13);
      // Strong rays reach higher: a ray of 1 fades out at the very top, one of 0.24 at about 0.66.
      const shine = soft(0, 0.12, up) * (1 - soft(0.1, 0.55 + ray * 0.45, up)) * ray;
      data[(y * width + x) * 4 + 3] = Math.round(shine * 235);
    }
  }
  return packPng({ width, height, data });
}

const CURTAIN: Material = {
  name: 'aurora',
  picture: await rays(),
  tiled: true,
  clear: true,
  unlit: true,
  doubleSided: true,
  fog: 0,
};

/** A curtain of northern light all around the sky. */
export function aurora(seed: number, low: Paint, high: Paint, radius: number): Part {
  const phase = dice(seed)(0, 6);
  const steps = 96;
  const position: number[] = [];
  const color: number[] = [];
  const uv: number[] = [];
  const index: number[] = [];
  // The last column lies on the first but has its own place in the picture, 18 instead of 0. The
  // waves below go round a whole number of times, so the curtain closes without a step.
  for (let i = 0; i <= steps; i++) {
    const angle = (i / steps) * Math.PI * 2;
    const away = radius + Math.sin(angle * 9 + phase) * 5;
    const hem = Math.sin(angle * 5 + phase) * 2.2 + Math.sin(angle * 11) * 0.8;
    for (const [up, paint] of [
      [0, low],
      [1, high],
    ] as const) {
      position.push(Math.cos(angle) * away, hem + up * 14, Math.sin(angle) * away);
      color.push(...new Color(paint).toArray());
      // The picture repeats 18 times around the sky. Its bottom row belongs to the hem, and 0.01
      // is left free at either end, away from the picture's edges.
      uv.push((i / steps) * 18, 0.99 - up * 0.98);
    }
    if (i < steps) index.push(i * 2, i * 2 + 2, i * 2 + 1, i * 2 + 1, i * 2 + 2, i * 2 + 3);
  }
  // All normals point along z; the material is unlit, so no shading depends on them.
  const normal = position.map((_, i) => (i % 3 === 2 ? 1 : 0));
  return part('Aurora', Shape.of({ position, normal, color, uv }, index), CURTAIN).shadow(false, false);
}
