import { ball, box, drum, INK, join, type Part, part, pipe, ring, type Shape, thin } from '#content/model';
import type { ShapeData } from '#engine/physics/Collider';
import { angryFace } from '../kit/angryFace';

/** Next to nothing, multiplied with the ball's 100: loose things slide out of the way and never jam. */
const SLIPPERY = 0.004;

/** A light crate with a sleepy face; stands on the ground when put 0.55 above it. */
const crate = (): Shape =>
  join(
    box(1.1, 1.1, 1.1, { round: 0.17, steps: 3 }).paint('#ffb84d').fade('#f0803a', 0.1, -0.55).gloss(0.3),
    [0, 90, 180, 270].map((turn) => sleepyFace().at(0, 0, 0.55).turn(0, turn, 0)),
  );

const sleepyFace = (): Shape =>
  join(
    [-1, 1].map((side) =>
      ring(0.085, 0.02, { sweep: 180, steps: 8, facets: 5 })
        .turn(-90, 0, 0)
        .at(side * 0.2, 0.06, 0)
        .paint(INK),
    ),
    [-1, 1].map((side) =>
      ball([0.08, 0.05, 0.012], 10)
        .at(side * 0.32, -0.08, 0)
        .paint('#ff8f7c'),
    ),
    ball([0.05, 0.06, 0.02], 10).at(0, -0.12, 0).paint('#a8405a'),
  );

/** A heavier, angry one. */
const brute = (): Shape =>
  join(
    box(1.6, 1.5, 1.6, { round: 0.28, steps: 3 }).paint('#a06bf0').fade('#6a3fc0', 0.1, -0.7).gloss(0.3),
    [0, 180].map((turn) => angryFace(0.8).turn(0, turn, 0)),
  );

/** A skittle: tall, light, and glad to fall. */
const skittle = (): Shape =>
  join(
    box(0.72, 1.9, 0.72, { round: 0.3, steps: 2 }).paint('#fffaf2').fade('#d9cff5', -0.2, -0.95).gloss(0.4),
    [0.42, 0.56].map((y) =>
      drum(0.42, 0.1, { facets: 16, round: 0.02 }).at(0, y, 0).paint('#ff5f6d').gloss(0.4),
    ),
  );

/** A long soft beam that lies across the road. */
const beam = (): Shape =>
  join(
    Array.from({ length: 5 }, (_, i) =>
      box(0.6, 0.84, 0.84, { round: 0.2, steps: 2 })
        .at((i - 2) * 0.6, 0, 0)
        .paint(i % 2 ? '#fff4e2' : '#35c4b0')
        .gloss(0.3),
    ),
  );

/** Light as a beach ball, a little larger than the player's. */
const beachBall = (): Shape =>
  join(
    thin(
      ball(0.7, 48).paint((p, _normal, color) => {
        const slice = Math.floor((Math.atan2(p.z, p.x) / (2 * Math.PI) + 1) * 6 + 0.01) % 6;
        color.set(['#ff5f7a', '#fffaf0', '#ffc42e', '#fffaf0', '#3fb8f0', '#fffaf0'][slice]);
      }),
      0.008,
    ).gloss(0.7),
    [-1, 1].map((side) =>
      pipe(
        [
          [0, side * 0.66, 0],
          [0, side * 0.71, 0],
        ],
        0.13,
        { steps: 2, facets: 12 },
      )
        .paint('#ffffff')
        .gloss(0.7),
    ),
  );

/** Round like its look, on a small foot: lying, a box's sharp edge would catch on the seams of the road and hold the ball. */
const SKITTLE_SOLID: ShapeData[] = [
  { kind: 'capsule', radius: 0.37, height: 1.86 },
  { kind: 'box', size: [0.46, 0.1, 0.46], center: [0, -0.9, 0] },
];

const loose = (name: string, shape: Shape, mass: number, solid: 'box' | ShapeData[] = 'box'): Part =>
  part(name, shape)
    .solid(solid, { friction: SLIPPERY, restitution: 0.1 })
    .body({ mass, linearDamping: 0.6, angularDamping: 0.6, gravity: [0, -25, 0] });

/** Half the height of each thing: how far above the ground its spot lies. */
export const HALF_HEIGHT = { PushBox: 0.55, PushBox3: 0.75, PushBox7: 0.95, PushBox13: 0.42, PushBall: 0.7 };

export const looseThings = (): Part[] => [
  loose('PushBox', thin(crate(), 0.008), 0.35),
  loose('PushBox3', thin(brute(), 0.008), 0.9),
  loose('PushBox7', thin(skittle(), 0.004), 0.25, SKITTLE_SOLID),
  loose('PushBox13', thin(beam(), 0.008), 0.6),
  part('PushBall', beachBall())
    .solid([{ kind: 'sphere', radius: 0.7 }], { friction: 1, restitution: 0.3 })
    .body({ mass: 0.5, linearDamping: 0.5, angularDamping: 0.4, gravity: [0, -25, 0] }),
];
