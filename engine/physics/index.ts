export type { Body } from './Body';
export type { Collider } from './Collider';
export type { Hit, Physics, RayOptions } from './Physics';
export { startPhysics } from './startPhysics';
export type { Contact, ContactPoint } from './Touches';
