import type { Make } from '#content/make';
import { town } from './map/town';
import { footprints } from './plan/footprints';
import { inhabitants } from './plan/inhabitants';
import { house, node, placed, rows } from './plan/level';
import { HOUSES } from './things/houseList';

/** The town that all levels share, as the game reads it. */
const make: Make = async (out) => {
  const feet = footprints();
  const plan = town(feet);
  const single = plan.things.filter(({ row }) => row === undefined);
  const everywhere = ['plane', 'allCarRoad', 'monsterRoad', 'yuncai'];
  const root = [
    node('camera', { at: [-0.35, 0.5, -2], euler: [-25, 180, 0] }),
    node('light', { euler: [-46, -40, 0] }),
    node('town', {
      child: [
        ...everywhere.map((name) => node(name, { prefab: name })),
        node('Inhabitants', { child: inhabitants(plan).map(placed) }),
        node('Houses', {
          child: [...rows(plan, feet), ...single.filter(({ prefab }) => prefab in HOUSES).map(house)],
        }),
        node('Things', { child: single.filter(({ prefab }) => !(prefab in HOUSES)).map(placed) }),
      ],
    }),
  ];
  await out.write('res/url/lvConfig/level.json', JSON.stringify({ root }));
};
export default make;
