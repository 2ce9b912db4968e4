import type { Paint, Shape } from '#content/model';
import { type Area, CrossSection } from '../kit/bits';
import type { Spot } from '../plan/lines';
import { GROUND_LEVEL, REACH } from '../plan/Plan';
import { Sheets } from './Sheets';
import { turfed, underTurf } from './turf';

/** Metres. */
const SIDE = 50;
const COUNT = Math.round((REACH * 2) / SIDE);

/** Some of the floor in one colour. */
export interface Layer {
  area: Area;
  paint: Paint;
  /** Height; the ground's own if left out. */
  y?: number;
  gloss?: number;
  /** Not worth a triangle from afar. */
  near?: boolean;
  /** Wears the picture of tufts. */
  turf?: boolean;
  /** Light wanders over it. */
  rippled?: boolean;
}

export interface Tile {
  at: Spot;
  near: Shape;
  far: Shape;
  /** What only shows right in front of one's feet: slabs, blades of grass. */
  close: Shape | null;
  /** Lawn for the picture of tufts. From afar it is part of the rest. */
  turf: Shape | null;
  /** The same for water and its ripples. */
  water: Shape | null;
}

/** The floor, cut into squares that are drawn more plainly the further away they are. */
export class Tiles {
  private readonly all = Array.from({ length: COUNT * COUNT }, (_, i) => ({
    corner: [(i % COUNT) * SIDE - REACH, Math.floor(i / COUNT) * SIDE - REACH] as Spot,
    near: new Sheets(),
    far: new Sheets(),
    close: new Sheets(),
    turf: new Sheets(),
    water: new Sheets(),
  }));

  /** The one that holds a spot. */
  at([x, z]: Spot): Record<'near' | 'far' | 'close', Sheets> {
    const [i, j] = [x, z].map((value) =>
      Math.max(0, Math.min(COUNT - 1, Math.floor((value + REACH) / SIDE))),
    );
    return this.all[j * COUNT + i];
  }

  lay({ area, paint, y = GROUND_LEVEL, gloss, near = false, turf = false, rippled = false }: Layer): void {
    for (const tile of this.all) {
      const piece = area.intersect(square(tile.corner));
      if (turf) tile.turf.area(piece, y, underTurf(paint), gloss);
      else (rippled ? tile.water : tile.near).area(piece, y, paint, gloss);
      if (!near) tile.far.area(piece.simplify(0.2), y, paint, gloss);
    }
  }

  /** Seen at one's feet only: `pattern` draws it for a square of ground. */
  layClose(pattern: (square: Area, corner: Spot, side: number) => Area, y: number, paint: Paint): void {
    for (const { corner, close } of this.all) close.area(pattern(square(corner), corner, SIDE), y, paint);
  }

  finish(): Tile[] {
    return this.all
      .filter(({ far }) => !far.empty)
      .map(({ corner, near, far, close, turf, water }) => {
        const at: Spot = [corner[0] + SIDE / 2, corner[1] + SIDE / 2];
        // Around their own middle: far from the origin a packed file loses the millimetres between road and paint.
        const own = (sheets: Sheets) => sheets.shape().at(-at[0], 0, -at[1]);
        return {
          at,
          near: own(near),
          far: own(far),
          close: close.empty ? null : own(close),
          turf: turf.empty ? null : turfed(own(turf)),
          water: water.empty ? null : own(water),
        };
      });
  }
}

const square = ([x, z]: Spot): Area => CrossSection.square([SIDE, SIDE]).translate(x, z);
