/*
 * Writes one prefab per townsfolk entry, named by its key, finishing each before the next.
 */
import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { citizen } from './people';
import { TOWNSFOLK } from './townsfolk';

const make: Make = async (out) => {
  for (const name in TOWNSFOLK)
    await out.write(`Prefabs/Conventional/${name}.lh`, await gltf([citizen(name)]));
};
export default make;
