import { type Part, part, type Shape } from '#content/model';
import type { ShapeData } from '#engine/scene/schema';
import { groundShade, SHADE, SHADE_REACH } from '../kit/groundShade';
import { CATALOGUE, CLEAR, finished, REACHES } from './catalogue';
import { GARDENS, HOUSES } from './houseList';
import { FAR } from './looks';
import { MOVING } from './motion';
import { type Solid, solidsOf } from './solids';

/** Metres between a lone house and those who walk around it. */
const ROUND = 1;

/** A thing of the town as the game loads it: plainer versions for further away, and what one bumps into. */
export function prefab(name: string): Part {
  const { kind } = CATALOGUE[name];
  const versions = Object.entries(finished(CATALOGUE[name]));
  const reaches = REACHES[kind] as Record<string, number>;
  const whole = part(name);
  let from = CLEAR[kind] ?? 0;
  for (const [detail, shape] of versions) {
    const version = part(detail, shape, kind === 'landmark' ? FAR : undefined);
    version.extras.range = [from, reaches[detail]];
    from = reaches[detail];
    whole.add(version);
  }
  const motion = MOVING[name]?.();
  if (motion) whole.add(motion);
  const near: Shape = versions[0][1];
  const solids = solidsOf(name, near);
  if (!solids[0]?.turn) shadeGround(whole, solids[0]?.shape, name in HOUSES);
  makeSolid(whole, solids, name in HOUSES);
  if (name in HOUSES) {
    // Police walk around it. Houses in a row share one way, which the plan knows.
    whole.add(part('blockRoads'));
    if (name in GARDENS) whole.add(wayRound(HOUSES[name].size));
  }
  return whole;
}

/** The prefab itself shows the shade that it stands in. */
function shadeGround(whole: Part, lowest: ShapeData | undefined, hollow: boolean): void {
  if (lowest?.kind !== 'box' || !lowest.center) return;
  const { size, center } = lowest;
  if (center[1] - size[1] / 2 > 0.3 || size[1] < 0.4) return;
  const out = Math.min(1.15, 0.35 + size[1] * 0.25);
  whole.shape = groundShade(size[0], size[2], { out, hollow, round: size[0] < 1 && size[2] < 1 }).at(
    center[0],
    0,
    center[2],
  );
  whole.material = SHADE;
  whole.extras.range = [0, SHADE_REACH];
  whole.shadow(false, false);
}

function makeSolid(whole: Part, solids: Solid[], apart: boolean): void {
  if (solids.length === 1 && !solids[0].turn && !apart) whole.solid([solids[0].shape]);
  else if (solids.length)
    whole.add(
      part('collisions').add(
        solids.map(({ shape, at = [0, 0, 0], turn = [0, 0, 0] }, i) =>
          part(`solid${i}`)
            .at(...at)
            .turn(...turn)
            .solid([shape]),
        ),
      ),
    );
}

function wayRound([width, depth]: readonly number[]): Part {
  const [x, z] = [width / 2 + ROUND, depth / 2 + ROUND];
  const corners = [
    [x, z],
    [x, -z],
    [-x, -z],
    [-x, z],
  ];
  return part('Bound').add(corners.map(([x, z], i) => part(`${i}`).at(x, 0, z)));
}
