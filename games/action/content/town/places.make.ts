import type { Make } from '#content/make';
import { gltf } from '#content/model';
import { cowMarker, deerMarker, mechaBorn, picnic, policeGarage } from './things/places';

const make: Make = async (out) => {
  for (const place of [policeGarage(), cowMarker(), deerMarker(), mechaBorn(), picnic()])
    await out.write(`Prefabs1/Conventional/${place.name}.lh`, await gltf([place]));
};
export default make;
