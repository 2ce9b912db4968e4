import type { Make } from '#content/make';
import { gltf, type Part, part } from '#content/model';
import type { SkyData } from '#engine/scene/schema';
import { ground } from './ground/ground';
import { turf } from './ground/turf';
import { town } from './map/town';
import { floors } from './plan/floors';
import { footprints } from './plan/footprints';
import { GROUND_LEVEL, REACH } from './plan/Plan';
import { backdrop } from './scenery/backdrop';
import { castleHill } from './scenery/castleHill';
import { clouds } from './scenery/clouds';
import { wood } from './scenery/wood';

const SKY: SkyData = {
  colors: ['#ffe4d2', '#ffefe2', '#cfeefc', '#56b4ee'],
  stops: [-0.2, 0, 0.12, 0.5],
  fog: { near: 45, far: 330, max: 0.86 },
};
const RIPPLED = { name: 'water', ripples: 0.42 };
/** Metres from the camera up to which slabs and grass show. */
const CLOSE = 50;
/** Metres from the camera at which a tile of the ground loses kerbs and markings, and at which it vanishes. */
const [PLAIN, GONE] = [95, 700];

/** The invisible walls around the map reach far above the mecha's ceiling. */
const EDGE_HEIGHT = 120;

/** The floor with all that one walks, drives and swims on, and what lies around the town. Clouds come by themselves. */
const make: Make = async (out) => {
  const plan = town(footprints());
  const tufts = await turf();
  const tiles = ground(plan).map(({ at, near, far, close, turf, water }, i) => {
    const within = (range: [number, number], one: Part): Part => {
      one.extras.range = range;
      return one;
    };
    const versions = [
      within([0, PLAIN], part('near', near)),
      within([PLAIN, GONE], part('far', far)),
      ...(close ? [within([0, CLOSE], part('close', close))] : []),
      ...(turf ? [within([0, PLAIN], part('turf', turf, tufts))] : []),
      ...(water ? [within([0, PLAIN], part('water', water, RIPPLED))] : []),
    ];
    return part(`tile${i}`)
      .at(at[0], 0, at[1])
      .add(versions.map((one) => one.shadow(false)));
  });
  const floor = floors(plan).map(({ water, size, center }, i) =>
    part(water ? `swim${i}` : `land${i}`)
      .at(...center)
      .solid([{ kind: 'box', size }]),
  );
  const edges = [0, 90, 180, 270].map((turn) => {
    const angle = (turn * Math.PI) / 180;
    return part(`edge${turn}`)
      .at(Math.sin(angle) * (REACH + 1), GROUND_LEVEL, Math.cos(angle) * (REACH + 1))
      .turn(0, turn, 0)
      .solid([{ kind: 'box', size: [REACH * 2 + 4, 2 * EDGE_HEIGHT, 2] }]);
  });
  const hill = castleHill(tufts);
  const plane = part('plane').add(floor, edges, hill.solid, hill.seen, tiles, backdrop(), wood());
  await out.write('Prefabs/Conventional/plane.lh', await gltf([plane], { sky: SKY }));
  await out.write('Prefabs/Conventional/yuncai.lh', await gltf([part('yuncai').add(clouds())]));
};
export default make;
