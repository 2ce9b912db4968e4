import { Gun } from './Gun';

/** The pistol. Its row of `WeaponConfig` holds all that sets it apart. */
export class HandGun extends Gun {}
