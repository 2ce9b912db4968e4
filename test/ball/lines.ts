import { COURSES } from '../../games/ball/content/world/courses';
import { type GuidePoint, guide } from '../../games/ball/content/world/drive/guide';
import { layAll } from '../../games/ball/content/world/kit/scene';

/** By level less 1: the way a sensible player takes. */
export const lines: GuidePoint[][] = Object.values(COURSES).flatMap((courses) => layAll(courses).map(guide));
