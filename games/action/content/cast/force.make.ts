import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { policeBear, policeRabbit, policeSheep } from './force';

const make: Make = async (out) => {
  for (const officer of [policeSheep(), policeBear(), policeRabbit()])
    await out.write(`Prefabs/Conventional/${officer.name}.lh`, await gltf([officer]));
};
export default make;
