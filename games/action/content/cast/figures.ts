import { type Body, type Frame, farSkin, figure, type Part, part, pieces, type Table } from '#content/model';
import type { ShapeData, Triple } from '#engine/scene/schema';
import { groundShade, SHADE, SHADE_REACH } from '../town/kit/groundShade';

/** Metres at which nobody sees a townsperson any more. */
export const GONE = 110;
/** Metres from the camera at which the stiff body takes over. */
const NEAR = 20;
/** Metres of the sculpture by which the stiff body may differ from the bending one. */
const FAR_ERROR = 0.04;

/** Somebody on bones, as sculpted. */
export interface Sculpture {
  frame: Frame;
  body: Body;
}

interface Look {
  clips: Record<string, Table>;
  /** Starts by itself. */
  play?: string;
  /** Of the sculpture. */
  size?: number;
  /** From near. */
  triangles?: number;
  /** Share of the triangles for hats, eyes, weapons. */
  hard?: number;
  /** Width, height, depth of the box that others bump into. */
  solid: Triple;
  /** What they bump into instead, and where shots burst: a large round body fills no box. */
  shapes?: ShapeData[];
  /** Metres at which the stiff body takes over, and at which nobody sees it any more. */
  reach?: [far: number, gone: number];
  /** It has no shade on the ground below it. */
  flies?: boolean;
}

export interface Inhabitant {
  /** The prefab: its first child is the figure. */
  whole: Part;
  figure: Part;
}

/** Somebody who lives in the town: a bending body for near, stiff pieces on the same bones for far, a box, soft shade. */
export function inhabitant(
  name: string,
  { frame, body }: Sculpture,
  {
    clips,
    play = 'idle',
    size = 1,
    triangles = 2300,
    hard,
    solid,
    shapes,
    reach = [NEAR, GONE],
    flies = false,
  }: Look,
  figureName = 'body',
): Inhabitant {
  const skin = body.finish(triangles, { hard });
  const made = figure(figureName, { frame, layers: { near: skin }, clips, scale: size, start: { play } });
  // The sun sees things further away than the eye does: the pieces throw the shadow, also of whoever is near.
  made.find('near')!.shadow(false, true).extras.range = [0, reach[0]];
  for (const [bone, shape] of pieces(farSkin(skin, frame, FAR_ERROR), frame.bones)) {
    const piece = part('far', shape);
    piece.extras.range = reach;
    made.find(bone)!.add(piece);
  }
  const [width, height, depth] = solid;
  const shadow = part('shadow', groundShade(width * 0.7, depth * 0.7, { round: true, out: 0.6 }), SHADE);
  shadow.extras.range = [0, SHADE_REACH];
  const whole = part(name)
    .switchesAsOne()
    .add(made, flies ? [] : shadow.shadow(false, false))
    .solid(shapes ?? [{ kind: 'box', size: solid, center: [0, height / 2, 0] }], { moving: true });
  return { whole, figure: made };
}
