import type { Make } from '#content/make';
import { CATALOGUE } from './things/catalogue';
import { writePrefabs } from './things/writePrefabs';

/** Trees, furniture, boats: whatever stands between the houses. */
const make: Make = (out) =>
  writePrefabs(
    out,
    'Prefabs2',
    Object.keys(CATALOGUE).filter((name) => !['house', 'landmark', 'hall'].includes(CATALOGUE[name].kind)),
  );
export default make;
