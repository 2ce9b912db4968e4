import { FlyMonster } from './FlyMonster';

/** The flying elephant. Its row of `MonsterConfig` holds all that sets it apart. */
export class Elephant extends FlyMonster {}
