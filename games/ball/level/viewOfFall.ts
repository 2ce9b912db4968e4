import { Vector3, type World } from '#engine';
import { isOverGround, rockBetween } from '../ball/GroundSense';
import { flat } from './aim';

const UP = new Vector3(0, 1, 0);
/** Metres of the camera from the ball, and above it. */
export const FALL_DISTANCE = 6;
const FALL_HEIGHT = 0.6;
/** What is nearer to the camera than this many metres would be cut open. */
export const FALL_ROOM = 2;
/** Radians from straight behind the ball, in the order in which they are tried. */
const TURNS = [0, 0.35, -0.35, 0.7, -0.7, 1.05, -1.05];
/** Only among islands. */
const FAR_TURNS = [1.6, -1.6, 2.3, -2.3, Math.PI];
/** The camera comes down beside the road, at least this far from its edge. */
const MARGIN = 1.2;
const AROUND = [
  [0, 0],
  [MARGIN, 0],
  [-MARGIN, 0],
  [0, MARGIN],
  [0, -MARGIN],
];

/** From where a fall is watched in some direction. */
export function besideBall(ball: Vector3, view: Vector3): Vector3 {
  return ball.clone().addScaledVector(view, -FALL_DISTANCE).addScaledVector(UP, FALL_HEIGHT);
}

/**
 * The direction in which a fall is watched, level and of length 1: past the ball towards the road ahead, and turned as
 * little as it takes for no island to hide the ball, and for the camera to get down past the road if it can.
 */
export function viewOfFall(ball: Vector3, roadAhead: Vector3, world: World): Vector3 {
  const straight = flat(roadAhead.clone().sub(ball)).normalize();
  const turned = (turn: number): Vector3 => straight.clone().applyAxisAngle(UP, turn);
  const showsBall = (view: Vector3): boolean =>
    !rockBetween(world, ball, besideBall(ball, view).addScaledVector(view, -FALL_ROOM));
  const isBesideRoad = (view: Vector3): boolean => {
    const place = besideBall(ball, view);
    return AROUND.every(([x, z]) => !isOverGround(world, new Vector3(x, FALL_DISTANCE, z).add(place)));
  };
  const views = TURNS.map(turned);
  return (
    views.find((view) => showsBall(view) && isBesideRoad(view)) ??
    [...views, ...FAR_TURNS.map(turned)].find(showsBall) ??
    straight
  );
}
