import { Vector3, type World } from '#engine';
import { isOverGround } from '../ball/GroundSense';
import { flat } from './aim';

const UP = new Vector3(0, 1, 0);
/** Metres from the ball. */
export const FALL_DISTANCE = 6;
/** Radians from straight behind the ball, in the order in which they are tried. */
const TURNS = [0, 0.35, -0.35, 0.7, -0.7, 1.05, -1.05];
/** The camera comes down beside the road, at least this far from its edge. */
const MARGIN = 1.2;
const AROUND = [
  [0, 0],
  [MARGIN, 0],
  [-MARGIN, 0],
  [0, MARGIN],
  [0, -MARGIN],
];

/**
 * The direction in which a fall is watched, level and of length 1: past the ball towards the road ahead, and turned as
 * little as it takes for the camera to get down past the road.
 */
export function viewOfFall(ball: Vector3, roadAhead: Vector3, world: World): Vector3 {
  const straight = flat(roadAhead.clone().sub(ball)).normalize();
  const views = TURNS.map((turn) => straight.clone().applyAxisAngle(UP, turn));
  const isClear = (view: Vector3): boolean => {
    const place = ball.clone().addScaledVector(view, -FALL_DISTANCE);
    return AROUND.every(([x, z]) => !isOverGround(world, new Vector3(x, FALL_DISTANCE, z).add(place)));
  };
  return views.find(isClear) ?? straight;
}
