import { type Part, part } from '#content/model';
import { HOOP_RADIUS, type Props } from './props';
import type { ShapeStore } from './ShapeStore';

/** What one rolls through: the world's looks in turns, all so low that the camera looks over them. */
export class Hoops {
  private made = 0;

  constructor(
    private readonly props: Props,
    private readonly shapes: ShapeStore,
  ) {}

  next(): Part {
    const look = this.made++ % this.props.hoops.length;
    const size = 2 * HOOP_RADIUS;
    return part('Hoop')
      .trigger([{ kind: 'box', size: [size, size, 0.3], center: [0, HOOP_RADIUS, 0] }])
      .add(part('Ring', this.shapes.once(`hoop ${look}`, this.props.hoops[look], 0.012)));
  }
}
