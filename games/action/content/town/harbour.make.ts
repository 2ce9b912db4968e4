import type { Make } from '#content/make';
import { HARBOUR } from './things/houseList';
import { writePrefabs } from './things/writePrefabs';

const make: Make = (out) => writePrefabs(out, 'Prefabs3', Object.keys(HARBOUR));
export default make;
