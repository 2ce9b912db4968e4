import type { Make } from '#content/make';
import { gltf, part } from '#content/model';
import { EFFECTS } from '../world/effects/recipes';
import ROWS from './tables/EffectConfig.json';

/** An effect's prefab is one node that names a recipe of `world/effects/recipes.ts`. */
const make: Make = async (out) => {
  for (const { model_path: recipe } of Object.values(ROWS)) {
    if (!(recipe in EFFECTS)) throw new Error(`EffectConfig names "${recipe}", which is no recipe`);
    await out.write(
      `Prefabs4/Conventional/${recipe}.lh`,
      await gltf([part(recipe).script('EffectScript', { recipe })]),
    );
  }
};
export default make;
