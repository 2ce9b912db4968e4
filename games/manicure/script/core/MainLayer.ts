import { type Image, type List, type Node, Screen, type Timeline, type Touch } from '#engine';
import { ManicureRules } from '../../ManicureRules';
import { ManicureSession } from '../../ManicureSession';
import { listTitle } from '../../pictures';
import type { Hud } from '../../scene/Hud';
import { ManicureScene } from '../../scene/ManicureScene';
import { Chooser, type LookEntry } from './Chooser';
import { CustomerFace } from './CustomerFace';
import { onClick } from './controls';
import { HoldHint } from './HoldHint';
import { StageBar } from './StageBar';
import { Wish } from './Wish';

const { State_Swear } = ManicureRules;

/** The layer over the hand: tells how far the level is, offers looks, and carries the finger's moves to the tool. */
export class MainLayer extends Screen implements Hud {
  declare imgBg: Node;
  declare barBg: Node;
  declare customer: Image;
  declare pointbg: Node;
  declare progressBar: Image;
  declare taskBg: Node;
  declare taskImg: Image;
  declare taskPay: Node;
  declare slipBg: Node;
  declare slipBg1: Node;
  declare holdHint: Node;
  declare imgHand: Node;
  declare imgRing: Node;
  declare selectNode: Node;
  declare imgTitle: Image;
  declare list2: List<LookEntry>;
  declare btnReset: Node;
  declare btnComplete: Node;
  declare ani2: Timeline;
  declare ani3: Timeline;
  declare ani4: Timeline;

  private chooser!: Chooser;
  private hold!: HoldHint;
  private bar!: StageBar;
  private wish!: Wish;
  private face!: CustomerFace;
  /** The finger that works, and where it was last. */
  private finger: Touch | null = null;
  private readonly last = { x: 0, y: 0 };

  override onAwake(): void {
    this.chooser = new Chooser(this.selectNode, this.list2, (look, bought) => this.onListOk(look, bought));
    this.bar = new StageBar(this.barBg, this.pointbg, this.progressBar);
    this.hold = new HoldHint(this.imgHand, this.imgRing);
    this.wish = new Wish(this.taskBg, this.taskImg, this.taskPay, this.ani3);
    this.face = new CustomerFace(this.customer, ManicureScene.instance.customer);
    this.imgBg.on('press', this.onTouchDown, this);
    onClick(this.btnReset, () => ManicureScene.instance.giveUp());
    onClick(this.btnComplete, () => {
      ManicureSession.bAdtoEnd = true;
      this.btnComplete.visible = false;
    });
    this.updateLvPoint();
    this.RefreshList();
  }

  // The finger

  private onTouchDown(touch: Touch): void {
    if (this.finger || !ManicureSession.bStart) return;
    this.finger = touch;
    this.last.x = touch.x;
    this.last.y = touch.y;
    ManicureSession.bMouseMoving = true;
    ManicureScene.instance.machine.onTouchDown();
    touch.follow(
      (one) => this.onMoveEvent(one),
      () => this.onMouseUp(),
      (back) => this.onTouchDown(back),
    );
  }

  private onMoveEvent({ x, y }: Touch): void {
    if (!ManicureSession.bStart || !ManicureSession.bMouseMoving) return;
    const [dx, dy] = [x - this.last.x, y - this.last.y];
    this.last.x = x;
    this.last.y = y;
    ManicureScene.instance.machine.onMouseMove(dx, dy);
  }

  private onMouseUp(): void {
    this.finger = null;
    if (this.destroyed) return;
    ManicureSession.bMouseMoving = false;
    ManicureScene.instance.machine.onMouseUp();
  }

  // Looks

  /** The look that the customer wants in this step. */
  private get wanted(): number {
    const { nGameState, nCurFinger, _curData } = ManicureSession;
    return _curData?.Task[nGameState === State_Swear ? 0 : nCurFinger] ?? 1;
  }

  RefreshList(): void {
    const { nGameState } = ManicureSession;
    if (!(nGameState in ManicureSession.tUnlockData)) return;
    this.chooser.offer(nGameState, this.wanted);
    this.imgTitle.skin = listTitle(nGameState);
  }

  showList(show: boolean): void {
    this.chooser.show(show);
  }

  /** A look has been picked: it counts for the score when it was wanted or paid for, and goes onto the nail. */
  private onListOk(look: number, bought: boolean): void {
    const wished = bought || look === this.wanted;
    this.face.judge(wished);
    if (wished) {
      const coins = this.worth;
      ManicureSession.taskScore += coins;
      if (coins > 0) this.wish.grant(coins);
    } else this.wish.refuse();
    if (ManicureSession.nGameState === State_Swear) ManicureSession.nSweared = look - 1;
    ManicureScene.instance.machine.stage?.pick?.(look);
  }

  // For hosts that lay advertisements over the game.

  /** The way back is on the home screen only. */
  showRetButton(_show: boolean): void {}

  ShowBannerAfterFull(): void {
    console.log('ShowBannerAfterFull');
  }

  /** Begins the present stage afresh. */
  AfterJiesuan(): void {
    ManicureScene.instance.machine.loadGameState();
  }

  /** What the right look for the present stage brings, in coins; 100 in the whole level. */
  private get worth(): number {
    const steps = ManicureSession._curData?.Task.length ?? 1;
    const isColour = ManicureSession.nGameState === State_Swear;
    if (steps === 1) return isColour ? 100 : 0;
    return isColour ? 40 : 60 / (steps - 1);
  }

  updateTask(show: boolean): void {
    const { nCurScene, nGameState, bTryUse } = ManicureSession;
    if (!show || (nCurScene === 1 && nGameState > State_Swear && !bTryUse)) this.wish.hide();
    else this.wish.show(nGameState, this.wanted);
  }

  // Progress

  updateLvPoint(show = true): void {
    this.bar.show(show);
    this.customer.visible = show;
  }

  updateProgress(delta: number): void {
    this.bar.progress += delta;
  }

  setProgress(width: number): void {
    this.bar.progress = width;
  }

  cheer(): void {
    this.face.cheer();
  }

  // Hints

  handUIMove(): void {
    this.hold.start();
  }

  hideHandUI(): void {
    this.hold.stop();
  }

  handSlip(show: boolean): void {
    this.slipBg.visible = show;
    if (show) this.ani2.play(true);
    else this.ani2.stop();
  }

  handSlip1(show: boolean): void {
    this.slipBg1.visible = show;
    if (show) this.ani4.play(true);
    else this.ani4.stop();
  }
}
