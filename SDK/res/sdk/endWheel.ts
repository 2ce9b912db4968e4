import { type Node, Script } from '#engine';
import { VIDEO_PATIENCE_MS } from '../../ads/SdkAD';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { FastLinkAdReceiveCheckBox } from './FastLinkAdReceiveCheckBox';

export interface EndWheelOptions {
  /** What the multiplier multiplies. */
  coinNum?: number;
  /** A video was watched: pay this many times the reward. False when it came too late. */
  onDuobeilingquComplete?: (rate: number) => boolean;
  /** The plain claim; always 1. */
  onPutonglingquComplete?: (rate: number) => void;
  btnSoundFun?: () => void;
  /** Every frame in which the pointer moves. The widget's own label then hides. */
  updateRate?: (rate: number) => void;
  centerPos?: { centerX?: number; centerY?: number };
  pos?: { x?: number; y?: number };
}

/** The multiplier wheel: a pointer swings over x2 to x5 until the player claims. */
export class endWheel extends Script {
  /** Degrees per frame, and which way. */
  protected readonly step: number = 3;
  protected readonly reach: number = 90;
  protected direction = 1;
  isPauseAni = false;
  rate = 2;
  coinNum = 150;
  private options: EndWheelOptions = {};
  private readonly waking = SdkUtils.withResolvers();
  /** When the last claim was pressed; `Infinity` once a reward was paid. */
  private claimedAt = Number.NEGATIVE_INFINITY;

  override onAwake(): void {
    this.waking.resolve();
    this.node('btn_duobeilingqu').on('click', this.claimWithVideo, this);
    this.node('btn_lingqu').on('click', this.claimWithVideo, this);
    this.node('btn_putonglingqu').on('click', this.claimPlain, this);
    this.node('checkBox').on('click', this.toggleBox, this);
  }

  override onUpdate(): void {
    if (!this.isPauseAni) this.swing();
  }

  /** Call it right after the widget was created; it waits until the widget is awake. */
  async initEndDuobei(options: EndWheelOptions = {}): Promise<void> {
    if (!this.awake) await this.waking.promise;
    if (!this.owner) return;
    this.options = options;
    this.coinNum = options.coinNum || this.coinNum;
    const label = this.owner.find('itemNum');
    if (label && options.updateRate) label.visible = false;
    this.showCheckBox();
    this.claimedAt = Number.NEGATIVE_INFINITY;
    this.isPauseAni = false;
  }

  /** Where the pointer stands: degrees here, distance on the bar. */
  protected get position(): number {
    return this.node('pointer').rotation;
  }
  protected set position(value: number) {
    this.node('pointer').rotation = value;
  }

  protected rateAt(position: number): number {
    return Math.min(5, Math.floor((position + 90) / 45) + 2);
  }

  private swing(): void {
    const { reach } = this;
    const position = this.position + (this.direction ? this.step : -this.step);
    this.position = Math.max(-reach, Math.min(reach, position));
    if (position >= reach) this.direction = 0;
    if (position <= -reach) this.direction = 1;
    const rate = this.rateAt(this.position);
    const label = this.owner.find('itemNum');
    if (label && rate !== this.rate) Object.assign(label, { text: `+${this.coinNum * rate}` });
    this.rate = rate;
    this.options.updateRate?.(rate);
  }

  private showCheckBox(): void {
    const offer = (isShown: boolean): void => {
      this.node('checkBox').visible = isShown;
      this.node('btn_lingqu').visible = isShown;
      this.node('btn_putonglingqu').visible = true;
    };
    FastLinkAdReceiveCheckBox.ins.showCheckBox(
      offer,
      this.node('btn_lingqu'),
      this.node('btn_putonglingqu'),
      this.node('checkMark'),
      null,
      this.node('btn_duobeilingqu').child('ad'),
      () => this.followMark(),
    );
  }

  private toggleBox(): void {
    const mark = this.node('checkMark');
    mark.visible = !mark.visible;
    this.followMark();
  }

  private followMark(): void {
    const isTicked = this.node('checkMark').visible;
    this.node('btn_lingqu').visible = isTicked;
    this.node('btn_putonglingqu').visible = !isTicked;
  }

  private claimWithVideo(): void {
    const claim = this.beginClaim();
    if (!claim) return;
    const { rate, options } = this;
    const isCurrent = (): boolean => this.claimedAt === claim;
    facade.showVideoAd(
      () => {
        // Also when the plain claim has been made meanwhile, and the game has closed its screen.
        if (isCurrent()) this.claimedAt = Number.POSITIVE_INFINITY;
        return options.onDuobeilingquComplete?.(rate) !== false;
      },
      () => {
        if (!isCurrent()) return;
        this.claimedAt = Number.NEGATIVE_INFINITY;
        this.isPauseAni = false;
      },
    );
  }

  private claimPlain(): void {
    if (this.beginClaim()) this.options.onPutonglingquComplete?.(1);
  }

  /**
   * A claim counts once, however often its buttons are pressed. When the phone leaves it without an answer, the player
   * may press again as soon as the block layer has lifted; the older claim is forgotten then.
   */
  private beginClaim(): number | null {
    const now = performance.now();
    if (now - this.claimedAt < VIDEO_PATIENCE_MS) return null;
    this.claimedAt = now;
    this.isPauseAni = true;
    this.options.btnSoundFun?.();
    return now;
  }

  protected node(name: string): Node {
    const node = this.owner.find(name);
    if (!node) throw new Error(`the multiplier "${this.owner.name}" has no "${name}"`);
    return node;
  }
}
