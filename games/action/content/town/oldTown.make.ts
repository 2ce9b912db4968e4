import type { Make } from '#content/make';
import { OLD_TOWN } from './things/houseList';
import { writePrefabs } from './things/writePrefabs';

const make: Make = (out) => writePrefabs(out, 'Prefabs3', Object.keys(OLD_TOWN));
export default make;
