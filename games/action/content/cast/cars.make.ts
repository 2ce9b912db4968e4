import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { CARS } from './carList';
import { car, motorbike } from './cars';

const make: Make = async (out) => {
  for (const vehicle of [...Object.entries(CARS).map(([name, plan]) => car(name, plan)), motorbike()])
    await out.write(`Prefabs/Conventional/${vehicle.name}.lh`, await gltf([vehicle]));
};
export default make;
