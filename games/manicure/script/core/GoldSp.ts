import { type BitmapLabel, Script } from '#engine';
import { UserDataStore } from '../../data/UserDataStore';
import { GameEventBus } from '../../GameEventBus';

/** A coin counter: shows the player's gold, also when it changes out of sight. */
export class GoldSp extends Script {
  override onAwake(): void {
    GameEventBus.Ins.on('changeGold', this.updateUI, this);
  }

  override onEnable(): void {
    this.updateUI();
  }

  updateUI(): void {
    (this.owner.child('txt') as BitmapLabel).text = `${UserDataStore.inst.gold}`;
  }

  override onDestroy(): void {
    GameEventBus.Ins.off('changeGold', this.updateUI, this);
  }
}
