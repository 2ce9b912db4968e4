import { box, clip, drum, extrude, join, type Part, part, ring, type Shape, star } from '#content/model';
import type { Deck } from '../course/pieces';
import { swinging, turning } from './machines';
import type { Palette } from './palette';
import type { ShapeStore } from './ShapeStore';

/** How high a seesaw's pivot lies above the road. */
const PIVOT = 0.6;

/** Ground that moves; each deck begins at its origin and runs along +z. */
export class Decks {
  constructor(
    private readonly palette: Palette,
    private readonly shapes: ShapeStore,
  ) {}

  make(deck: Deck, length: number, width: number): Part {
    if (deck.move === 'rock') return this.rocking(length, width, deck.degrees, deck.seconds, deck.phase);
    if (deck.move === 'drift') return this.drifting(length, width, deck.reach, deck.seconds, deck.phase);
    if (deck.move === 'trapdoor') return this.trapdoor(length, width);
    if (deck.move === 'seesaw') return this.seesaw(length, width);
    return this.spinning(length, deck.seconds);
  }

  private rocking(length: number, width: number, degrees: number, seconds: number, phase: number): Part {
    const platform = this.raft(length, width).at(0, 0, length / 2);
    return part('Rocker')
      .add(platform)
      .animate([swinging(platform.name, degrees, seconds)], { play: 'Swing', offset: phase });
  }

  private drifting(length: number, width: number, reach: number, seconds: number, phase: number): Part {
    const platform = this.raft(length, width).at(0, 0, length / 2);
    const drift = clip(
      'Drift',
      seconds,
      {
        [platform.name]: {
          at: [
            [0, [-reach, 0, 0]],
            [seconds / 2, [reach, 0, 0]],
            [seconds, [-reach, 0, 0]],
          ],
        },
      },
      { loop: true },
    );
    return part('Ferry').add(platform).animate([drift], { play: 'Drift', offset: phase });
  }

  private raft(length: number, width: number): Part {
    const shape = this.shapes.once(`raft ${length} ${width}`, () => {
      const { frame, trim, arrow } = this.palette;
      return join(
        box(width, 0.6, length - 0.12, { round: 0.24, steps: 2 })
          .at(0, -0.31, 0)
          .paint(frame)
          .gloss(0.25),
        box(width - 0.7, 0.1, length - 0.8, { round: 0.04, steps: 1 })
          .at(0, -0.04, 0)
          .paint('#fff6e6')
          .gloss(0.3),
        [-1, 1].map((side) =>
          box(0.18, 0.12, length - 0.7, { round: 0.05, steps: 1 })
            .at(side * (width / 2 - 0.26), -0.03, 0)
            .paint(trim)
            .gloss(0.4),
        ),
        extrude(star(Math.min(width, length) * 0.24), 0.04, { bevel: 0.01, steps: 1 })
          .turn(-90, 0, 0)
          .at(0, 0.008, 0)
          .paint(arrow),
        drum(0.4, 0.7, { top: 0.7, facets: 14 }).at(0, -1.2, 0).paint(trim),
      );
    });
    return part('Platform', shape).solid(
      [{ kind: 'box', size: [width, 0.6, length - 0.1], center: [0, -0.3, 0] }],
      { moving: true },
    );
  }

  private seesaw(length: number, width: number): Part {
    const angle = Math.asin((2 * PIVOT) / length);
    const long = length - 0.3;
    const plank = this.shapes.once(`plank ${length} ${width}`, () => {
      const { frame, trim, arrow } = this.palette;
      const boards = Math.round(length / 1.2);
      return join(
        Array.from({ length: boards }, (_, i) =>
          box(width, 0.3, long / boards - 0.04, { round: 0.1, steps: 1 })
            .at(0, -0.15, ((i + 0.5) / boards - 0.5) * long)
            .paint(i % 2 ? '#fff4e2' : arrow)
            .gloss(0.3),
        ),
        [-1, 1].map((side) =>
          box(0.2, 0.4, long, { round: 0.08, steps: 1 })
            .at(side * (width / 2 - 0.1), -0.1, 0)
            .paint(frame),
        ),
        drum(0.24, width + 0.5, { facets: 14 })
          .turn(0, 0, 90)
          .at(width / 2 + 0.25, -0.3, 0)
          .paint(trim)
          .gloss(0.4),
      );
    });
    const foot = this.shapes.once(`fulcrum ${width}`, () => {
      const { frame, trim } = this.palette;
      return join(
        [-1, 1].map((side) =>
          drum(0.75, 1.5, { top: 0.3, facets: 14, round: 0.12 })
            .at(side * (width / 2 + 0.3), -1.6, 0)
            .paint(frame)
            .fade(trim, -0.4, -1.5),
        ),
      );
    });
    const limit = (angle * 180) / Math.PI;
    return part('Seesaw').add(
      part('Fulcrum', foot).at(0, PIVOT, length / 2),
      part('Platform', plank)
        .at(0, PIVOT, length / 2)
        .turn(-limit, 0, 0)
        // A little heavier on the near side, so that it comes back.
        .solid([{ kind: 'box', size: [width, 0.3, long], center: [0, -0.15, -0.12] }])
        .body({
          mass: 4,
          gravity: [0, -25, 0],
          angularDamping: 1.2,
          hinge: { axis: [1, 0, 0], min: 0, max: 2 * limit },
        }),
    );
  }

