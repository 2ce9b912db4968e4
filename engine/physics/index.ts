export { Body } from './Body';
export { Collider } from './Collider';
export type { Contact, ContactPoint } from './Contacts';
export type { Hit, Physics, RayOptions, SweepOptions } from './Physics';
export { startPhysics } from './startPhysics';
export { Walker } from './Walker';
