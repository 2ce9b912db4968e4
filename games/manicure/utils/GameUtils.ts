import { ArrayUtils } from './ArrayUtils';
import { large_number } from './large_number';
import { MathUtils } from './MathUtils';
import { ObjectUtils } from './ObjectUtils';
import { ScheduleUtils } from './ScheduleUtils';
import { StringUtils } from './StringUtils';
import { TimeUtils } from './TimeUtils';

/** The salon's helpers, one of each. */
export const GameUtils = {
  Math: new MathUtils(),
  String: new StringUtils(),
  Time: new TimeUtils(),
  Array: new ArrayUtils(),
  Object: new ObjectUtils(),
  Schedule: new ScheduleUtils(),
  LargeNum: large_number,
};
