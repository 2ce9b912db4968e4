import * as angles from './angles';
import * as colors from './colors';
import * as downloads from './downloads';
import * as hostServices from './hostServices';
import * as nodes from './nodes';
import * as picks from './picks';
import * as plane from './plane';
import { formatNumber, GetDate, TimeToString } from './texts';
import * as waits from './waits';

/** All the small helpers under one name. */
export const Utils = {
  ...angles,
  ...plane,
  ...nodes,
  ...colors,
  ...picks,
  ...waits,
  ...hostServices,
  ...downloads,
  formatNumber,
  GetDate,
  TimeToString,

  /** ms since 1970, on the wall's clock. */
  get CurrentTime(): number {
    return Date.now();
  },

  /** The same of the midnight that began today. */
  get TodayMS(): number {
    return new Date().setHours(0, 0, 0, 0);
  },
};
