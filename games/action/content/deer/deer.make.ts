import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { deerPrefab, shownDeer } from './prefab';

const make: Make = async (out) => {
  await out.write('Prefabs/Conventional/deer.lh', await gltf([deerPrefab()]));
  await out.write('Prefabs/Conventional/skinDeer.lh', await gltf([shownDeer()]));
};
export default make;
