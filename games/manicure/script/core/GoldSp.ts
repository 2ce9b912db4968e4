import { type BitmapLabel, type Image, Script } from '#engine';
import { UserDataStore } from '../../data/UserDataStore';
import { GameEventBus } from '../../GameEventBus';

/** From the coin to where the counter's round end begins. */
const LEFT = 72;
const ROOM = 92;
/** Of the counter when the number has room. */
const WIDTH = 206;

/** A coin counter: shows the player's gold, also when it changes out of sight. */
export class GoldSp extends Script {
  override onAwake(): void {
    GameEventBus.Ins.on('changeGold', this.updateUI, this);
  }

  override onEnable(): void {
    this.updateUI();
  }

  updateUI(): void {
    const number = this.owner.child('txt') as BitmapLabel;
    number.text = `${UserDataStore.inst.gold}`;
    // The rich need a longer one.
    const room = Math.max(ROOM, number.width);
    number.x = LEFT + room / 2;
    (this.owner.child('bg') as Image).width = WIDTH + room - ROOM;
  }

  override onDestroy(): void {
    GameEventBus.Ins.off('changeGold', this.updateUI, this);
  }
}
