import type { Physics } from '../physics/Physics';

/**
 * How a world gets its physics. Filled by `startPhysics`: only games that call it carry the physics library, which is
 * larger than everything else together.
 */
export const physicsMaker: { make: (() => Physics) | null } = { make: null };
