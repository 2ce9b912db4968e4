import { Gun } from './Gun';

/** The gun that the pick-up on the road grants. Its row of `WeaponConfig` holds all that sets it apart. */
export class LaserGun extends Gun {}
