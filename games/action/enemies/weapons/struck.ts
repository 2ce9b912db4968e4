import { EFaction } from '../../world/data/enums';
import { Impact } from '../../world/effects/Impact';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IBuild, IDeer } from '../../world/entity/roles';
import { blowOf } from './blowOf';
import { blowDamage } from './damage';
import type { Weapon } from './Weapon';

/** Above the weapon's own place. */
const HIT_HEIGHT = 0.5;

/** A horse with its rider: the rider takes the blow. */
interface Mount extends LifeSprite {
  deerMaster?: IDeer | null;
}

/** What a blow does to somebody it touches. */
export function struck({ weaponConfig, faction, displayObject }: Weapon, life: LifeSprite): void {
  const place = displayObject!.worldPosition;
  place.y += HIT_HEIGHT;
  const { deerMaster } = life as Mount;
  if (deerMaster && life.faction === EFaction.friendly) deerMaster.mountAtted(weaponConfig.att, place);
  else if (life.atted(blowDamage(weaponConfig, faction, isHouse(life)), place) !== undefined)
    Impact.instance.hit(life, blowOf(weaponConfig), place);
}

const isHouse = (life: LifeSprite): boolean => (life as Partial<IBuild>).isBlock !== undefined;
