import { bearing, beside, distance, inside, links, nearest, parallel, steps } from './lines';
import { type Plan, REACH } from './Plan';

const TREE = /Tree|Blossom|Amber|Poplar|Palm/;

/** Lamps, trees, benches at the kerb. */
export function lineKerbs(plan: Plan): void {
  const { junctions } = plan;
  for (const { street, side } of plan.sides) {
    const { line, width, walk, kerb, every, closed } = street;
    if (!kerb.length) continue;
    const first = side > 0 ? 0 : Math.floor(kerb.length / 2);
    for (const [i, step] of steps(line, every, closed ? 0 : every).entries()) {
      const at = beside(step, side * (width / 2 + Math.min(1.05, walk / 2)));
      if (junctions.some((junction) => distance(junction.at, at) < 13) || plan.inWater(at, 1)) continue;
      const prefab = kerb[(i + first) % kerb.length];
      if (!plan.fits(prefab, at, { clear: width / 2 })) continue;
      plan.put(prefab, at, bearing(step.ahead) + (side > 0 ? -90 : 90));
      if (TREE.test(prefab)) plan.pits.push({ at, ahead: step.ahead });
    }
  }
}

/** A parapet wherever a pavement's edge runs over water. */
export function lineBridges(plan: Plan, prefab: string): void {
  for (const { street, side } of plan.sides) {
    const edge = parallel(street.line, side * (street.width / 2 + street.walk - 0.3));
    for (const { at, ahead } of links(edge, 2))
      if (plan.inWater(at)) plan.put(prefab, at, bearing(ahead) + 90);
  }
}

/** Ways out of the water, `every` few metres. */
export function lineShores(plan: Plan, prefab: string, every: number): void {
  for (const spots of plan.waters)
    for (const step of steps([...spots, spots[0]], every)) {
      const side = inside(spots, beside(step, 0.5)) ? 1 : -1;
      const away = side * 1.5;
      const [x, z] = beside(step, away * 2.5);
      const isWet = plan.inWater(beside(step, -away));
      if (isWet || Math.max(Math.abs(x), Math.abs(z)) > REACH - 8 || !plan.inWater([x, z])) continue;
      if (plan.streets.some(({ line, width, walk }) => nearest(line, step.at).away < width / 2 + walk + 2.5))
        continue;
      if (!plan.isFree(beside(step, -away), 2.4)) continue;
      plan.put(prefab, step.at, bearing(step.ahead) - side * 90);
    }
}
