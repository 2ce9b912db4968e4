import { type Node3, PaintTexture } from '#engine';
import type { Polish } from '../scene/Polish';
import { type Box, EDGE_REACH, type Edge, edgeOn, layOver, NAIL_BOX, SIZE } from './layOver';

/** A nail in work: the pixels that a painter writes, shown over the level's polish. */
export class PaintedNail {
  private readonly texture: PaintTexture;
  private readonly ground: Uint8Array;
  private readonly edge: Edge;

  constructor(
    private readonly polish: Polish,
    /** Clear where the polish shows. */
    readonly pixels: Uint8Array,
  ) {
    this.ground = polish.pixels;
    this.edge = edgeOn(this.ground);
    this.texture = new PaintTexture(Uint8Array.from(this.ground), SIZE);
    layOver(pixels, this.ground, this.texture.pixels, NAIL_BOX, this.edge);
  }

  /** Several nails may show the same one. */
  putOn(nail: Node3 | null): void {
    if (nail && !nail.destroyed) nail.material = this.polish.with(this.texture);
  }

  /** Shows what has been written into a box of `pixels`. */
  changed(written: Box): void {
    const left = Math.max(NAIL_BOX.left, written.left - EDGE_REACH);
    const top = Math.max(NAIL_BOX.top, written.top - EDGE_REACH);
    const right = Math.min(NAIL_BOX.right, written.right + EDGE_REACH);
    const bottom = Math.min(NAIL_BOX.bottom, written.bottom + EDGE_REACH);
    if (right <= left || bottom <= top) return;
    layOver(this.pixels, this.ground, this.texture.pixels, { left, top, right, bottom }, this.edge);
    this.texture.changed(left, top, right - left, bottom - top);
  }

  /** Nothing more is painted: the texture gets its mipmaps. */
  finish(): void {
    this.texture.finish();
  }
}
