import { join, type Part, part, Shape, thin } from '#content/model';
import type { ShapeData, Triple } from '#engine/scene/schema';
import { groundShade, SHADE, SHADE_REACH } from '../kit/groundShade';
import { CATALOGUE, finished, REACHES } from './catalogue';
import { GARDENS, HOUSES } from './houseList';
import { canopies } from './houses';
import { FADING, FAR } from './looks';
import { MOVING } from './motion';
import { SLOPES, solidsOf } from './solids';

/** Metres between a lone house and those who walk around it. */
const ROUND = 1;
/** Besides trees: what reaches over the deer, or is so slim that the camera passes through it. */
const FADES = /^(Parasol|Building_2[34]|Bunting|Stop|Lamp|Signal|Sunflower|Windsock|Bush|RoseBush)/;

/** A thing of the town as the game loads it: plainer versions for further away, and what one bumps into. */
export function prefab(name: string): Part {
  const { kind } = CATALOGUE[name];
  const versions = Object.entries(finished(CATALOGUE[name]));
  const reaches = REACHES[kind] as Record<string, number>;
  const whole = part(name).switchesAsOne();
  let from = 0;
  for (const [detail, shape] of versions) {
    const version = part(detail, shape, kind === 'landmark' ? FAR : undefined);
    version.extras.range = [from, reaches[detail]];
    from = reaches[detail];
    whole.add(version);
  }
  if (kind === 'tree' || FADES.test(name)) fading(whole.find('near')!);
  const canopy = name in HOUSES ? canopies(HOUSES[name]) : [];
  if (canopy.length) {
    const one = fading(part('canopy', thin(join(canopy), 0.012)));
    one.extras.range = [0, reaches.near];
    whole.add(one);
  }
  const motion = MOVING[name]?.();
  if (motion) whole.add(motion);
  const near: Shape = versions[0][1];
  const solids = solidsOf(name, near);
  if (!(name in SLOPES)) shadeGround(whole, solids[0], name in HOUSES);
  makeSolid(whole, solids, name in HOUSES);
  if (name in HOUSES) {
    // Police walk around it. Houses in a row share one way, which the plan knows.
    whole.add(part('blockRoads'));
    if (name in GARDENS) whole.add(wayRound(HOUSES[name].size));
  }
  return whole;
}

/** Shadows are cast by the plainer versions anyway; saying so saves a draw call. */
function fading(near: Part): Part {
  near.material = FADING;
  return near.shadow(false);
}

/** The prefab itself shows the shade that it stands in. */
function shadeGround(whole: Part, lowest: ShapeData | undefined, hollow: boolean): void {
  const outline = lowest && outlineOf(lowest);
  if (!outline) return;
  const { size, center, round } = outline;
  if (center[1] - size[1] / 2 > 0.3 || size[1] < 0.4) return;
  const out = Math.min(1.15, 0.35 + size[1] * 0.25);
  whole.shape = groundShade(size[0], size[2], { out, hollow, round }).at(center[0], 0, center[2]);
  whole.material = SHADE;
  whole.extras.range = [0, SHADE_REACH];
  whole.shadow(false, false);
}

/** Boxes are square, unless they are as slim as a post; convex shapes at the ground are cones. */
function outlineOf(shape: ShapeData): { size: Triple; center: Triple; round: boolean } | undefined {
  if (shape.kind === 'convex') {
    const corners = shape.points.flat();
    return { ...Shape.of({ position: corners, normal: corners }).bounds(), round: true };
  }
  if (shape.kind !== 'box' || !shape.center) return undefined;
  return { size: shape.size, center: shape.center, round: shape.size[0] < 1 && shape.size[2] < 1 };
}

function makeSolid(whole: Part, solids: ShapeData[], apart: boolean): void {
  if (solids.length === 1 && !apart) whole.solid(solids);
  else if (solids.length)
    whole.add(part('collisions').add(solids.map((shape, i) => part(`solid${i}`).solid([shape]))));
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
