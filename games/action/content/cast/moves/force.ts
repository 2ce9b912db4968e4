import type { Pose, Row, Table } from '#content/model';
import { gallop, idle4, topple, walk4 } from './fourLegs';
import { run, walk } from './gaits';
import { people } from './people';

// biome-ignore format: one row, one moment
/** All parts but the tool back to the stance. */
const REST_ALL: Pose = Object.fromEntries(['hips', 'chest', 'head', 'armL', 'armR', 'handL', 'handR', 'shift', 'squash', 'footL', 'footR', 'earL', 'earR'].map((part) => [part, [0, 0, 0, 0]]));
// biome-ignore format: one row, one moment
export const sheep: Record<string, Table> = {
  idle: { ...people.idle, rows: [...people.idle.rows, [0, { toolR: [-50, 0, 0] }], [0.2, { toolR: [-62, 0, 0] }]] },
  atted: people.atted2,
  die: { ...people.die, rows: [...people.die.rows, [0.3, { toolR: [-90, 0, 0] }], [0.5, { toolR: [-20, 0, 40] }]] },
  /** On patrol, baton on the shoulder. */
  walk: { ...walk, rows: [...walk.rows, [0.14, { toolR: [-104, 0, 0] }], [0.39, { toolR: [-118, 0, 0] }]] },
  run: { ...run, rows: [...run.rows, [0.2, { toolR: [-50, 0, 0] }], [0.42, { toolR: [-86, 0, 0] }]] },
  /** Winds up until it almost falls over backwards, then all of it comes down. */
  att: { seconds: 0.75, rows: [
    [0, { toolR: [-50, 0, 0] }],
    [0.36, { hips: [-6, 24, 0], chest: [-22, 20, 0], head: [4, -30, 0], armR: [-10, 0, 112], handR: [0, 0, 14], toolR: [-84, 0, 0], armL: [-60, 0, 10], shift: [0, 0.0, -0.06], squash: [0.1], footL: [0, 0.12, 0.08, -20] }, 'out'],
    [0.50, { hips: [12, -20, 0], chest: [34, -26, 0], head: [-22, 24, 0], armR: [-64, 0, -6], handR: [0, 0, 0], toolR: [38, 0, 0], armL: [50, 0, 30], shift: [0, -0.11, 0.1], squash: [-0.14], footL: [0, 0, 0.2, 0], earL: [0, 0, 40], earR: [0, 0, 40] }, 'in', 'strike'],
    [0.60, { toolR: [6, 0, 0], chest: [26, -24, 0], squash: [0.03], earL: [0, 0, -20], earR: [0, 0, -20] }, 'out'],
    [0.70, { toolR: [20, 0, 0], squash: [-0.03] }],
    [0.94, { toolR: [-62, 0, 0] }],
    [1, { ...REST_ALL, toolR: [-50, 0, 0] }],
  ] },
};

// biome-ignore format: one row, one moment
const AIM: Pose = { armR: [-76, 0, -26], handR: [0, 0, 0], toolR: [0, 0, 0], armL: [-72, -34, -20], chest: [0, 12, 0], head: [4, -12, 8] };
/** At ease with a weapon: the tool stays level whatever the arm does. */
// biome-ignore format: one row, one moment
const low = (table: Table, nod: number): Table => ({ ...table, rows: [...table.rows, [0, { toolR: [nod, 0, 0] }], [0.2, { toolR: [nod - 8, 0, 0] }]] });

// biome-ignore format: one row, one moment
export const rabbit: Record<string, Table> = {
  idle: low(people.idle, -58), die: people.die,
  walk: low(walk, -58), run: low(run, -20),
  /** Drops on one knee, holds its breath, and is thrown back by its own shot; the ears get there later. */
  att: { seconds: 1.2, rows: [
    [0.12, { shift: [0, 0.0, 0], squash: [0.08], armR: [-20, 0, 20], armL: [-20, 0, 20], earL: [0, 0, 14], earR: [0, 0, 14], fall: [0, 0.1, 0] }, 'out'],
    [0.28, { ...AIM, shift: [0, -0.16, 0], squash: [-0.06], fall: [0, 0, 0], footL: [0.02, 0, 0.2, 0], footR: [0.02, 0, -0.16, 40], hips: [6, 0, 0], earL: [20, 0, -10], earR: [20, 0, -10] }, 'in'],
    [0.36, { squash: [0.02], earL: [0, 0, 0], earR: [0, 0, 0] }],
    [0.56, { ...AIM, shift: [0, -0.16, 0] }, 'soft', 'shoot'],
    [0.62, { armR: [-88, 0, -20], toolR: [-34, 0, 0], chest: [-26, 12, 0], head: [-16, -10, 0], shift: [0, -0.1, -0.14], squash: [0.08], earL: [50, 0, -10], earR: [50, 0, -10] }, 'out'],
    [0.74, { ...AIM, shift: [0, -0.16, 0.0], squash: [-0.04], earL: [-40, 0, 0], earR: [-40, 0, 0] }],
    [0.84, { earL: [14, 0, 0], earR: [14, 0, 0], shift: [0, -0.12, 0], squash: [0] }],
    [1, 'home'],
  ] },
};

