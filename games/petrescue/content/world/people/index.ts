import type { Biped } from '#content/model';
import { boy } from './boy';
import { cowboy } from './cowboy';
import { gentleman } from './gentleman';
import { girl } from './girl';
import { lady } from './lady';
import { miner } from './miner';
import { officer } from './officer';
import { santa } from './santa';

/** In the order in which the game counts them. */
export const PEOPLE: (() => Biped)[] = [boy, girl, miner, officer, gentleman, santa, lady, cowboy];