  /** Trembles when touched, tips, and comes back up for the next try. */
  private trapdoor(length: number, width: number): Part {
    const shape = this.shapes.once(`door ${length} ${width}`, () => {
      const { danger, trim } = this.palette;
      const planks = Math.round(length / 0.8);
      return join(
        Array.from({ length: planks }, (_, i) =>
          box(width, 0.3, length / planks - 0.05, { round: 0.1, steps: 1 })
            .at(0, -0.16, ((i + 0.5) * length) / planks)
            .paint(i % 2 ? danger : '#fff4e2')
            .gloss(0.3),
        ),
        drum(0.2, width + 0.5, { facets: 12 })
          .turn(0, 0, 90)
          .at(width / 2 + 0.25, -0.2, 0.1)
          .paint(trim)
          .gloss(0.4),
      );
    });
    const solid = part('Platform 1', shape).solid(
      [{ kind: 'box', size: [width, 0.3, length - 0.05], center: [0, -0.15, length / 2] }],
      { moving: true },
    );
    // Push balls notice triggers only.
    const feeler = part('Platform 1').trigger([
      { kind: 'box', size: [width - 0.4, 0.5, length - 0.6], center: [0, 0.3, length / 2] },
    ]);
    const tip = clip('HingePlatform', 3.4, {
      Leaf: {
        turn: [
          [0, [0, 0, 0]],
          [0.3, [0, 0, 0]],
          [0.4, [1.5, 0, 0]],
          [0.5, [-0.5, 0, 0]],
          [0.6, [2, 0, 0]],
          [0.7, [0, 0, 0]],
          [1.15, [78, 0, 0], 'in'],
          [1.9, [74, 0, 0]],
          [3.1, [-2, 0, 0]],
          [3.4, [0, 0, 0]],
        ],
      },
    });
    return part('Trapdoor').add(part('Leaf').add(solid, feeler)).animate([tip]);
  }

  /** A round table on a pillar, its middle at the origin. */
  table(diameter: number): Shape {
    const radius = diameter / 2;
    return this.shapes.once(`table ${diameter}`, () => {
      const { frame, trim, roads, arrow } = this.palette;
      return join(
        drum(radius - 0.06, 0.8, { facets: 40, round: 0.22 })
          .at(0, -0.82, 0)
          .paint(frame)
          .gloss(0.2),
        Array.from({ length: 12 }, (_, i) =>
          wedge(radius - 0.5, 30)
            .turn(0, i * 30, 0)
            .paint(roads[0].tiles[i % 2])
            .gloss(0.3),
        ),
        ring(radius - 0.42, 0.07, { steps: 40, facets: 6 })
          .at(0, -0.02, 0)
          .paint(trim)
          .gloss(0.4),
        extrude(star(radius * 0.3), 0.04, { bevel: 0.01, steps: 1 })
          .turn(-90, 0, 0)
          .at(0, 0.01, 0)
          .paint(arrow),
        drum(0.9, 16, { facets: 14, split: 4 })
          .at(0, -17, 0)
          .paint(this.palette.leg[0])
          .fade(this.palette.leg[1], -2, -14),
      );
    });
  }

  private spinning(diameter: number, seconds: number): Part {
    const radius = diameter / 2;
    const shape = this.table(diameter);
    const table = part('Yuan', shape)
      .solid([{ kind: 'cylinder', radius: radius - 0.04, height: 0.8, center: [0, -0.4, 0] }], {
        moving: true,
      })
      .at(0, 0, radius);
    return part('Turntable')
      .add(table)
      .animate([turning('Yuan', seconds)], { play: 'Turn' });
  }
}

/** A slice of a disc, lying flat with its tip on the origin. */
function wedge(radius: number, degrees: number): Shape {
  const points: [number, number][] = [[0.02, 0]];
  for (let i = 0; i <= 4; i++) {
    const angle = ((i / 4) * degrees * Math.PI) / 180;
    points.push([Math.cos(angle) * radius, Math.sin(angle) * radius]);
  }
  return extrude(points, 0.04, { bevel: 0 }).turn(-90, 0, 0).at(0, -0.02, 0);
}
