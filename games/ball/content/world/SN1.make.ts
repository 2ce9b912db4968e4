import type { Make } from '#content/make';
import { firstRoll } from './courses/meadow';
import { scene } from './kit/scene';
import { meadow } from './scenery/meadow';

const make: Make = async (out) => {
  await out.write('res/Scene/Conventional/SN1.ls', await scene([firstRoll], meadow));
};
export default make;
