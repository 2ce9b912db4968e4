import { MathUtils, type Vector3 } from '#engine';

/** Angles in degrees; yaw 0 looks along +z, 90 along +x. */

interface Flat {
  readonly x: number;
  readonly y: number;
}

export const deg2rad = (p_y: number): number => (p_y * Math.PI) / 180;

/** From the +y axis towards +x: the way from one point to another, in hundredths of a degree. */
export function angleByPoint(point1: Flat, point2: Flat): number {
  const angle = MathUtils.radToDeg(Math.atan2(point1.x - point2.x, point2.y - point1.y));
  return -Math.round(angle * 100) / 100;
}

const ORIGIN: Flat = { x: 0, y: 0 };

/** The yaw of a direction. */
export const updateRotation = (dire: Vector3): number => angleByPoint(ORIGIN, { x: dire.x, y: dire.z });

/** The shorter turn from where it looks to the target. */
export function getIncludeAngle(targetAngle: number, nowRotateY: number): number {
  let offset = (targetAngle === -180 ? 180 : targetAngle) - (nowRotateY % 360);
  if (offset > 180) offset -= 360;
  if (offset < -180) offset += 360;
  if (offset > 180) console.log('错误');
  return offset;
}

/** How far to turn in this tick: evenly by `speed` degrees, or with type 0 by a share of what is left. */
export function updateRotationByAngle(angle: number, nowRotateY: number, speed: number, type = 1): number {
  const offset = getIncludeAngle(angle, nowRotateY);
  const near = type === 0 ? 18 / speed : speed;
  if (Math.abs(offset) <= near) return offset;
  return type === 0 ? (offset * speed) / 10 : Math.sign(offset) * speed;
}

export const updateRotationDelayY = (dire: Vector3, nowRotateY: number, speed: number): number =>
  updateRotationByAngle(angleByPoint(ORIGIN, { x: dire.x, y: dire.z }), nowRotateY, speed);

export const updateRotationDelayX = (dire: Vector3, nowRotateX: number, speed: number): number =>
  updateRotationByAngle(angleByPoint(ORIGIN, { x: dire.z, y: dire.y }), nowRotateX, speed);

export const updateRotationDelayZ = (dire: Vector3, nowRotateZ: number, speed: number): number =>
  updateRotationByAngle(angleByPoint(ORIGIN, { x: dire.y, y: dire.x }), nowRotateZ, speed);

/** Between two directions, 0 to 180. */
export function Angle2(ma: Vector3, mb: Vector3): number {
  const cosine = ma.dot(mb) / (ma.length() * mb.length());
  return MathUtils.radToDeg(Math.acos(MathUtils.clamp(cosine, -1, 1)));
}

export const AngleLerp = (src: number, dis: number, t: number): number =>
  wrapOnce(src + shorter(dis - src) * t);

/** Steps by `speed` × `t`, also past the target. */
export const AngleLerpWithSpeed = (src: number, dis: number, speed: number, t: number): number =>
  wrapOnce(src + (shorter(dis - src) >= 0 ? speed : -speed) * t);

function shorter(turn: number): number {
  if (turn < -180) return turn + 360;
  return turn > 180 ? turn - 360 : turn;
}

function wrapOnce(angle: number): number {
  if (angle > 360) return angle - 360;
  return angle < 0 ? angle + 360 : angle;
}
