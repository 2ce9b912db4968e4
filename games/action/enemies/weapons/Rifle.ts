import { Gun } from './Gun';

/** The slow, strong rifle. Its row of `WeaponConfig` holds all that sets it apart. */
export class Rifle extends Gun {}
