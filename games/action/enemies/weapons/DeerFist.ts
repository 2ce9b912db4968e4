import { NearFight } from './NearFight';

/** The deer's butt, and the two blows of its wild form. Its row of `WeaponConfig` holds all that sets it apart. */
export class DeerFist extends NearFight {}
