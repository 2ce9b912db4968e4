import type { Make } from '#content/make';
import { COURSES } from './courses';
import { scene } from './kit/scene';
import { meadow } from './scenery/meadow';

const make: Make = async (out) => {
  await out.write('res/Scene/Conventional/SN1.ls', await scene(COURSES.SN1, meadow));
};
export default make;
