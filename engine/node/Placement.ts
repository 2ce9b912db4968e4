/** Distances to the parent's edges or middle. What is undefined leaves the node free. */
export interface Placement {
  left?: number | undefined;
  right?: number | undefined;
  top?: number | undefined;
  bottom?: number | undefined;
  centerX?: number | undefined;
  centerY?: number | undefined;
}

/**
 * One axis of a placement: where the node begins, in the parent's units, as `room` and `size` are. Two edges stretch it, so
 * it may get a new size.
 */
export function placeAxis(
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
  room: number,
  size: number,
): { start: number; size: number } | null {
  if (center !== undefined) return { start: (room - size) / 2 + center, size };
  if (near !== undefined && far !== undefined) return { start: near, size: Math.max(0, room - near - far) };
  if (near !== undefined) return { start: near, size };
  if (far !== undefined) return { start: room - far - size, size };
  return null;
}
