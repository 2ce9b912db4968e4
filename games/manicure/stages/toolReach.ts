import type { Node3 } from '#engine';

/** Pixels of the stage for a metre at the height of the nails. */
export const PIXELS_PER_METRE = 4000;
const NEAR = 0.38;
const FAR = 0.225;
const BEYOND = 0.02;

/** How far a tool goes to the right and to the left. */
interface Reach {
  right: number;
  left: number;
}
const TOOL: Reach = { right: 0.02, left: -0.07 };
export const PEN: Reach = { right: 0.08, left: -0.03 };

/** A tool beyond its reach may only come back. */
export function mayMove({ position }: Node3, dx: number, dy: number, { right, left }: Reach): boolean {
  return !(
    (position.x > right && dx > 0) ||
    (position.x < left && dx < 0) ||
    (position.z > NEAR && dy > 0) ||
    (position.z < FAR && dy < 0)
  );
}

/** Carries a tool along with the finger. */
export function moveTool(tool: Node3, dx: number, dy: number): void {
  if (!mayMove(tool, dx, dy, TOOL)) return;
  tool.position.x += dx / PIXELS_PER_METRE;
  tool.position.z += dy / PIXELS_PER_METRE;
  keepInSight(tool, TOOL);
}

/** One quick flick may carry a tool over its reach, but not off the screen. */
export function keepInSight({ position }: Node3, { right, left }: Reach): void {
  position.x = Math.min(right + BEYOND, Math.max(left - BEYOND, position.x));
  position.z = Math.min(NEAR + BEYOND, Math.max(FAR - BEYOND, position.z));
}
