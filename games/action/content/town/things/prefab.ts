import { type Material, type Part, part, type Shape } from '#content/model';
import type { ShapeData } from '#engine/scene/schema';
import { CATALOGUE, CLEAR, finished, REACHES } from './catalogue';
import { GARDENS, HOUSES } from './houseList';
import { solidsOf } from './solids';

/** Landmarks take half of the haze, so that they show the way from anywhere. */
const FAR: Material = { name: 'far', fog: 0.5 };
/** Metres between a lone house and those who walk around it. */
const ROUND = 1;

/** A thing of the town as the game loads it: plainer versions for further away, and what one bumps into. */
export function prefab(name: string): Part {
  const { kind } = CATALOGUE[name];
  const versions = Object.entries(finished(CATALOGUE[name]));
  const reaches = REACHES[kind] as Record<string, number>;
  const whole = part(name);
  let from = CLEAR[kind] ?? 0;
  for (const [detail, shape] of versions) {
    const version = part(detail, shape, kind === 'landmark' ? FAR : undefined);
    version.extras.range = [from, reaches[detail]];
    from = reaches[detail];
    whole.add(version);
  }
  const near: Shape = versions[0][1];
  makeSolid(whole, solidsOf(name, near), name in HOUSES);
  if (name in HOUSES) {
    // Police walk around it. Houses in a row share one way, which the plan knows.
    whole.add(part('blockRoads'));
    if (name in GARDENS) whole.add(wayRound(HOUSES[name].size));
  }
  return whole;
}

function makeSolid(whole: Part, shapes: ShapeData[], apart: boolean): void {
  if (shapes.length === 1 && !apart) whole.solid(shapes);
  else if (shapes.length)
    whole.add(part('collisions').add(shapes.map((shape, i) => part(`solid${i}`).solid([shape]))));
}

function wayRound([width, depth]: readonly number[]): Part {
  const [x, z] = [width / 2 + ROUND, depth / 2 + ROUND];
  const corners = [
    [x, z],
    [x, -z],
    [-x, -z],
    [-x, z],
  ];
  return part('Bound').add(corners.map(([x, z], i) => part(`${i}`).at(x, 0, z)));
}
