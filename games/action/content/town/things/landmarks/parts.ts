import { drum, join, type Paint, type Shape } from '#content/model';
import { pane } from '../../kit/bits';

/** Landmarks are seen from everywhere: one version serves near and far, so their triangles are counted. */

/** A window or gate with a round top, facing +z. */
export const arch = (width: number, height: number, paint: Paint): Shape =>
  join(
    pane(width, height - width / 2, [paint, paint]).at(0, (height - width / 2) / 2, 0),
    drum(width / 2, 0.02, { facets: 12, round: 0.001 })
      .turn(90, 0, 0)
      .at(0, height - width / 2, 0)
      .paint(paint),
  ).gloss(0.5);

/** `count` of them in a circle. */
export const around = (count: number, make: (i: number) => Shape): Shape[] =>
  Array.from({ length: count }, (_, i) => make(i).turn(0, (i * 360) / count, 0));
