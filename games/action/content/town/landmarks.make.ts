import type { Make } from '#content/make';
import { CATALOGUE } from './things/catalogue';
import { writePrefabs } from './things/writePrefabs';

const make: Make = (out) =>
  writePrefabs(
    out,
    'Prefabs1',
    Object.keys(CATALOGUE).filter((name) => ['landmark', 'hall'].includes(CATALOGUE[name].kind)),
  );
export default make;
