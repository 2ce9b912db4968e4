import type { Make } from '#content/make';
import { COURSES } from './courses';
import { scene } from './kit/scene';
import { night } from './scenery/night';

const make: Make = async (out) => {
  await out.write('res/Scene/Conventional/SN4.ls', await scene(COURSES.SN4, night));
};
export default make;
