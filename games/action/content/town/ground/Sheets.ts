import { Color } from 'three';
import { type Paint, Shape } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { type Area, triangulate } from '../kit/bits';
import { GROUND } from '../kit/palette';

/** Flat pieces and small walls, collected tile by tile. */
export class Sheets {
  private readonly position: number[] = [];
  private readonly normal: number[] = [];
  private readonly color: number[] = [];
  private readonly gloss: number[] = [];
  private readonly index: number[] = [];
  private readonly paint = new Color();

  get empty(): boolean {
    return !this.index.length;
  }

  /** Corners in either order; seen from where the normal points. */
  quad(corners: [number, number, number][], normal: [number, number, number], paint: Paint, gloss = 0): void {
    const [a, b, c] = corners;
    const turn = [0, 1, 2].reduce((sum, i) => {
      const [j, k] = [(i + 1) % 3, (i + 2) % 3];
      return sum + normal[i] * ((b[j] - a[j]) * (c[k] - a[k]) - (b[k] - a[k]) * (c[j] - a[j]));
    }, 0);
    const start = this.position.length / 3;
    this.paint.set(paint);
    for (const corner of turn < 0 ? [...corners].reverse() : corners) {
      this.position.push(...corner);
      this.normal.push(...normal);
      this.color.push(this.paint.r, this.paint.g, this.paint.b);
      this.gloss.push(gloss, 0);
    }
    for (let i = 2; i < corners.length; i++) this.index.push(start, start + i - 1, start + i);
  }

  area(area: Area, y: number, paint: Paint, gloss = 0): void {
    const polygons = area.toPolygons();
    if (!polygons.length) return;
    const start = this.position.length / 3;
    this.paint.set(paint);
    for (const [x, z] of polygons.flat()) {
      this.position.push(x, y, z);
      this.normal.push(0, 1, 0);
      this.color.push(this.paint.r, this.paint.g, this.paint.b);
      this.gloss.push(gloss, 0);
    }
    // The map has z where paper has y, so what turns left there turns right here.
    for (const [a, b, c] of triangulate(polygons)) this.index.push(start + a, start + c, start + b);
  }

  /** Seen from both sides; it grows out of the lawn's own colour and light. */
  blade(a: Triple, b: Triple, tip: Triple, paint: Paint): void {
    const start = this.position.length / 3;
    for (const corner of [a, b, tip]) {
      this.paint.set(corner === tip ? paint : GROUND.lawn);
      this.position.push(...corner);
      this.normal.push(0, 1, 0);
      this.color.push(this.paint.r, this.paint.g, this.paint.b);
      this.gloss.push(0, 0);
    }
    this.index.push(start, start + 1, start + 2, start, start + 2, start + 1);
  }

  shape(): Shape {
    const { position, normal, color } = this;
    const { vertices, index } = Shape.of({ position, normal, color }, this.index);
    return new Shape({ ...vertices, effect: Float32Array.from(this.gloss) }, index);
  }
}
