import * as bars from './bars';
import * as basses from './basses';
import { brush, clap, hat, kick, shaker, snare } from './drums';
import * as keys from './keys';
import * as strings from './strings';
import type { Voice } from './voice';
import * as winds from './winds';

/** The whole orchestra, by the names that tunes use. */
export const voices = {
  ...bars,
  ...strings,
  ...winds,
  ...keys,
  ...basses,
  kick,
  snare,
  brush,
  shaker,
  hat,
  clap,
} satisfies Record<string, Voice>;

export type VoiceName = keyof typeof voices;
