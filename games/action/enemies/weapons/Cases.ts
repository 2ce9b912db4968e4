import type { Vector3 } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { Grenade } from './Grenade';
import { Gun } from './Gun';

/** Throws grenades. */
export class Cases extends Gun {
  protected override _att(pos: Vector3 | null): void {
    const from = this.launchPos();
    if (from && pos)
      void new Grenade(this.weaponConfig, this.faction).startAtt(from, Utils.direOneDisV3(pos, from));
  }
}
