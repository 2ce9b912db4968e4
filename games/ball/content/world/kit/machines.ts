import { MathUtils } from 'three';
import {
  ball,
  box,
  clip,
  drum,
  extrude,
  join,
  lathe,
  type Part,
  part,
  ring,
  type Shape,
  star,
} from '#content/model';
import type { Palette } from './palette';
import type { ShapeStore } from './ShapeStore';

/** High enough for the camera to follow the ball underneath. */
const GANTRY = 7.4;
/** Middle of the hammer's head above the road. */
const HEAD = 0.68;
/** Radius of a post's foot. */
export const POST = 0.42;

/**
 * What stands on a course and moves, hinders or throws the ball. Every machine stands on its origin and faces along
 * the road. The game tells them apart by the names of their colliders, see the README. They are slippery: the ball has so
 * much grip that it would climb them, or circle a post for ever.
 */
export class Machines {
  constructor(
    private readonly palette: Palette,
    private readonly shapes: ShapeStore,
  ) {}

  /** Swings across the road on a tall gantry, and clear of it on both sides. */
  hammer(width: number, seconds: number, phase: number): Part {
    const length = GANTRY - HEAD;
    const swing = MathUtils.radToDeg(Math.asin((width / 2 + 1.3) / length));
    const arm = part(
      'Hammer',
      this.shapes.once('hammer', () => this.hammerShape(length)),
    )
      .solid([{ kind: 'box', size: [1.8, 1.15, 1.15], center: [0, -length, 0] }], {
        moving: true,
        friction: 0,
      })
      .at(0, GANTRY, 0);
    const gantry = part(
      'Gantry',
      this.shapes.once(`gantry ${width}`, () => this.gantryShape(width, GANTRY)),
    );
    return part('HammerMachine')
      .add(gantry, arm)
      .animate([swinging('Hammer', swing, seconds)], { play: 'Swing', offset: phase });
  }

  /** A fat head on a thin cable: where that passes the camera, it must hide nothing. */
  private hammerShape(length: number): Shape {
    const { trim, danger } = this.palette;
    return join(
      lathe(
        [
          [0.035, -length],
          [0.035, 0],
        ],
        { sharp: true, facets: 5 },
      ).paint('#fff4e2'),
      drum(0.26, 0.5, { facets: 12 }).turn(90, 0, 0).at(0, 0, -0.25).paint(trim),
      drum(0.18, 0.5, { top: 0.1, facets: 12 })
        .at(0, 0.6 - length, 0)
        .paint(trim),
      drum(0.56, 1.3, { facets: 20, round: 0.14 })
        .turn(0, 0, 90)
        .at(0.65, -length, 0)
        .paint(danger)
        .gloss(0.3),
      [-1, 1].map((side) =>
        drum(0.64, 0.38, { facets: 20, round: 0.13 })
          .turn(0, 0, 90)
          .at(side * 0.72 + 0.19, -length, 0)
          .paint('#fff4e2')
          .gloss(0.3),
      ),
      [-1, 1].map((side) =>
        extrude(star(0.34), 0.1)
          .at(0, -length, side * 0.56)
          .paint('#ffd24a')
          .gloss(0.4),
      ),
    );
  }

  private gantryShape(width: number, height: number): Shape {
    const { frame, trim } = this.palette;
    const side = width / 2 + 0.4;
    return join(
      [-1, 1].flatMap((way) => [
        drum(0.27, height + 1.1, { top: 0.22, facets: 12, round: 0.08 })
          .at(way * side, -0.9, 0)
          .paint(frame),
        drum(0.42, 0.6, { top: 0.38, facets: 12, round: 0.12 })
          .at(way * side, -0.95, 0)
          .paint(trim),
        ball(0.34, 12)
          .at(way * side, height + 0.28, 0)
          .paint(trim)
          .gloss(0.4),
      ]),
      box(side * 2, 0.4, 0.4, { round: 0.16 })
        .at(0, height, 0)
        .paint(frame),
    );
  }

