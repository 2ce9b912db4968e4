export { Body } from './Body';
export { Collider } from './Collider';
export type { Contact, ContactPoint } from './Contacts';
export type { Physics } from './Physics';
export type { Hit, RayOptions, SweepOptions } from './Queries';
export { showShapes } from './showShapes';
export { startPhysics } from './startPhysics';
export { Walker } from './Walker';
