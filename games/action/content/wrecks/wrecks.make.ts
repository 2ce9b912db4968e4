import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { HOUSES } from '../town/things/houseList';
import { CAR_WRECKS } from './cars';
import { FIGURE_WRECKS } from './figures';
import { wreck } from './fragments';
import { houseFragments } from './houses';
import { THINGS, TROPHIES } from './things';

/** What remains of everything that breaks, by the name that the tables give it. */
const make: Make = async (out) => {
  const all = {
    ...Object.fromEntries(
      Object.entries(HOUSES).map(([name, plan]) => [`${name}Break`, houseFragments(name, plan)]),
    ),
    ...THINGS,
    ...TROPHIES,
    ...CAR_WRECKS,
    ...Object.fromEntries(Object.entries(FIGURE_WRECKS).map(([name, make]) => [name, make()])),
  };
  for (const [name, fragments] of Object.entries(all))
    await out.write(`Prefabs4/Conventional/${name}.lh`, await gltf([wreck(name, fragments)]));
};
export default make;
