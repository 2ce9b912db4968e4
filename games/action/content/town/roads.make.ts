import type { Make } from '#content/make';
import { gltf, type Part, part } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { town } from './map/town';
import { flights } from './plan/flights';
import { footprints } from './plan/footprints';
import { GROUND_LEVEL } from './plan/Plan';
import { traffic } from './plan/traffic';

const road = (mark: string, line: Triple[]): Part =>
  part(`road_${mark}`).add(line.map((at, i) => part(`${i}`).at(...at)));

/** The ways of cars and of all that flies, point by point. */
const make: Make = async (out) => {
  const write = async (name: string, roads: Part[]) =>
    out.write(`Prefabs/Conventional/${name}.lh`, await gltf([part(name).add(roads)]));
  const drives = traffic(town(footprints()));
  await write(
    'allCarRoad',
    drives.map(({ mark, line }) =>
      road(
        mark,
        line.map(([x, z]): Triple => [x, GROUND_LEVEL, z]),
      ),
    ),
  );
  await write(
    'monsterRoad',
    flights().map(({ mark, line }) => road(mark, line)),
  );
  // Corners to walk around a row of houses by.
  await write('wayPoint', []);
};
export default make;
