import { part } from '#content/model';
import { portrait } from '#content/picture';
import { ManicureRules } from '../../ManicureRules';
import { CHARMS } from '../nails/charms';
import { opaque, wiped } from '../nails/frame';
import { PATTERNS } from '../nails/patterns';
import { blank, POLISHES, paintPolish } from '../nails/polish';
import { cutOut, STENCILS, stamped } from '../nails/stencils';

/** The real nails, as PNG, for whoever shows them small. */

export const colours = (): Promise<Buffer[]> =>
  Promise.all(POLISHES.map((polish) => opaque(paintPolish(polish))));

export async function patterns(): Promise<Buffer[]> {
  const all: Buffer[] = [];
  // One after the other: each is drawn many times until its size is right.
  for (const [i, { draw }] of PATTERNS.entries())
    all.push(await opaque(await wiped(draw, ManicureRules.DrawPixs[i + 1], blank(1))));
  return all;
}

/** A stencil (from 1) in a colour (from 1). */
export const stencilled = async (stencil: number, colour: number): Promise<Buffer> =>
  opaque(stamped(blank(1), await cutOut(STENCILS[stencil - 1]), paintPolish(POLISHES[colour - 1])));

export const charms = (): Promise<Buffer[]> =>
  Promise.all(CHARMS.map(({ make }) => portrait(part('Charm', make()), 320, { turn: [80, 0, 0], reach: 1 })));