  /** An angry block that darts out of its housing beside the road; `side` 1 pushes towards the player's right. */
  piston(width: number, side: 1 | -1, reach: number, seconds: number, phase: number): Part {
    const block = part(
      'Hammer block',
      this.shapes.once('block', () => this.blockShape()),
    )
      .solid([{ kind: 'box', size: [1.5, 1.2, 1.3], center: [0, 0.64, 0] }], { moving: true, friction: 0 })
      .at(width / 2 + 0.9, 0, 0);
    const housing = part(
      'Housing',
      this.shapes.once('housing', () => this.housingShape()),
    ).at(width / 2 + 1.2, 0, 0);
    const out = -reach - 0.4;
    return part('Piston')
      .add(
        part('Turned', undefined)
          .add(housing, block)
          .turn(0, side > 0 ? 0 : 180, 0),
      )
      .animate(
        [
          clip(
            'Push',
            seconds,
            {
              'Hammer block': {
                at: [
                  [0, [0, 0, 0]],
                  [seconds * 0.42, [0, 0, 0]],
                  [seconds * 0.48, [0.16, 0, 0]],
                  [seconds * 0.6, [out, 0, 0], 'soft'],
                  [seconds * 0.72, [out, 0, 0]],
                  [seconds, [0, 0, 0]],
                ],
              },
            },
            { loop: true },
          ),
        ],
        { play: 'Push', offset: phase },
      );
  }

  /** Its face looks at whoever comes along the road. Low enough not to hide the ball behind it. */
  private blockShape(): Shape {
    const { danger, trim } = this.palette;
    return join(
      box(1.5, 1.46, 1.3, { round: 0.28, steps: 3 }).at(0, 0.78, 0).paint(danger).gloss(0.25),
      angryFace(0.65).turn(0, 180, 0).at(0, 0.78, 0),
      drum(0.16, 3.2, { facets: 10 }).turn(0, 0, -90).at(0.6, 0.78, 0).paint('#e9edf5').gloss(0.5),
      drum(0.34, 0.24, { facets: 14 }).turn(0, 0, -90).at(0.72, 0.78, 0).paint(trim),
    ).scale(1, 0.82, 1);
  }

  private housingShape(): Shape {
    const { frame, trim } = this.palette;
    return join(
      box(1.1, 2.3, 2.2, { round: 0.3, steps: 2 }).at(0.75, 0.5, 0).paint(frame).fade(trim, 0.4, -0.9),
      ring(0.5, 0.12, { steps: 18, facets: 8 }).turn(0, 0, 90).at(0.2, 0.78, 0).paint(trim).gloss(0.3),
    );
  }

  /** A padded bar that turns just above the road. */
  sweeper(arm: number, seconds: number): Part {
    const bar = part(
      'Hammer bar',
      this.shapes.once(`bar ${arm}`, () => {
        const { danger, trim } = this.palette;
        return join(
          Array.from({ length: 6 }, (_, i) =>
            drum(0.3, arm / 3 - 0.02, { facets: 14, round: 0.1 })
              .turn(0, 0, -90)
              .at(-arm + (i * arm) / 3, 0.5, 0)
              .paint(i % 2 ? danger : '#fff4e2')
              .gloss(0.3),
          ),
          drum(0.5, 1.1, { top: 0.42, facets: 16, round: 0.16 }).paint(trim),
          ball(0.26, 12).at(0, 1.15, 0).paint(danger).gloss(0.5),
        );
      }),
    ).solid(
      [
        { kind: 'box', size: [arm * 2, 0.56, 0.56], center: [0, 0.5, 0] },
        { kind: 'cylinder', radius: 0.48, height: 1, center: [0, 0.5, 0] },
      ],
      { moving: true, friction: 0 },
    );
    return part('Sweeper')
      .add(bar)
      .animate([turning('Hammer bar', seconds)], { play: 'Turn' });
  }

  /** A rubber post that the ball bounces off. */
  post(): Part {
    return part(
      'Zhuzi',
      this.shapes.once(
        'post',
        () => {
          const { danger, trim } = this.palette;
          return join(
            drum(POST, 0.34, { top: 0.36, facets: 14 }).paint(trim),
            drum(0.3, 1.2, { facets: 14, round: 0.1 }).at(0, 0.1, 0).paint('#fff4e2'),
            ring(0.33, 0.14, { steps: 14, facets: 6 }).at(0, 0.55, 0).paint(danger).gloss(0.5),
            ball(0.3, 12).at(0, 1.3, 0).paint(danger).gloss(0.5),
          );
        },
        0.008,
      ),
    ).solid([{ kind: 'cylinder', radius: POST, height: 1.4, center: [0, 0.7, 0] }], {
      restitution: 0.6,
      friction: 0,
    });
  }

