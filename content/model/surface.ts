import { Vector3 } from 'three';
import { type Meeting, Rays } from './rays';
import { join, type Shape } from './shape';

export interface Touch {
  point: Vector3;
  /** Outward, as smooth as the shape is. */
  normal: Vector3;
}

/** Shapes as something that rays can hit. */
export class Surface {
  private readonly rays: Rays;
  private readonly all: Shape;

  constructor(...shapes: Shape[]) {
    this.all = join(shapes);
    this.rays = new Rays(this.all.vertices.position, this.all.index);
  }

  /** The first thing a ray meets within reach, or null; the next ray changes the answer. `direction` has length 1. */
  meet(origin: Vector3, direction: Vector3, reach: number): Readonly<Meeting> | null {
    const { x, y, z } = direction;
    return this.rays.cast(origin.x, origin.y, origin.z, x, y, z, reach) ? this.rays.met : null;
  }

  /** Where a ray first touches the skin, or null. */
  hit(origin: Vector3, direction: Vector3): Touch | null {
    const meeting = this.meet(origin, direction, Infinity);
    if (!meeting) return null;
    const normal = new Vector3();
    const corner = new Vector3();
    for (const vertex of this.all.index.subarray(meeting.triangle * 3, meeting.triangle * 3 + 3))
      normal.add(corner.fromArray(this.all.vertices.normal, vertex * 3));
    return {
      point: origin.clone().addScaledVector(direction, meeting.distance),
      normal: normal.normalize(),
    };
  }
}
