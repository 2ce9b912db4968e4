import type { Make } from '#content/make';
import { COURSES } from './courses';
import { scene } from './kit/scene';
import { fair } from './scenery/fair';

const make: Make = async (out) => {
  await out.write('res/Scene/Conventional/SN2.ls', await scene(COURSES.SN2, fair));
};
export default make;
