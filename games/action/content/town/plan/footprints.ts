import { CAR_FEET } from '../../cast/carList';
import { CATALOGUE } from '../things/catalogue';

import type { Footprint } from './Plan';

/** How much ground each thing takes: as the catalogue says, else as its model measures. */
export function footprints(): Record<string, Footprint> {
  const things = Object.entries(CATALOGUE).map(([name, { foot, make }]): [string, Footprint] => {
    if (foot) return [name, foot];
    const { size } = make('near').bounds();
    return [name, [size[0], size[2]]];
  });
  return { ...Object.fromEntries(things), ...CAR_FEET };
}
