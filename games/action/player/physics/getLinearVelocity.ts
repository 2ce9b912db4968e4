import { Vector3 } from '#engine';
import { Const } from '../../world/data/Const';

/** Speed at the start that carries a thing up to height `h`; both negative when it flies against gravity. */
export const getStartSpeed = (h: number, a: number): number => Math.sqrt(2 * h * a);

/** Seconds from the start over the highest point to the end. */
export const getAllTime = (
  start: Vector3,
  control: Vector3,
  end: Vector3,
  gravity: number = Const.gravity,
): number =>
  Math.sqrt(Math.abs((2 * (start.y - control.y)) / gravity)) +
  Math.sqrt(Math.abs((2 * (control.y - end.y)) / gravity));

/** The throw from one place to another whose highest point is as high as `contralPos`. */
export function getLinearVelocity(
  startPos: Vector3,
  contralPos: Vector3,
  endPos: Vector3,
  gravity: number = Const.gravity,
): Vector3 {
  const time = getAllTime(startPos, contralPos, endPos, gravity);
  return new Vector3(
    (endPos.x - startPos.x) / time,
    getStartSpeed(startPos.y - contralPos.y, gravity),
    (endPos.z - startPos.z) / time,
  );
}
