import type { Table } from '#content/model';
import { starts } from './gaits';

// biome-ignore format: one row, one moment
export const mecha: Record<string, Table> = {
  idle: { seconds: 2.4, loop: true, rows: [[0, { shift: [0, -0.08, 0], gunL: [4, 0, 0], gunR: [4, 0, 0] }], [0.5, { shift: [0, -0.05, 0], gunL: [-2, 0, 0], gunR: [-2, 0, 0] }]] },
  walk: { seconds: 0.9, loop: true, mirrored: true, gait: { stride: 0.9, ground: 0.58, lift: 0.3, toe: 24, heel: 10, starts }, rows: [
    [0, { hips: [3, -7, 0], chest: [0, 9, 0], gunL: [-6, 0, 0], gunR: [6, 0, 0] }],
    [0.07, { shift: [0.04, -0.26, 0] }], [0.25, { hips: [3, 0, -5], chest: [-2, 0, 5] }], [0.34, { shift: [0.1, -0.1, 0] }],
  ] },
  /** Lands: knees to the ears. */
  down: { seconds: 0.8, rows: [[0.24, { shift: [0, -0.62, 0], chest: [10, 0, 0], gunL: [24, 0, 0], gunR: [24, 0, 0] }, 'out', 'land'], [0.6, { shift: [0, 0.0, 0], chest: [-4, 0, 0], gunL: [-10, 0, 0], gunR: [-10, 0, 0] }], [0.8, { shift: [0, -0.12, 0] }], [1, 'home']] },
  flight: { seconds: 1.2, loop: true, rows: [
    [0, { root: [10, 0, 0], fall: [0, 0, 0], footL: [0, 0.22, -0.3, 50], footR: [0, 0.16, -0.16, 40], gunL: [-8, 0, 0], gunR: [-8, 0, 0] }],
    [0.5, { root: [14, 0, 0], fall: [0, 0.12, 0], footL: [0, 0.16, -0.16, 40], footR: [0, 0.22, -0.3, 50], gunL: [-4, 0, 0], gunR: [-4, 0, 0] }],
  ] },
};
