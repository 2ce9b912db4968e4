import type { Make } from '#content/make';
import { gltf, type Part, part, type Shape } from '#content/model';
import { chest, laserGun, medkit } from './shapes';

/** What lies on the roads: its root feels who comes, its model turns. */
const pickup = (name: string, shape: Shape): Part =>
  part(name).trigger({ kind: 'sphere', radius: 1.1 }).add(part('model', shape));

const make: Make = async (out) =>
  out.write(
    'res/LayaScene_GameScene/Conventional/GameScene.ls',
    await gltf([pickup('Gift', chest()), pickup('LaserGun', laserGun()), pickup('AidBox', medkit())]),
  );
export default make;
