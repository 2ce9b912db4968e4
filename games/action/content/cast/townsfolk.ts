import type { Biped } from '#content/model';
import { officer } from './police';
import { baker } from './townsfolk/baker';
import { boy } from './townsfolk/boy';
import { builder } from './townsfolk/builder';
import { clerk } from './townsfolk/clerk';
import { farmer } from './townsfolk/farmer';
import { girl } from './townsfolk/girl';
import { granny } from './townsfolk/granny';
import { lady } from './townsfolk/lady';
import { rocker } from './townsfolk/rocker';
import { runner } from './townsfolk/runner';

interface Townsperson {
  make: () => Biped;
  /** Height, as a factor. */
  size: number;
  /** Share of the triangles for hats and what is held. */
  hard?: number;
  /** How far a hat lifts the antlers. */
  hat?: number;
}

/** Who walks about in town. The key is the name the game looks up. */
export const TOWNSFOLK: Record<string, Townsperson> = {
  Granny: { size: 0.76, make: granny },
  Baker: { size: 0.95, make: baker, hat: 0.55 },
  Clerk: { size: 1.06, make: clerk },
  Lady: { size: 0.92, make: lady },
  Runner: { size: 0.9, make: runner },
  Boy: { size: 0.72, make: boy, hat: 0.15 },
  Girl: { size: 0.66, make: girl },
  Builder: { size: 0.98, make: builder, hat: 0.25 },
  Rocker: { size: 0.96, make: rocker },
  Farmer: { size: 0.94, make: farmer },
  Officer: { size: 0.98, make: officer, hard: 0.58, hat: 0.2 },
};
