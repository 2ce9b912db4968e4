import type { Make } from '#content/make';
import { COURSES } from './courses';
import { scene } from './kit/scene';
import { ice } from './scenery/ice';

const make: Make = async (out) => {
  await out.write('res/Scene/Conventional/SN3.ls', await scene(COURSES.SN3, ice));
};
export default make;
