import { ball, extrude, join, type Part, part, pipe, ring, type Shape, star } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import type { Palette } from './palette';
import type { ShapeStore } from './ShapeStore';

const RADIUS = 1.5;
const THICK = 0.17;
const ROUND = 360;
const PETALS = 8;
/** How deep the heart's tip lies under the road, so that a ball fits between its sides. */
const SUNK = 0.95;
const CREAM = '#fffaf2';

/** What one rolls through: a new look each time, and all so low that the camera looks over them. */
export class Hoops {
  private readonly looks = [this.candy, this.heart, this.lamps, this.flower];
  private made = 0;

  constructor(
    private readonly palette: Palette,
    private readonly shapes: ShapeStore,
  ) {}

  next(): Part {
    const look = this.looks[this.made++ % this.looks.length];
    const hoop = part(
      'Ring',
      this.shapes.once(`hoop ${look.name}`, () => look.call(this)),
    );
    return part('Hoop')
      .trigger([{ kind: 'box', size: [2 * RADIUS, 2 * RADIUS, 0.3], center: [0, RADIUS, 0] }])
      .add(hoop);
  }

  private candy(): Shape {
    const { trim, danger } = this.palette;
    return join(
      Array.from({ length: 12 }, (_, i) => arc(i * 30, 30).paint(i % 2 ? CREAM : trim)),
      this.star(danger),
    );
  }

  private heart(): Shape {
    const points = Array.from({ length: 24 }, (_, i): Triple => {
      const angle = (i / 24) * 2 * Math.PI;
      const up =
        13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
      return [1.85 * Math.sin(angle) ** 3, (up + 17) * 0.118 - SUNK, 0];
    });
    const { danger } = this.palette;
    return join(
      pipe(points, THICK + 0.03, { steps: 40, facets: 7, closed: true })
        .paint(danger)
        .gloss(0.5),
      points.flatMap(([x, y], i) =>
        i % 2 || y < 0 ? [] : ball(0.12, 6).at(x, y, -THICK).paint(CREAM).glow(0.4),
      ),
    );
  }

  private lamps(): Shape {
    const { frame, trim } = this.palette;
    return join(
      arc(0, ROUND).paint(frame),
      Array.from({ length: 12 }, (_, i) =>
        ball(0.15, 7)
          .at(...onRing(i * 30 + 15), -THICK)
          .paint(i % 2 ? '#fff3b0' : '#ffffff')
          .glow(0.8),
      ),
      this.star(trim),
    );
  }

  private flower(): Shape {
    const { kerb, trim } = this.palette;
    const thick = THICK + 0.03;
    return join(
      Array.from({ length: PETALS }, (_, petal) => {
        const points = Array.from({ length: 7 }, (_, i): Triple => {
          const out = Math.sin((i / 6) * Math.PI) * 0.34 - 0.1;
          return [...onRing(((petal + i / 6) * ROUND) / PETALS, RADIUS + out), 0];
        });
        return [
          pipe(points, thick, { steps: 9, facets: 8 })
            .paint(kerb[petal % 2])
            .gloss(0.4),
          // Hides where two petals meet.
          ball(thick + 0.05, 12)
            .at(...points[0])
            .paint(trim)
            .gloss(0.5),
        ];
      }).flat(),
    );
  }

  private star(color: string): Shape {
    return extrude(star(0.42), 0.2)
      .at(0, 2 * RADIUS + 0.35, 0)
      .paint(color)
      .gloss(0.5);
  }
}

/** A place on the ring, `degrees` from its right side. */
function onRing(degrees: number, radius = RADIUS): [number, number] {
  const angle = (degrees * Math.PI) / 180;
  return [Math.cos(angle) * radius, Math.sin(angle) * radius + RADIUS + 0.05];
}

/** A part of the upright ring. */
const arc = (from: number, sweep: number): Shape =>
  ring(RADIUS, THICK, { sweep, steps: Math.ceil(sweep / 10), facets: 6 })
    .turn(90, 0, 0)
    .turn(0, 0, from)
    .at(0, RADIUS + 0.05, 0)
    .gloss(0.4);
