import type { Collider } from '#engine';
import { NodeName } from '../data/NodeName';
import type { Collision } from './Collision';

type Owned = { [NodeName.collsionSelf]?: Collision | null };

/** The game object that a collider belongs to: so hits and rays find whom they met. */
export const entityOf = (collider: Collider | null | undefined): Collision | null =>
  (collider as Owned | null | undefined)?.[NodeName.collsionSelf] ?? null;

export function setEntity(collider: Collider | null | undefined, entity: Collision | null): void {
  if (collider) (collider as Owned)[NodeName.collsionSelf] = entity;
}
