import type { DeviceLab } from './DeviceLab';

/** One measured number; over its limit the bench fails. */
export interface Figure {
  name: string;
  value: number;
  unit?: string;
  limit?: number;
}

/** The default export of `test/bench/*.bench.ts`. */
export type Bench = (lab: DeviceLab) => Promise<Figure[]>;

/** The default export of `test/soak/*.soak.ts`: plays for a while, throws when something went wrong. */
export type Soak = (lab: DeviceLab, minutes: number) => Promise<void>;
