import { part } from '#content/model';
import { portrait } from '#content/picture';
import type { Pixels } from '#content/picture/picture';
import { ManicureRules } from '../../ManicureRules';
import { CHARMS } from '../nails/charms';
import { wiped } from '../nails/frame';
import { PATTERNS } from '../nails/patterns';
import { POLISHES, paintPolish } from '../nails/polish';
import { cutOut, STENCILS } from '../nails/stencils';

// The real textures of all looks, for the small pictures of them.

export const colours = (): Pixels[] => POLISHES.map(paintPolish);

export async function patterns(): Promise<Pixels[]> {
  const all: Pixels[] = [];
  // One after the other: each is drawn many times until its size is right.
  for (const [i, { draw }] of PATTERNS.entries()) all.push(await wiped(draw, ManicureRules.DrawPixs[i + 1]));
  return all;
}

/** White where the polish gets through. */
export const masks = (): Promise<Pixels[]> => Promise.all(STENCILS.map(cutOut));

export const charms = (): Promise<Buffer[]> =>
  Promise.all(CHARMS.map(({ make }) => portrait(part('Charm', make()), 320, { turn: [80, 0, 0], reach: 1 })));
