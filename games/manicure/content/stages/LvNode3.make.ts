import type { Make } from '#content/make';
import { gltf, part } from '#content/model';
import { nailsOf } from '../hand/hand';
import { filedNail } from './filing';

const make: Make = async (out) => {
  const shapes = ['yuan', 'jian', 'xieL', 'xieR'] as const;
  const nails = await Promise.all(shapes.map(filedNail));
  const parts = [...nails.map((one) => one.off()), (await nailsOf('yuan', 'NailShow')).off()];
  await out.write(
    'Unity/LayaScene_LevelMode/Conventional/LvNode3.lh',
    await gltf([part('LvNode3').add(parts)]),
  );
};
export default make;
