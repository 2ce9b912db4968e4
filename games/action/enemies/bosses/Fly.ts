import { FlyMonster } from './FlyMonster';

/** The small flyer. Its row of `MonsterConfig` holds all that sets it apart. */
export class Fly extends FlyMonster {}
