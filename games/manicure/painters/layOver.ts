/** Side of every nail texture, in pixels. They hold red, green, blue and alpha, row after row from the top. */
export const SIZE = 512;

/** A rectangle of pixels; `right` and `bottom` are not part of it. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** The part of a texture that shows on a nail. */
export const NAIL_BOX: Box = { left: 144, top: 16, right: 368, bottom: 480 };

/** Pixels that a motif's edge reaches beyond it. */
export const EDGE_REACH = 4;

/** Offsets of twelve pixels around one, at a distance. */
const circle = (radius: number): Int32Array =>
  Int32Array.from({ length: 12 }, (_, i) => {
    const angle = (i / 6) * Math.PI;
    return 4 * (Math.round(radius * Math.cos(angle)) + SIZE * Math.round(radius * Math.sin(angle)));
  });

/** The fine line around every motif. */
export interface Edge {
  around: Int32Array;
  color: number[];
  opacity: number;
}
const WHITE_EDGE: Edge = { around: circle(EDGE_REACH - 0.6), color: [255, 252, 248], opacity: 1 };
const DARK_EDGE: Edge = { around: circle(3.1), color: [122, 44, 78], opacity: 0.85 };
/** From this brightness on, 0 to 255, a white edge would not stand out. */
const LIGHT = 188;

/** Dark on a light polish and on none, white on the others. */
export function edgeOn(polish: Uint8Array): Edge {
  let [sum, count] = [0, 0];
  for (let y = NAIL_BOX.top; y < NAIL_BOX.bottom; y += 8)
    for (let x = NAIL_BOX.left; x < NAIL_BOX.right; x += 8, count++) {
      const at = (x + SIZE * y) * 4;
      sum += polish[at + 3] ? 0.3 * polish[at] + 0.59 * polish[at + 1] + 0.11 * polish[at + 2] : 255;
    }
  return sum / count < LIGHT ? WHITE_EDGE : DARK_EDGE;
}

/**
 * Writes a pattern or print with its edge over a polish into `out`, within a box inside `NAIL_BOX`. The colour under a
 * clear pixel plays no part. Over a clear polish the result is the design with its edge.
 */
export function layOver(
  design: Uint8Array,
  polish: Uint8Array,
  out: Uint8Array,
  box = NAIL_BOX,
  { around, color, opacity } = edgeOn(polish),
): void {
  for (let y = box.top; y < box.bottom; y++)
    for (let x = box.left; x < box.right; x++) {
      const at = (x + SIZE * y) * 4;
      const motif = design[at + 3] / 255;
      const edge = motif === 1 ? 0 : (1 - motif) * opacity * cover(design, at, around);
      const ground = ((1 - motif - edge) * polish[at + 3]) / 255;
      const alpha = motif + edge + ground;
      for (let k = 0; k < 3; k++)
        out[at + k] =
          alpha && Math.round((design[at + k] * motif + color[k] * edge + polish[at + k] * ground) / alpha);
      out[at + 3] = Math.round(255 * alpha);
    }
}

/** The highest opacity, 0 to 1, among the pixels around one. */
function cover(design: Uint8Array, at: number, around: Int32Array): number {
  let most = 0;
  for (let i = 0; i < around.length; i++) most = Math.max(most, design[at + around[i] + 3]);
  return most / 255;
}
