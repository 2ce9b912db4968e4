/**
 * The files that 2D pictures and bitmap fonts come in. The workshop writes them, the loader reads them.
 *
 * Code and layouts always name the single picture ("common/btn_red.png"). Pictures are drawn larger than their
 * size on the screen, so that they stay sharp; `scale` says by how much. All other sizes count design units.
 */

/** "fileconfig.json": atlas file → [folder that its pictures share, or "", and their paths below it]. */
export type AtlasMap = Record<string, [folder: string, names: string[]]>;

/** A `.atlas` file: one sheet and where each picture lies on it. */
export interface AtlasFile {
  /** The sheet's file, beside this one. */
  image: string;
  /** Sheet pixels per design unit. */
  scale: number;
  /** By whole path, e.g. "common/btn_red.png". */
  pictures: Record<string, AtlasPicture>;
}

export interface AtlasPicture {
  /** Place on the sheet in sheet pixels: x, y, width, height. */
  frame: [number, number, number, number];
  /** Size in sheet pixels before empty edges were cut off; absent when none were. */
  full?: [number, number];
  /** Where the frame lies in the full picture, in sheet pixels. Comes with `full`. */
  offset?: [number, number];
  /** What stays unstretched when the picture is enlarged, in design units: top, right, bottom, left. */
  borders?: [number, number, number, number];
}

/** A `.fnt` file (JSON): a font of drawn glyphs on one sheet. */
export interface FontFile {
  /** The sheet's file, beside this one. */
  image: string;
  /** Sheet pixels per design unit. */
  scale: number;
  /** Size the glyphs are drawn for, in design units; other sizes are scaled from it. */
  size: number;
  lineHeight: number;
  glyphs: Record<string, FontGlyph>;
}

interface FontGlyph {
  /** Place on the sheet in sheet pixels. */
  frame: [number, number, number, number];
  /** Where the frame's top left goes, from the pen and the line's top, in design units. */
  offset: [number, number];
  /** How far the pen moves on, in design units. */
  advance: number;
}
