import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { plankWorld, SKY } from './scene';

const make: Make = async (out) => {
  await out.write('res/scene/planks.ls', await gltf(await plankWorld(), { sky: SKY }));
};
export default make;
