import { MathUtils, Vector2, Vector3 } from '#engine';

/** Geometry in the x-y plane, and directions between points. */

interface Flat {
  readonly x: number;
  readonly y: number;
}

export const minus = (startPoint: Flat, endPoint: Flat): Vector2 =>
  new Vector2(startPoint.x - endPoint.x, startPoint.y - endPoint.y);

/** From `endPoint` towards `startPoint`, length 1. Equal points have no direction: nothing then. */
export const direOneDis = (startPoint: Flat, endPoint: Flat): Vector2 =>
  minus(startPoint, endPoint).normalize();

export const direOneDisV3 = (startPoint: Vector3, endPoint: Vector3): Vector3 =>
  startPoint.clone().sub(endPoint).normalize();

export const isZero = ({ x, y, z }: Vector3): boolean => x === 0 && y === 0 && z === 0;

/** "1, 2, 3" */
export function ParseVector3(str: string): Vector3 {
  const [x, y, z] = str.split(',').map(Number);
  return new Vector3(x, y, z);
}

export function PointToSegmentDist(point: Flat, segPont1: Flat, segPont2: Flat): number {
  const along = minus(segPont2, segPont1);
  const share = along.dot(minus(point, segPont1)) / (along.lengthSq() || 1);
  return minus(point, segPont1)
    .addScaledVector(along, -MathUtils.clamp(share, 0, 1))
    .length();
}

export const PointToSegmentDist2 = (
  x: number,
  y: number,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
): number => PointToSegmentDist({ x, y }, { x: x1, y: y1 }, { x: x2, y: y2 });

/** Positive on the left of the line's direction. */
export function SignDistancePointWithLine(pos: Vector3, linePos: Vector3, lineDirection: Vector3): number {
  const { x, y } = lineDirection;
  return ((pos.y - linePos.y) * x - (pos.x - linePos.x) * y) / Math.hypot(x, y);
}

export const DistancePointWithLine = (pos: Vector3, linePos: Vector3, lineDirection: Vector3): number =>
  Math.abs(SignDistancePointWithLine(pos, linePos, lineDirection));

/** An end that lies on the line counts as a crossing. */
export function CheckSegmentLineIntersect(
  segPos1: Vector3,
  segPos2: Vector3,
  linePos: Vector3,
  lineDirection: Vector3,
): boolean {
  const one = SignDistancePointWithLine(segPos1, linePos, lineDirection);
  const other = SignDistancePointWithLine(segPos2, linePos, lineDirection);
  return Math.min(Math.abs(one), Math.abs(other)) < 1e-6 || one > 0 !== other > 0;
}

/** Where the segment from `p0` to `p0` + `d0` crosses a line; ask first whether it does. */
export function SegmentLineIntersectPos(p0: Vector3, d0: Vector3, p1: Vector3, d1: Vector3): Vector3 {
  const from = DistancePointWithLine(p0, p1, d1);
  const to = DistancePointWithLine(p0.clone().add(d0), p1, d1);
  return p0.clone().addScaledVector(d0, from / (from + to));
}

/** Where two lines cross. Scales `d0` so that it leads there from `p0`. */
export function LineIntersectPos(p0: Vector3, d0: Vector3, p1: Vector3, d1: Vector3): Vector3 {
  const way = p1.clone().sub(p0);
  d0.multiplyScalar((way.x * d1.y - way.y * d1.x) / (d0.x * d1.y - d0.y * d1.x));
  return p0.clone().add(d0);
}
