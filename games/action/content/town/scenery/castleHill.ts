import { lathe, type Material, mix, type Part, part, type Shape, soft } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { turfed, underTurf } from '../ground/turf';
import { GROUND } from '../kit/palette';
import { GROUND_LEVEL } from '../plan/Plan';

/** A flat hill, so gentle that one can climb it from all sides. The castle stands on top. */
const AT: Triple = [-168, 0, -172];
const [TOP, FOOT] = [24, 44];
export const HILL_TOP = 4.2;
const SIDES = 24;

export function castleHill(turf: Material): { seen: Part; solid: Part[] } {
  const rise = HILL_TOP - GROUND_LEVEL;
  const shape: Shape = lathe(
    [
      [FOOT + 1.5, GROUND_LEVEL - 0.2],
      [FOOT, GROUND_LEVEL + 0.02],
      [TOP + 0.8, HILL_TOP - 0.16],
      [TOP - 0.6, HILL_TOP],
      [0, HILL_TOP],
    ],
    { facets: SIDES },
  ).paint((point, _normal, color) => {
    const up = soft(GROUND_LEVEL + 0.4, HILL_TOP, point.y);
    color.set(underTurf(mix(GROUND.lawn, '#b9e58b', up)));
  });
  const slope = Math.atan2(rise, FOOT - TOP);
  const long = Math.hypot(rise, FOOT - TOP);
  const wide = 2 * FOOT * Math.tan(Math.PI / SIDES);
  const solid: Part[] = [];
  for (let i = 0; i < SIDES; i++) {
    const turn = (i * 360) / SIDES;
    const angle = (turn * Math.PI) / 180;
    const away = (FOOT + TOP) / 2;
    solid.push(
      part(`slope${i}`)
        .at(AT[0] + Math.sin(angle) * away, (HILL_TOP + GROUND_LEVEL) / 2, AT[2] + Math.cos(angle) * away)
        .turn((slope * 180) / Math.PI, turn, 0)
        .solid([{ kind: 'box', size: [wide, 1, long + 0.2], center: [0, -0.5, 0] }]),
    );
    if (i < SIDES / 2)
      solid.push(
        part(`top${i}`)
          .at(AT[0], HILL_TOP, AT[2])
          .turn(0, turn, 0)
          .solid([
            { kind: 'box', size: [2 * TOP * Math.tan(Math.PI / SIDES), 1, TOP * 2], center: [0, -0.5, 0] },
          ]),
      );
  }
  return {
    seen: part('CastleHill', turfed(shape), turf)
      .at(...AT)
      .shadow(false),
    solid,
  };
}
