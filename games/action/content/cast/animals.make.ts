import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { mechaPrefab } from './mechaPrefab';
import { RIDES } from './rides';

const make: Make = async (out) => {
  for (const prefab of [...Object.values(RIDES), mechaPrefab].map((make) => make()))
    await out.write(`Prefabs/Conventional/${prefab.name}.lh`, await gltf([prefab]));
};
export default make;
