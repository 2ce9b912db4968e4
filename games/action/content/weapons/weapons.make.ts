import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { blade, bomb, guns, pickups, shots } from './prefabs';

const make: Make = async (out) => {
  for (const one of [...guns(), blade(), ...shots(), bomb()])
    await out.write(`Prefabs4/Conventional/${one.name}.lh`, await gltf([one]));
  await out.write('res/LayaScene_GameScene/Conventional/GameScene.ls', await gltf(pickups()));
};
export default make;
