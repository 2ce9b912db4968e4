import { join, type Part, part, type Shape, shade, thin } from '#content/model';
import { FAR } from '../nature';

/** Landmarks are looked at from afar: shade in broad strokes, few triangles. */
export const built = (...shapes: (Shape | Shape[])[]): Shape =>
  thin(shade(join(...shapes), { reach: 1.6, rays: 16 }), 0.015);

export const landmark = (name: string, shape: Shape): Part => part(name, shape, FAR).shadow(false);
