import type { Make } from '#content/make';
import { SHOPS } from './things/houseList';
import { writePrefabs } from './things/writePrefabs';

const make: Make = (out) => writePrefabs(out, 'Prefabs3', Object.keys(SHOPS));
export default make;
