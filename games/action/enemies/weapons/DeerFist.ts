import { Collider, Walker } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import { NearFight } from './NearFight';

/**
 * The deer's butt, and the two blows of its wild form. Its row of `WeaponConfig` holds all that sets it apart. It strikes
 * above the hooves, but the car on whose roof the deer stands is hit, too.
 */
export class DeerFist extends NearFight {
  protected override _att(): void {
    const floor = this.displayObject?.parent?.get(Walker)?.ground?.get(Collider);
    const car = floor?.group === LayerDefine.Car ? entityOf(floor) : null;
    if (car instanceof LifeSprite) this.touch(car);
  }
}
