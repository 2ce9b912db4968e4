import { bigDipper, merryGoRound } from '../../games/ball/content/world/courses/fair';
import { hammerHall, serpentine, thinIce } from '../../games/ball/content/world/courses/ice';
import { cloudHopper, firstRoll, orchardLane } from '../../games/ball/content/world/courses/meadow';
import { moonShot, starFerry } from '../../games/ball/content/world/courses/night';
import { type GuidePoint, guide } from '../../games/ball/content/world/drive/guide';
import { layAll } from '../../games/ball/content/world/kit/scene';

const SCENES = [
  [firstRoll, orchardLane, cloudHopper],
  [bigDipper, merryGoRound],
  [hammerHall, serpentine, thinIce],
  [starFerry, moonShot],
];

/** By level less 1: the way a sensible player takes. */
export const lines: GuidePoint[][] = SCENES.flatMap((courses) => layAll(courses).map(guide));
