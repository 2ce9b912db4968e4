import type { Biped } from '#content/model';
import { dog } from './dog';
import { dragon } from './dragon';
import { horse } from './horse';
import { monkey } from './monkey';
import { mouse } from './mouse';
import { ox } from './ox';
import { pig } from './pig';
import { rabbit } from './rabbit';
import { rooster } from './rooster';
import { sheep } from './sheep';
import { snake } from './snake';
import { tiger } from './tiger';

/** The twelve of the zodiac, in the order of their model numbers. */
export const PETS: (() => Biped)[] = [
  mouse,
  ox,
  tiger,
  rabbit,
  dragon,
  snake,
  horse,
  sheep,
  monkey,
  rooster,
  dog,
  pig,
];
