import type { Course } from '../course/pieces';
import { bigDipper, merryGoRound } from './fair';
import { hammerHall, serpentine, thinIce } from './ice';
import { cloudHopper, firstRoll, orchardLane } from './meadow';
import { moonShot, starFerry } from './night';

/** The courses of each scene, in the order in which levels play them. */
export const COURSES = {
  SN1: [firstRoll, orchardLane, cloudHopper],
  SN2: [bigDipper, merryGoRound],
  SN3: [hammerHall, serpentine, thinIce],
  SN4: [starFerry, moonShot],
} satisfies Record<string, Course[]>;
