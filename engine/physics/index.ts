export type { Body } from './Body';
export type { Collider } from './Collider';
export type { Contact, ContactPoint } from './Contacts';
export type { Hit, Physics, RayOptions } from './Physics';
export { startPhysics } from './startPhysics';
