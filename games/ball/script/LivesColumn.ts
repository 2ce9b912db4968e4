import type { Image, Node, Point } from '#engine';
import { FULL_BLOOD, GameUserData } from '../GameUserData';
import { smallSkinPicture } from '../skinPictures';

const SLOTS = 5;

/** The spare balls beside the coins. A slot's mark shows that it is empty. */
export class LivesColumn {
  constructor(private readonly blood: Node) {}

  refreshBloodShow(skin: number): void {
    for (let i = 1; i <= SLOTS; i++) (this.slot(i) as Image).skin = smallSkinPicture(skin);
  }

  /** Slot 0 would be the ball in play. */
  RefreshPlayerblood(slot: number): void {
    if (slot > 0) this.setEmpty(slot, false);
  }

  /** Mode 0: about to gain a ball; mode 1: just lost one. */
  Playerblood(mode: number): void {
    const slot = GameUserData.GetUserData('Blood');
    if (slot > 0) this.setEmpty(slot, mode === 1);
  }

  /** Where on the stage a new ball lands: on the slot that it fills, by the balls that the player had. */
  placeOf(count: number): Point {
    const slot = this.slot(Math.min(Math.max(count, 1), FULL_BLOOD - 1))!;
    return slot.toStage({ x: slot.width / 2, y: slot.height / 2 });
  }

  private slot(number: number): Node | null {
    return this.blood.child(`blood${number}`);
  }

  private setEmpty(number: number, empty: boolean): void {
    const mark = this.slot(number)?.child('qiu');
    if (mark) mark.visible = empty;
  }
}
