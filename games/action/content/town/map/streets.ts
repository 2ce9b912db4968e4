import { bent, circle, type Spot } from '../plan/lines';
import type { Plan } from '../plan/Plan';
import { MIDDLE, RING } from './middle';

/** Four main streets lead to the clock tower; a ring around the old town, a parkway around everything. */
export function streets(plan: Plan): void {
  mainStreets(plan);
  lanes(plan);
  signals(plan);
  plan.paved.push(
    circle(MIDDLE, RING + 18, 48),
    [
      [60, -22],
      [150, -22],
      [150, 22],
      [60, 22],
    ],
    [
      [118, -84],
      [200, -90],
      [200, 74],
      [118, 96],
    ],
  );
}

function mainStreets(plan: Plan): void {
  plan.street(
    'High Street',
    [
      [19, 0],
      [172, 0],
    ],
    {
      width: 7.6,
      walk: 3.6,
      kerb: ['Tree2', 'Lamp', 'Tub', 'Stop', 'Blossom', 'Lamp', 'Bench', 'Bin'],
      every: 7,
    },
  );
  plan.street('Clock Circle', circle(MIDDLE, 19), {
    closed: true,
    width: 8,
    walk: 3,
    kerb: ['Lamp', 'Bollard', 'Tub', 'Bollard'],
    every: 5,
  });
  plan.street('Ring', circle(MIDDLE, RING), {
    closed: true,
    width: 8.4,
    kerb: ['Blossom', 'Lamp', 'Hydrant', 'Tree1', 'Bench', 'Bin', 'Tree1', 'Lamp'],
    every: 8,
  });
  plan.street(
    'Mill Street',
    [
      [-19, 0],
      [-158, 0],
    ],
    { kerb: ['Amber', 'Lamp', 'Hydrant', 'Tree2', 'Postbox'] },
  );
  plan.street(
    'Castle Street',
    [
      [0, -19],
      [0, -152],
    ],
    { kerb: ['Blossom', 'Lamp', 'Stop', 'Blossom', 'Tub', 'Bin'] },
  );
  plan.street(
    'Park Street',
    [
      [0, 19],
      [0, 152],
    ],
    { kerb: ['Tree1', 'Lamp', 'Bin', 'Tree1', 'Bench', 'Hydrant', 'Tree2', 'Lamp'] },
  );
  plan.street(
    'Parkway',
    [
      [0, -152],
      [80, -146],
      [132, -112],
      [146, -55],
      [146, 0],
      [146, 62],
      [122, 118],
      [70, 146],
      [0, 152],
      [-80, 146],
      [-134, 112],
      [-156, 55],
      [-158, 0],
      [-154, -60],
      [-130, -122],
      [-76, -148],
    ],
    { closed: true, width: 9, kerb: ['Poplar', 'Lamp', 'Tree2'], every: 10 },
  );
}

function lanes(plan: Plan): void {
  plan.street(
    'Lilac Lane',
    bent([
      [51, -51],
      [72, -80],
      [112, -130],
    ]),
    { width: 7, walk: 2.6, kerb: ['Lamp', 'Blossom'], every: 10 },
  );
  plan.street(
    'Barrel Lane',
    bent([
      [51, 51],
      [84, 74],
      [112, 124],
    ]),
    { width: 7, walk: 2.6, kerb: ['Lamp', 'Amber'], every: 10 },
  );
  plan.street(
    'Orchard Lane',
    bent([
      [-51, 51],
      [-88, 74],
      [-120, 122],
    ]),
    { width: 7, walk: 2.6, kerb: ['Amber', 'Lamp'], every: 10 },
  );
  plan.street(
    'Hill Lane',
    bent([
      [-51, -51],
      [-80, -86],
      [-112, -134],
    ]),
    { width: 7, walk: 2.6, kerb: ['Lamp', 'Tree1'], every: 10 },
  );
  plan.street(
    'Quay',
    bent([
      [146, -55],
      [166, -44],
      [172, 0],
      [170, 50],
      [138, 84],
    ]),
    { width: 8, walk: 3, kerb: ['Palm', 'Lamp', 'Barrel', 'Palm', 'Crates'], every: 8 },
  );
  plan.street(
    'Fair Road',
    bent([
      [112, 126],
      [140, 150],
      [150, 200],
    ]),
    { width: 8, kerb: ['Lamp', 'Tub'], every: 7 },
  );
  plan.street(
    'Farm Road',
    bent([
      [-134, 112],
      [-160, 140],
      [-172, 190],
    ]),
    { width: 7, walk: 1.2, kerb: ['Poplar'], every: 9 },
  );
}

/** Lights where the main streets cross the ring, on two corners of each crossing. */
function signals(plan: Plan): void {
  for (const [quarter, turn] of [0, 90, 180, 270].entries())
    for (const corner of [1, -1]) {
      const [out, aside] = [RING + corner * 6.6, corner * 6.2];
      const at: Spot = [
        [out, aside],
        [-aside, out],
        [-out, -aside],
        [aside, -out],
      ][quarter] as Spot;
      plan.put('Signal', at, turn + (corner > 0 ? 0 : 180));
    }
}
