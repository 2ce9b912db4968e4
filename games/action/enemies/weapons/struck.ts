import { Collider, type Node3, Vector3 } from '#engine';
import { EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { Impact } from '../../world/effects/Impact';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IBuild, IDeer } from '../../world/entity/roles';
import { blowOf } from './blowOf';
import { blowDamage } from './damage';
import type { Weapon } from './Weapon';

const { People, Monster, Build, Car, Deer, Ray } = LayerDefine;
const HIT = { group: Ray, mask: People | Monster | Build | Car };
const HITS_DEER = { group: Ray, mask: Deer | Car };
/** How far in front of what is hit the sparks fly. */
const IN_FRONT = 0.12;

/** A horse with its rider: the rider takes the blow. */
interface Mount extends LifeSprite {
  deerMaster?: IDeer | null;
}

/** What a blow does to somebody it touches. */
export function struck({ weaponConfig, faction, displayObject }: Weapon, life: LifeSprite): void {
  const place = whereItHits(displayObject!, faction === EFaction.friendly ? HIT : HITS_DEER);
  const { deerMaster } = life as Mount;
  if (deerMaster && life.faction === EFaction.friendly) deerMaster.mountAtted(weaponConfig.att, place);
  else if (life.atted(blowDamage(weaponConfig, faction, isHouse(life)), place) !== undefined)
    Impact.instance.hit(life, blowOf(weaponConfig), place);
}

const isHouse = (life: LifeSprite): boolean => (life as Partial<IBuild>).isBlock !== undefined;

/** On the surface that the blow meets, so that one sees what is hit, and not a flash inside whoever strikes. */
function whereItHits(weapon: Node3, what: typeof HIT): Vector3 {
  const shape = weapon.get(Collider)?.shapes[0];
  const middle = weapon.toWorld(
    new Vector3(...((shape && 'center' in shape && shape.center) || [0, 0.5, 0])),
  );
  const from = weapon.worldPosition.setY(middle.y);
  const way = middle.clone().sub(from);
  const hit = weapon.world?.physics.castRay(from, middle.clone().add(way), what);
  return hit ? hit.point.addScaledVector(way.normalize(), -IN_FRONT) : middle;
}
