import { Gun } from './Gun';

/** The assault rifle. Its row of `WeaponConfig` holds all that sets it apart. */
export class AK extends Gun {}
