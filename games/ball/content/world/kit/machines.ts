import { MathUtils } from 'three';
import {
  ball,
  box,
  clip,
  drum,
  extrude,
  join,
  lathe,
  type Material,
  type Part,
  part,
  ring,
  type Shape,
  star,
} from '#content/model';
import type { Palette } from './palette';
import { BLOCK, HAMMER_HEAD, POST, type Props } from './props';
import type { ShapeStore } from './ShapeStore';

/** High enough for the camera to follow the ball underneath. */
const GANTRY = 7.4;
/** Middle of the hammer's head above the road. */
const HEAD = HAMMER_HEAD[1] / 2 + 0.08;
/** It swings past the camera, which sees the ball through its handle. */
const SEEN_THROUGH: Material = { name: 'seen through', fadesNear: true };
/** The gantry stands this far behind its hammer, which swings past its legs. */
const GANTRY_BEHIND = 1.1;

/**
 * What stands on a course and moves, hinders or throws the ball. Every machine stands on its origin and faces along
 * the road. The game tells them apart by the names of their colliders, see the README. They are slippery: the ball has so
 * much grip that it would climb them, or circle a post for ever.
 */
export class Machines {
  constructor(
    private readonly palette: Palette,
    private readonly props: Props,
    private readonly shapes: ShapeStore,
  ) {}

  /** Swings across the road on a tall gantry, and clear of it on both sides. */
  hammer(width: number, seconds: number, phase: number): Part {
    const length = GANTRY - HEAD;
    const swing = MathUtils.radToDeg(Math.asin((width / 2 + 1.5) / length));
    const arm = part(
      'Hammer',
      this.shapes.once('hammer', () => this.hammerShape(length), 0.01),
      SEEN_THROUGH,
    )
      .solid([{ kind: 'box', size: [2.1, 1.7, 1.15], center: [0, -length, 0] }], {
        moving: true,
        friction: 0,
      })
      .at(0, GANTRY, 0);
    const gantry = part(
      'Gantry',
      this.shapes.once(`gantry ${width}`, () => this.gantryShape(width, GANTRY)),
    ).at(0, 0, GANTRY_BEHIND);
    return part('HammerMachine')
      .add(gantry, arm)
      .animate([swinging('Hammer', swing, seconds)], { play: 'Swing', offset: phase });
  }

  /** The handle tapers towards the axle: where it passes the camera, it must hide little. */
  private hammerShape(length: number): Shape {
    const { trim } = this.palette;
    return join(
      drum(0.2, length, { top: 0.1, facets: 8, round: 0.02 })
        .at(0, -length, 0)
        .paint('#f0c08a')
        .fade('#d08a4a'),
      drum(0.2, GANTRY_BEHIND + 0.2, { facets: 10 })
        .turn(90, 0, 0)
        .at(0, 0, -0.2)
        .paint(trim),
      this.props.emblem().at(0, 0, -0.3),
      drum(0.34, 0.5, { top: 0.24, facets: 10 })
        .at(0, HAMMER_HEAD[1] / 2 - 0.15 - length, 0)
        .paint(trim),
      this.props.hammerHead().at(0, -length, 0),
    );
  }

  private gantryShape(width: number, height: number): Shape {
    const { frame, trim } = this.palette;
    const side = width / 2 + 0.4;
    return join(
      [-1, 1].flatMap((way) => [
        drum(0.33, height + 1.1, { top: 0.27, facets: 12, round: 0.08 })
          .at(way * side, -0.9, 0)
          .paint(frame),
        drum(0.5, 0.9, { top: 0.44, facets: 12, round: 0.12 })
          .at(way * side, -0.95, 0)
          .paint(trim),
        ball(0.44, 12)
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
      this.shapes.once(`block ${side}`, () => this.blockShape(side), 0.01),
    )
      .solid([{ kind: 'box', size: [BLOCK[0], BLOCK[1], 1.3], center: [0, BLOCK[1] / 2 + 0.04, 0] }], {
        moving: true,
        friction: 0,
      })
      .at(width / 2 + BLOCK[0] / 2 + 0.15, 0, 0);
    const housing = part(
      'Housing',
      this.shapes.once('housing', () => this.housingShape()),
    ).at(width / 2 + BLOCK[0] - 0.05, 0, 0);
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

  /** A piston on the right is turned round, so its block is turned back: the face looks at whoever comes. */
  private blockShape(side: 1 | -1): Shape {
    if (!this.props.block) throw new Error('This world has no block for its pistons');
    return join(
      this.props.block().turn(0, side > 0 ? 0 : 180, 0),
      drum(0.18, 3.4, { facets: 10 })
        .turn(0, 0, -90)
        .at(BLOCK[0] / 2 - 0.1, 0.78, 0)
        .paint('#e9edf5')
        .gloss(0.5),
      drum(0.38, 0.24, { facets: 14 })
        .turn(0, 0, -90)
        .at(BLOCK[0] / 2 - 0.04, 0.78, 0)
        .paint(this.palette.trim),
    );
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

  /** The ball bounces off it. */
  post(): Part {
    return part('Zhuzi', this.shapes.once('post', this.props.post, 0.012)).solid(
      [{ kind: 'cylinder', radius: POST, height: 1.4, center: [0, 0.7, 0] }],
      { restitution: 0.6, friction: 0 },
    );
  }

  /** Two small posts in a row along +z, the second larger, and a smooth wall of that length for the ball to slide along. */
  postRow(length: number): Part {
    const small = this.shapes.once('small post', this.props.post, 0.03);
    return part('Zhuzi row')
      .solid([{ kind: 'box', size: [POST, 1.4, length], center: [0, 0.7, length / 2] }], { friction: 0 })
      .add(
        part('Small', small)
          .at(0, 0, length * 0.36)
          .scale(0.45),
        part('Small', small)
          .at(0, 0, length * 0.64)
          .scale(0.64),
      );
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
