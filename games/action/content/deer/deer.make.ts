import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { deerPrefab } from './prefab';

const make: Make = async (out) => {
  await out.write('Prefabs/Conventional/deer.lh', await gltf([deerPrefab()]));
};
export default make;
