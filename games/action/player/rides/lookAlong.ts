import { Euler, Quaternion, type Vector3 } from '#engine';

/** The turn of something that looks along a direction of length 1, and stays upright. */
export const lookAlong = ({ x, y, z }: Vector3): Quaternion =>
  new Quaternion().setFromEuler(new Euler(-Math.asin(y), Math.atan2(x, z), 0, 'YXZ'));
