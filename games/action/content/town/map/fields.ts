import type { Plan } from '../plan/Plan';

/** Ground that is neither street nor lawn. */
export function fields(plan: Plan): void {
  plan.fields.push(
    {
      kind: 'wheat',
      spots: [
        [-222, -60],
        [-172, -58],
        [-174, -8],
        [-222, -8],
      ],
    },
    {
      kind: 'soil',
      spots: [
        [-222, 112],
        [-178, 110],
        [-180, 168],
        [-222, 170],
      ],
    },
    {
      kind: 'wheat',
      spots: [
        [-222, 56],
        [-206, 56],
        [-206, 104],
        [-222, 104],
      ],
    },
    {
      kind: 'mown',
      spots: [
        [-80, 80],
        [-8, 82],
        [-8, 142],
        [-84, 138],
      ],
    },
    {
      kind: 'mown',
      spots: [
        [-110, 160],
        [110, 160],
        [110, 222],
        [-110, 222],
      ],
    },
    {
      kind: 'sand',
      spots: [
        [178, 60],
        [196, 60],
        [226, 222],
        [206, 222],
        [194, 142],
        [180, 108],
      ],
    },
  );
  plan.row(
    ['Building_25'],
    [
      [-216, -50],
      [-178, -14],
    ],
    11,
  );
  plan.row(
    ['Rail'],
    [
      [-174, -56],
      [-174, -34],
    ],
    2,
  );
}
