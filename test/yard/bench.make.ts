/*
 * Writes `boxes.ls`: a floor and four walls that have no body, two loose boxes, lights and a
 * camera. `Seen` and `Unseen` share one solid and one mass, so only the first adds the cost of a
 * mesh.
 */
import type { Make } from '#content/make';
import { gltf } from '#content/model/gltf';
import { part } from '#content/model/part';
import { box } from '#content/model/solids';
import type { ShapeData } from '#engine/scene/schema';
import { TRAY } from '../bench/scene';

/** The tray, a box that is seen and one that is not. */
const make: Make = async (out) => {
  // A wall is a solid without a mesh. The floor is 1 thick around y = -0.5, so its top lies at y =
  // 0; the sides are 22 tall around y = 10 and reach from -1 to 21.
  const wall = (x: number, y: number, z: number, width: number, height: number, depth: number) =>
    part('Wall')
      .at(x, y, z)
      .solid({ kind: 'box', size: [width, height, depth] });
  const shape: ShapeData = { kind: 'box', size: [0.7, 0.7, 0.7] };
  await out.write(
    'boxes.ls',
    await gltf([
      wall(0, -0.5, 0, TRAY * 2, 1, TRAY * 2),
      ...[-1, 1].flatMap((side) => [
        wall(side * TRAY, 10, 0, 1, 22, TRAY * 2),
        wall(0, 10, side * TRAY, TRAY * 2, 22, 1),
      ]),
      part('Seen', box(0.7, 0.7, 0.7).paint('#4c8df6'))
        .solid(shape)
        .body({ mass: 1 }),
      part('Unseen').solid(shape).body({ mass: 1 }),
      part('Sun')
        .turn(-60, 30, 0)
        .light({ kind: 'sun', color: '#ffffff', intensity: 2, shadow: { distance: 40, size: 20 } }),
      part('Sky').light({ kind: 'sky', color: '#ffffff', ground: '#888888', intensity: 1 }),
      part('Camera').at(0, 18, 30).turn(-31, 0, 0).camera({ fov: 50 }),
    ]),
  );
};
export default make;
