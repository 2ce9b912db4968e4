import { Ease, type Image, type Node, Screen, type Timeline, timer, tween } from '#engine';
import { quvoSdk, SpotMoment } from '#sdk';
import { GameEventBus } from '../../GameEventBus';
import { ManicureSession } from '../../ManicureSession';
import { freeLooks, looksOfLevel } from '../../rewards/looks';
import { onClick } from './controls';
import { showLook } from './lookCard';

const STAYS_MS = 5000;
const POP_MS = 320;
const POP_EVERY_MS = 90;

/** Shows the three looks that are free from now on. It lies over the home screen, which opens meanwhile. */
export class UnlockNewDialog extends Screen {
  declare lockImg1: Image;
  declare lockImg2: Image;
  declare lockImg3: Image;
  declare closeBtn: Node;
  declare unlockBtn: Node;
  declare ring: Image;
  declare ani1: Timeline;

  override staysOpen = true;

  /** Gifts of the kinds 2 and 3 can be taken with `unlockBtn`, which looks don't need. */
  type = 0;
  rareGateId = 0;

  override onOpened(param?: { type?: number; id?: number }): void {
    this.type = param?.type ?? 0;
    this.rareGateId = param?.id ?? 0;
    this.zOrder = 10;
    const places = [this.lockImg1, this.lockImg2, this.lockImg3];
    for (const [i, [stage, number]] of looksOfLevel().entries()) showLook(places[i], stage, number);
    const { nCurScene, _curData } = ManicureSession;
    if (_curData?.UnlockLV && nCurScene >= _curData.UnlockLV) freeLooks();
    // The one in the middle last.
    for (const [i, picture] of [places[0], places[2], places[1]].entries()) popIn(picture, i * POP_EVERY_MS);
    this.ani1.play(true);
    onClick(this.closeBtn, () => this.close());
    onClick(this.unlockBtn, () => this.takeGift());
    timer.once(STAYS_MS, this, () => this.close());
    // How long it still stays.
    tween(this.ring, { fillAmount: 0 }, STAYS_MS);
    quvoSdk.showSpot(SpotMoment.pause);
  }

  private takeGift(): void {
    this.close();
    if (this.type === 2 || this.type === 3) GameEventBus.Ins.emit('cut', this.rareGateId);
  }
}

function popIn(picture: Node, delay: number): void {
  Object.assign(picture, { scaleX: 0, scaleY: 0 });
  tween(picture, { scaleX: 1, scaleY: 1 }, POP_MS, { delay, ease: Ease.backOut });
}
