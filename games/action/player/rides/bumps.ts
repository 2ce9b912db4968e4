import type { Vector3 } from '#engine';
import { ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { Impact } from '../../world/effects/Impact';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import type { IBuild } from '../../world/entity/roles';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Metres a second from which clutter gives way, and from which people stumble. */
const MIN_CLUTTER_SPEED = 1;
const MIN_STUMBLE_SPEED = 6;
const PEOPLE = { group: LayerDefine.Ray, mask: LayerDefine.People };

/** Nobody should be stopped by a flowerpot. Returns true when the thing that a driven car has touched is gone. */
export function knockOverClutter(thing: unknown, from: Vector3, speed: number): boolean {
  const build = thing as IBuild;
  if (speed < MIN_CLUTTER_SPEED || !build.isClutter || build.isDie()) return false;
  Impact.instance.hit(build, 'car', from);
  build.collapse();
  return true;
}

/** Whoever stands between these two points ahead of a driven car stumbles aside, unhurt. */
export function scatterPeople(from: Vector3, to: Vector3, speed: number): void {
  if (speed < MIN_STUMBLE_SPEED) return;
  const hit = GlobalUnit.s3d.physics.sweepBox([1.6, 1, 0.4], from, to, PEOPLE);
  const person = hit && entityOf(hit.collider);
  if (!(person instanceof LifeSprite) || person.isDie() || person.lifeState === ELifeState.atted) return;
  Impact.instance.hit(person, 'car', from);
  person.setMotion(ELifeState.atted, true);
}
