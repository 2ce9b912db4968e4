import { join, type Shape, shade, thin } from '#content/model';

/** Makes each shape once, shaded in its corners and with no more triangles than one sees. */
export class ShapeStore {
  private readonly shapes = new Map<string, Shape>();

  once(key: string, make: () => Shape, error = 0.006): Shape {
    const known = this.shapes.get(key);
    if (known) return known;
    const shape = thin(shade(make(), { reach: 0.85, rays: 18, drop: true }), error);
    this.shapes.set(key, shape);
    return shape;
  }
}

/** For tests and all others who only want to know what is solid. */
export class NothingToSee extends ShapeStore {
  override once(): Shape {
    return join();
  }
}
