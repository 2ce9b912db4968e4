import { type Area, CrossSection } from '../kit/bits';
import { polygon, stroke } from '../plan/lines';
import { type Plan, REACH, type Street } from '../plan/Plan';

/** Out and in again: every corner between two streets gets a round kerb. */
const soft = (area: Area, by: number): Area =>
  area.offset(by, 'Round', 2, 24).offset(-by, 'Round', 2, 24).simplify(0.03);

/** What lies where, seen from above. */
export interface Areas {
  /** All that isn't open water. */
  land: Area;
  roads: Area;
  squares: Area;
  pavement: Area;
  /** A warm edge along the houses. */
  edge: Area;
  lawn: Area;
  /** Without what flows under streets. */
  water: Area;
}

export function areasOf({ streets, waters, squares: places, paved }: Plan): Areas {
  const all = CrossSection.square([REACH * 2 + 60, REACH * 2 + 60], true);
  const wide = (grow: (street: Street) => number) =>
    CrossSection.union(streets.map((street) => stroke(street.line, grow(street))));
  const roads = soft(
    wide(({ width }) => width),
    3.5,
  );
  const walks = soft(
    wide(({ width, walk }) => width + walk * 2),
    2,
  );
  const waterways = CrossSection.union(waters.map(polygon)).intersect(all);
  const water = waterways.subtract(walks);
  const squares = places.length ? CrossSection.union(places.map(polygon)) : CrossSection.square([0, 0]);
  // Where houses stand shoulder to shoulder the pavement runs under them.
  const deep = wide(({ width, walk }) => width + walk * 2 + 19).intersect(
    CrossSection.union(paved.map(polygon)),
  );
  const forFeet = walks.add(squares).add(deep.subtract(waterways)).subtract(roads);
  const border = walks
    .add(squares)
    .subtract(roads.offset(0.5, 'Round', 2, 12))
    .subtract(walks.add(squares).offset(-0.5, 'Miter'));
  const land = all.subtract(water);
  return {
    land,
    roads,
    squares: squares.subtract(roads),
    pavement: forFeet.subtract(squares).subtract(border),
    edge: border.subtract(squares).subtract(roads),
    lawn: land.subtract(roads).subtract(forFeet),
    water,
  };
}
