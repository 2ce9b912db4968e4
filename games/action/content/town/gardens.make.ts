import type { Make } from '#content/make';
import { GARDENS } from './things/houseList';
import { writePrefabs } from './things/writePrefabs';

const make: Make = (out) => writePrefabs(out, 'Prefabs3', Object.keys(GARDENS));
export default make;
