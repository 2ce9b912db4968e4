/*
 * Checks ray casts on a joined mesh of balls against the exact distance to ideal spheres, then
 * checks that a ray starting inside a ball reports the back of its surface.
 */
import { Vector3 } from 'three';
import { expect, it } from 'vitest';
import { dice } from './random';
import { ball } from './solids';
import { Surface } from './surface';

it('finds what a ray meets first, and nothing beyond its reach', () => {
  const random = dice(5);
  const spot = () => new Vector3(random(-9, 9), random(-9, 9), random(-9, 9));
  const places = Array.from({ length: 60 }, spot);
  const surface = new Surface(...places.map((at) => ball(1, 48).at(at.x, at.y, at.z)));
  for (const place of places) {
    const from = spot().setY(30);
    const way = place.clone().sub(from).normalize();
    // Exact distance to each unit sphere: `along` leads to the point of the ray nearest the
    // centre, `half` is the squared half chord. A centre 20 straight ahead gives 1 - 400 + 400 =
    // 1, so the distance is 19.
    const distances = places.map((at) => {
      const along = at.clone().sub(from).dot(way);
      const half = 1 - at.distanceToSquared(from) + along * along;
      return half > 0 ? along - Math.sqrt(half) : Number.POSITIVE_INFINITY;
    });
    const nearest = Math.min(...distances);
    const met = surface.meet(from, way, 100);
    expect(met?.inside).toBe(false);
    expect(Math.abs(met!.distance - nearest)).toBeLessThan(0.3); // a ball of triangles is a little smaller
    expect(surface.meet(from, way, nearest - 0.01)).toBeNull();
  }
});

it('tells the back of a surface from its front', () => {
  const surface = new Surface(ball(1, 48));
  expect(surface.meet(new Vector3(), new Vector3(0, 1, 0), 2)?.inside).toBe(true);
});
