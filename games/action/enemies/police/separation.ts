import { Vector3 } from '#engine';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IBuild, ICar } from '../../world/entity/roles';
import { Game3d } from '../../world/scene/Game3d';
import type { Monster } from '../creatures/Monster';

const NEIGHBOUR_DISTANCE = 4;
const REPULSION = 3 / 7;
const sum = new Vector3();
const away = new Vector3();

/** Pushes somebody away from officers, friends of the deer, cars and stalls beside him. */
export function separation(self: LifeSprite): Vector3 {
  const { polices, deerPeoples, avoidLS } = Game3d.instance;
  const here = self.displayObject!.position;
  sum.set(0, 0, 0);
  for (const list of [polices, deerPeoples, avoidLS] as readonly LifeSprite[][])
    for (const other of list) {
      if (other === self || !other.displayObject) continue;
      away.copy(here).sub(other.displayObject.position).setY(0);
      const distance = away.length();
      if (distance >= NEIGHBOUR_DISTANCE || distance === 0) continue;
      sum.addScaledVector(away, REPULSION / distance ** 2);
      const { __avoid } = other as Partial<IBuild & ICar>;
      if (__avoid) sum.multiplyScalar(__avoid);
    }
  return sum;
}

/** Half of the deer's breadth: it shoulders its way through a crowd of officers. */
const DEER_RADIUS = 0.55;

/** The step that takes somebody out of others who stand where he does, and out of the deer's way. */
export function elbowRoom(self: Monster): Vector3 {
  const { deer, polices, deerPeoples } = Game3d.instance;
  sum.set(0, 0, 0);
  for (const other of [...polices, ...deerPeoples] as unknown as readonly Monster[])
    if (other !== self && other.displayObject && !other.isDie())
      stepAside(self, other.displayObject.position, other.radius, 1 / 2);
  if (deer?.displayObject && polices.includes(self)) stepAside(self, deer.pos(), DEER_RADIUS, 1);
  return sum;
}

/** `part`: how much of the missing room is his to give. */
function stepAside(self: Monster, place: Vector3, radius: number, part: number): void {
  away.copy(self.displayObject!.position).sub(place).setY(0);
  const distance = away.length();
  const missing = self.radius + radius - distance;
  if (missing <= 0) return;
  // Both on one spot: each goes its own way.
  if (distance === 0) away.set(Math.cos(self.onlyId), 0, Math.sin(self.onlyId));
  sum.add(away.setLength(missing * part));
}
