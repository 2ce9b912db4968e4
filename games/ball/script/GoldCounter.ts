import { type BitmapLabel, Ease, timer, tween } from '#engine';

/** Ticks of a step, and the part of what is missing that it counts: each lays out the label anew. */
const STEP_TICKS = 5;
const STEP_SHARE = 0.5;
const GROWN_SCALE = 1.18;
/** The font's own size, at which so many digits fit beside the coin. More are written smaller. */
const FONT_SIZE = 40;
const ROOM = 5;

/** The coins in the corner of the screen. They count up and down to what the player has. */
export class GoldCounter {
  private target: number;
  private shown: number;
  /** Labels of open pop-ups that show the same number. */
  private readonly copies = new Set<BitmapLabel>();

  constructor(
    private readonly label: BitmapLabel,
    gold: number,
  ) {
    this.target = gold;
    this.shown = gold;
    this.write();
  }

  show(gold: number): void {
    if (gold > this.target) this.swell();
    // Begun anew with every coin of a row, it would never come to its first step.
    if (this.shown === this.target) timer.everyFrame(this.label, this.count, STEP_TICKS);
    this.target = gold;
  }

  /** Keeps another label in step, until it is destroyed. */
  copyTo(label: BitmapLabel): void {
    this.copies.add(label);
    this.write();
  }

  /** An arrow: it runs under the label's name, so that it ends with the label. */
  private readonly count = (): void => {
    const missing = this.target - this.shown;
    this.shown += Math.sign(missing) * Math.ceil(Math.abs(missing) * STEP_SHARE);
    this.write();
    if (this.shown === this.target) timer.clear(this.label, this.count);
  };

  private write(): void {
    for (const copy of this.copies) if (copy.destroyed) this.copies.delete(copy);
    const text = `${this.shown}`;
    const fontSize = Math.floor(FONT_SIZE * Math.min(1, ROOM / text.length));
    for (const label of [this.label, ...this.copies]) {
      label.text = text;
      if (label.fontSize !== fontSize) label.fontSize = fontSize;
    }
  }

  private swell(): void {
    Object.assign(this.label, { scaleX: GROWN_SCALE, scaleY: GROWN_SCALE });
    tween(this.label, { scaleX: 1, scaleY: 1 }, 250, { ease: Ease.backOut });
  }
}
