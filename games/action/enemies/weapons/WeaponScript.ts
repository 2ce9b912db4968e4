import type { WeaponRow } from '../../world/data/tables';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** The interval between two attacks of a weapon. It runs on the level's clock, which stands still during a pause. */
export class WeaponScript {
  /** Off: the weapon doesn't attack, whatever its owner wants. */
  canAtt = true;
  private interval = 0;
  private readyAt = 0;

  setData(weaponConfig: WeaponRow): void {
    this.interval = weaponConfig.attInterval;
  }

  /** ms still to wait. */
  get attInterval(): number {
    return this.readyAt - GlobalUnit.playTime;
  }

  checkCanAtt(): boolean {
    return this.canAtt && this.attInterval <= 0;
  }

  resetAttInterVal(): void {
    this.readyAt = GlobalUnit.playTime + this.interval;
  }
}
