import { dice } from '#content/model';
import { bearing, beside, cross, distance, lengthOf, links, parallel, type Spot, stepAt } from './lines';
import type { District, Plan, Side } from './Plan';

/** A house's stretch of the street, in metres from the street's beginning. */
interface Plot {
  from: number;
  to: number;
  fence: string;
}

/** Metres that the deer needs to pass. */
const PASSAGE = 0.8;

/** Houses shoulder to shoulder along all streets, as the district wants them. */
export function buildRows(plan: Plan): void {
  const roll = dice(11);
  let last = '';
  let row = 0;
  for (const side of plan.sides) {
    row++;
    const gardens: Plot[][] = [];
    for (let gone = 2; gone < lengthOf(side.street.line) - 2; ) {
      const district = districtAt(plan, side, gone);
      const house = district && choose(plan, side, gone, district, last, roll);
      if (!house) {
        row++;
        gone += district ? 1.5 : 4;
        continue;
      }
      const { at, turn } = plot(plan, side, gone, house, district)!;
      const { gap = 0 } = district;
      plan.put(house, at, turn, gap ? {} : { row });
      last = house;
      const wide = plan.sizeOf(house)[0] + gap;
      if (district.fence) {
        const plot = { from: gone, to: gone + wide, fence: district.fence };
        if (gardens.at(-1)?.at(-1)?.to === gone) gardens.at(-1)!.push(plot);
        else gardens.push([plot]);
      }
      gone += wide;
    }
    for (const neighbours of gardens) fence(plan, side, neighbours);
  }
}

function districtAt(plan: Plan, { street, side }: Side, gone: number): District | undefined {
  const district = plan.districtAt(beside(stepAt(street.line, gone), side * (street.width / 2 + 8)));
  return district?.houses.length ? district : undefined;
}

/** One of five, drawn by lot, that has room there and isn't like its neighbour. */
function choose(
  plan: Plan,
  side: Side,
  gone: number,
  district: District,
  last: string,
  roll: ReturnType<typeof dice>,
): string | undefined {
  const wanted = district.houses.filter((house) => house !== last);
  const start = Math.floor(roll(0, wanted.length));
  return [...wanted.slice(start), ...wanted.slice(0, start)].slice(0, 5).find((house) => {
    const place = plot(plan, side, gone, house, district);
    return place && plan.fits(house, place.at, { turn: place.turn, margin: 0.05 });
  });
}

function plot(
  plan: Plan,
  { street, side }: Side,
  gone: number,
  house: string,
  { garden = 0 }: District,
): { at: Spot; turn: number } | null {
  const [width, depth] = plan.sizeOf(house);
  if (gone + width > lengthOf(street.line)) return null;
  const step = stepAt(street.line, gone + width / 2);
  // On the inside of a bend corners would stand on the pavement.
  const bend =
    Math.abs(cross(stepAt(street.line, gone + 0.1).ahead, stepAt(street.line, gone + width - 0.1).ahead)) *
    width *
    0.16;
  const at = beside(step, side * (street.width / 2 + street.walk + garden + depth / 2 + bend));
  return { at, turn: bearing(step.ahead) + side * 90 };
}

/** One fence for all neighbours, with a way to each door. It joins nothing else: wherever it ends, the deer gets through. */
function fence(plan: Plan, { street, side }: Side, plots: Plot[]): void {
  const [{ fence, from }] = plots;
  const [long] = plan.sizeOf(fence);
  const aside = side * (street.width / 2 + street.walk + 0.35);
  const doors = plots.map((plot) => beside(stepAt(street.line, (plot.from + plot.to) / 2), aside));
  const pieces = links(parallel(street.line, aside, from, plots.at(-1)!.to), long)
    .map(({ at, ahead }) => ({ at, turn: bearing(ahead) + 90 }))
    .filter(({ at, turn }) => plan.fits(fence, at, { turn, margin: PASSAGE, clear: 0 }))
    .filter(({ at }) => doors.every((door) => distance(door, at) > long / 2));
  for (const { at, turn } of pieces) plan.put(fence, at, turn);
}