/** Reared up on the hind legs, paws in the air. */
// biome-ignore format: one row, one moment
const REAR: Pose = { hips: [-58, 0, 0], chest: [-8, 0, 0], neck: [26, 0, 0], head: [30, 0, 0], shift: [0, -0.06, -0.02], foreHoofL: [0.1, 1.3, -0.1, 40], foreHoofR: [0.1, 1.3, -0.1, 40], hindHoofL: [0.06, 0, 0.1, 0], hindHoofR: [0.06, 0, 0.1, 0] };
// biome-ignore format: one row, one moment
export const bear: Record<string, Table> = {
  idle: idle4(1.6), walk: walk4({ heavy: 1.7, step: 0.44, seconds: 1.1 }), die: topple,
  /** The gallop. The game calls it down: on all fours. */
  down: gallop({ heavy: 1.45, step: 0.74, seconds: 0.6 }),
  up: { seconds: 0.8, rows: [
    [0.24, { shift: [0, -0.14, -0.05], hips: [5, 0, 0], neck: [20, 0, 0], squash: [-0.06], foreHoofL: [0, 0, 0, 0], foreHoofR: [0, 0, 0, 0] }, 'out'],
    [0.66, { ...REAR, hips: [-64, 0, 0], shift: [0, -0.12, -0.02], squash: [0.1] }, 'out'], [0.84, { ...REAR, hips: [-54, 0, 0], squash: [-0.03] }], [1, REAR],
  ] },
  hou: { seconds: 1.4, rows: [
    [0, REAR], [0.16, { ...REAR, neck: [44, 0, 0], head: [36, 0, 0], squash: [-0.08] }, 'out'],
    [0.30, { ...REAR, neck: [8, 0, 0], head: [14, 0, 0], squash: [0.14], foreHoofL: [0.5, 1.5, -0.2, 20], foreHoofR: [0.5, 1.5, -0.2, 20] }, 'out', 'roar'],
    ...[0, 1, 2, 3, 4, 5].map((i): Row => [0.38 + i * 0.06, { head: [14, i % 2 ? 9 : -9, 0], squash: [i % 2 ? 0.12 : 0.08] }]),
    [1, REAR],
  ] },
  /** One paw, from very far up. */
  att: { seconds: 0.95, rows: [
    [0.14, { shift: [0, -0.14, -0.06], hips: [6, 0, 0], squash: [-0.05], foreHoofL: [0, 0, 0, 0], foreHoofR: [0, 0, 0, 0] }, 'out'],
    [0.40, { ...REAR, hips: [-60, 0, 0], chest: [-8, 20, 0], foreHoofR: [0.5, 1.9, 0.1, -20], foreHoofL: [0.1, 1.1, 0, 40], squash: [0.1] }, 'out'],
    [0.56, { hips: [4, 0, 0], chest: [4, -14, 0], neck: [14, 10, 0], head: [-10, 0, 0], shift: [0, -0.2, 0.08], foreHoofR: [-0.1, 0, 0.36, 0], foreHoofL: [0, 0, 0, 0], hindHoofL: [0, 0, 0, 0], hindHoofR: [0, 0, 0, 0], squash: [-0.1] }, 'in', 'strike'],
    [0.68, { squash: [0.05], shift: [0, -0.12, 0.06] }], [1, 'home'],
  ] },
  atted: { seconds: 0.5, rows: [[0.2, { shift: [0, -0.06, -0.12], neck: [-16, 16, 0], head: [-10, 14, 10], squash: [0.1] }, 'out'], [0.5, { neck: [10, -8, 0], shift: [0, -0.04, 0.02], squash: [-0.04] }], [1, 'home']] },
};
