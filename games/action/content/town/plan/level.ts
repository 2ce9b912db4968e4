import type { Spot } from './lines';
import type { Footprint, Placement, Plan } from './Plan';

/** A node of the file in which the game finds its levels. Vectors are texts, "x,y,z". */
export interface LevelNode {
  name: string;
  position: string;
  euler: string;
  scale: string;
  prefabName?: string;
  child?: LevelNode[];
}

/** Metres between a row of houses and those who walk around it. */
const ROUND = 1.2;
/** One way point for this many houses. */
const EVERY = 3;

const text = (values: number[], digits = 2): string =>
  values.map((value) => Number(value.toFixed(digits)) + 0).join();

export const node = (
  name: string,
  more: { at?: number[]; euler?: number[]; size?: number; prefab?: string; child?: LevelNode[] } = {},
): LevelNode => ({
  name,
  position: text(more.at ?? [0, 0, 0]),
  euler: text(more.euler ?? [0, 0, 0], 1),
  scale: text([more.size ?? 1, more.size ?? 1, more.size ?? 1]),
  ...(more.prefab && { prefabName: more.prefab }),
  ...(more.child && { child: more.child }),
});

export const placed = ({ prefab, name, at, turn, size }: Placement): LevelNode =>
  node(name, { prefab, at, euler: [0, turn, 0], size });

/** Police look for a way round what is called so. */
export const house = (thing: Placement): LevelNode => placed({ ...thing, name: `Building_${thing.name}` });

/** Houses wall to wall, and the way around all of them. */
export function rows(plan: Plan, feet: Record<string, Footprint>): LevelNode[] {
  const rows = new Map<number, Placement[]>();
  for (const thing of plan.things)
    if (thing.row !== undefined) rows.set(thing.row, [...(rows.get(thing.row) ?? []), thing]);
  return [...rows.values()].map((houses, i) =>
    node(`Row_${i + 1}`, { child: [...houses.map(house), wayAround(houses, feet)] }),
  );
}

function wayAround(houses: Placement[], feet: Record<string, Footprint>): LevelNode {
  const corner = ({ prefab, at, turn }: Placement, side: number, front: number): Spot => {
    const [width, depth] = feet[prefab];
    const angle = (turn * Math.PI) / 180;
    const [x, z] = [side * (width / 2 + (side ? ROUND : 0)), front * (depth / 2 + ROUND)];
    return [
      at[0] + x * Math.cos(angle) + z * Math.sin(angle),
      at[2] - x * Math.sin(angle) + z * Math.cos(angle),
    ];
  };
  const [first, last] = [houses[0], houses.at(-1)!];
  const between = houses.slice(1, -1).filter((_, i) => i % EVERY === EVERY - 1);
  // Which of its sides looks away from the row.
  const outward = (house: Placement, other: Placement | undefined): number => {
    if (!other) return 1;
    const [a, b] = [corner(house, 1, 0), corner(house, -1, 0)];
    const away = ([x, z]: Spot) => Math.hypot(x - other.at[0], z - other.at[2]);
    return away(a) > away(b) ? 1 : -1;
  };
  const start = outward(first, houses[1]);
  const end = houses.length > 1 ? outward(last, houses.at(-2)) : -start;
  const ring: Spot[] = [
    corner(first, start, 1),
    ...between.map((house) => corner(house, 0, 1)),
    corner(last, end, 1),
    corner(last, end, -1),
    ...between.reverse().map((house) => corner(house, 0, -1)),
    corner(first, start, -1),
  ];
  return node('Bound', {
    child: ring.map(([x, z], i) => node(`${i}`, { prefab: 'wayPoint', at: [x, first.at[1], z] })),
  });
}
