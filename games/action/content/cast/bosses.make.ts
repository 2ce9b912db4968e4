import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { BOSSES } from './bossPrefabs';

const make: Make = async (out) => {
  for (const [name, make] of Object.entries(BOSSES))
    await out.write(`Prefabs/Conventional/${name}.lh`, await gltf([make()]));
};
export default make;
