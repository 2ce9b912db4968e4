import { Vector3 } from '#engine';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IBuild, ICar } from '../../world/entity/roles';
import { Game3d } from '../../world/scene/Game3d';
import type { Monster } from '../creatures/Monster';

const NEAR = 4;
const PUSH = 3 / 7;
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
      if (distance >= NEAR || distance === 0) continue;
      sum.addScaledVector(away, PUSH / distance ** 2);
      const { __avoid } = other as Partial<IBuild & ICar>;
      if (__avoid) sum.multiplyScalar(__avoid);
    }
  return sum;
}

/** The step that takes somebody out of others who stand where he does. */
export function elbowRoom(self: Monster): Vector3 {
  const { polices, deerPeoples } = Game3d.instance;
  const here = self.displayObject!.position;
  sum.set(0, 0, 0);
  for (const other of [...polices, ...deerPeoples] as unknown as readonly Monster[]) {
    if (other === self || !other.displayObject || other.isDie()) continue;
    away.copy(here).sub(other.displayObject.position).setY(0);
    const distance = away.length();
    const missing = self.radius + other.radius - distance;
    if (missing <= 0) continue;
    // Both on one spot: each goes its own way.
    if (distance === 0) away.set(Math.cos(self.onlyId), 0, Math.sin(self.onlyId));
    sum.add(away.setLength(missing / 2));
  }
  return sum;
}
