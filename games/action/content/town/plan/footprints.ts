import { CATALOGUE } from '../things/catalogue';
import { CARS } from '../things/vehicles';
import type { Footprint } from './Plan';

/** How much ground each thing takes: as the catalogue says, else as its model measures. */
export function footprints(): Record<string, Footprint> {
  const things = Object.entries(CATALOGUE).map(([name, { foot, make }]): [string, Footprint] => {
    if (foot) return [name, foot];
    const { size } = make('near').bounds();
    return [name, [size[0], size[2]]];
  });
  const cars = Object.entries(CARS).map(([name, { width = 1.9, length }]): [string, Footprint] => [
    name,
    [width + 0.2, length + 0.3],
  ]);
  return Object.fromEntries([...things, ...cars]);
}
