import { Gun } from './Gun';

/** The machine gun. Its row of `WeaponConfig` holds all that sets it apart. */
export class Machine extends Gun {}