  /** A soft sleeper across the road: the ball hops over it and loses some way. */
  bump(width: number): Part {
    const wide = width - 0.85;
    return part(
      'SpeedBump',
      this.shapes.once(`bump ${width}`, () =>
        join(
          Array.from({ length: 6 }, (_, i) =>
            drum(0.6, wide / 6 - 0.02, { facets: 22, round: 0.05 })
              .turn(0, 0, -90)
              .at(-wide / 2 + (i * wide) / 6, -0.45, 0)
              .paint(i % 2 ? this.palette.danger : this.palette.trim)
              .gloss(0.3),
          ),
        ),
      ),
    ).add(
      part('SpeedBump')
        .at(0, -0.45, 0)
        .turn(0, 0, 90)
        .solid([{ kind: 'cylinder', radius: 0.6, height: wide }], { friction: 0.3 }),
    );
  }

  /** Throws the ball up, twelve metres high. Level with the road, so one rolls onto it. */
  trampoline(): Part {
    return part(
      'Trampoline look',
      this.shapes.once('trampoline', () => {
        const { danger } = this.palette;
        return join(
          ring(1.45, 0.17, { steps: 32, facets: 8 }).at(0, 0.0, 0).paint('#ffffff').gloss(0.4),
          Array.from({ length: 8 }, (_, i) =>
            ring(1.45, 0.185, { sweep: 22.5, steps: 4, facets: 8 })
              .turn(0, i * 45, 0)
              .paint(danger)
              .gloss(0.4),
          ),
          lathe(
            [
              [1.4, 0.03],
              [1, 0.07],
              [0.5, 0.09],
              [0, 0.1],
            ],
            { facets: 28 },
          )
            .paint('#3fb8f0')
            .gloss(0.5),
          ring(0.85, 0.06, { steps: 28, facets: 6 }).scale(1, 0.5, 1).at(0, 0.08, 0).paint('#ffffff'),
          extrude(star(0.5), 0.08).turn(-90, 0, 0).at(0, 0.11, 0).paint('#ffe14d').gloss(0.4),
        );
      }),
    ).add(
      // Thin, so that a falling ball has landed when it is thrown: the throw would only have stopped its fall.
      part('Trampoline')
        .at(0, -0.12, 0)
        .trigger([{ kind: 'box', size: [2.2, 0.3, 2.2] }]),
    );
  }

  /** Chevrons that point along the road. */
  arrows(): Part {
    return part(
      'Arrows',
      this.shapes.once('arrows', () =>
        join(
          [0, 0.95, 1.9].map((z) =>
            extrude(
              [
                [-0.8, -0.3],
                [0, 0.35],
                [0.8, -0.3],
                [0.8, 0.08],
                [0, 0.73],
                [-0.8, 0.08],
              ],
              0.05,
              { bevel: 0.015, steps: 1 },
            )
              .turn(90, 0, 0)
              .at(0, 0.02, z)
              .paint(this.palette.arrow)
              .gloss(0.3),
          ),
        ),
      ),
    ).shadow(false);
  }
}

/** Eyes, brows and a sulky mouth on a front `reach` metres ahead (+z), for a block about 1.5 wide. */
export function angryFace(reach: number): Shape {
  const ink = '#33263d';
  return join(
    [-1, 1].flatMap((side) => [
      ball([0.2, 0.23, 0.08], 14)
        .at(side * 0.29, 0.18, reach)
        .paint('#ffffff')
        .gloss(0.5),
      ball([0.1, 0.12, 0.05], 12)
        .at(side * 0.25, 0.14, reach + 0.055)
        .paint(ink)
        .gloss(1),
      box(0.46, 0.11, 0.1, { round: 0.045, steps: 1 })
        .turn(0, 0, side * 20)
        .at(side * 0.3, 0.44, reach + 0.04)
        .paint(ink),
    ]),
    ring(0.2, 0.045, { sweep: 130, steps: 8, facets: 6 })
      .turn(90, 0, 0)
      .turn(0, 0, 25)
      .at(0, -0.42, reach)
      .paint(ink),
  );
}

/** To and fro about its own axis, `swing` degrees to each side. */
export const swinging = (name: string, swing: number, seconds: number) =>
  clip(
    'Swing',
    seconds,
    {
      [name]: {
        turn: [
          [0, [0, 0, -swing]],
          [seconds / 2, [0, 0, swing]],
          [seconds, [0, 0, -swing]],
        ],
      },
    },
    { loop: true },
  );

/** Round and round. */
export const turning = (name: string, seconds: number) =>
  clip(
    'Turn',
    Math.abs(seconds),
    {
      [name]: {
        turn: [
          [0, [0, 0, 0]],
          [Math.abs(seconds), [0, Math.sign(seconds) * 360, 0], 'even'],
        ],
      },
    },
    { loop: true },
  );
