import { Ease, type Image, type List, type Node, stopTweens, timer, tween } from '#engine';
import { quvoSdk } from '#sdk';
import { ManicureSession } from '../../ManicureSession';
import { lookPicture } from '../../pictures';

const APPLY_MS = 100;
const SLIDE_MS = 320;
const LEAVE_MS = 200;

export interface LookEntry {
  /** From 1. */
  look: number;
  icon: string;
  free: boolean;
}

/** The drawer with the looks of a stage. Each time it opens, one look can be picked. */
export class Chooser {
  private chosen = 0;
  /** Counts the openings: a video that ends after its own one is too late. */
  private opening = 0;
  /** How far the drawer is below the screen's edge. */
  private readonly slide = { out: 0 };

  constructor(
    private readonly drawer: Node,
    private readonly list: List<LookEntry>,
    private readonly onChosen: (look: number, bought: boolean) => void,
  ) {
    list.render = (cell, index) => this.render(cell, list.data[index]);
    list.on('pick', (index: number) => this.pick(list.data[index]));
  }

  /** The wanted look comes first, and always free. */
  offer(stage: number, wanted: number): void {
    const entry = (look: number, free: boolean): LookEntry => ({
      look,
      icon: lookPicture(stage, look),
      free,
    });
    const others = ManicureSession.tUnlockData[stage].map((free, i) =>
      entry(i + 1, free === 1 || ManicureSession.bTryUse),
    );
    this.chosen = 0;
    this.list.data = [entry(wanted, true), ...others.filter(({ look }) => look !== wanted)];
    this.list.scroll = 0;
  }

  show(show: boolean): void {
    if (show) {
      this.opening++;
      this.chosen = 0;
      this.list.refresh();
    }
    stopTweens(this.slide);
    this.drawer.visible = true;
    const out = this.drawer.height;
    if (show) this.slide.out = out;
    tween(this.slide, { out: show ? 0 : out }, show ? SLIDE_MS : LEAVE_MS, {
      ease: show ? Ease.backOut : Ease.quadIn,
      onUpdate: () => {
        this.drawer.bottom = -this.slide.out;
      },
      onDone: () => {
        this.drawer.visible = show;
      },
    });
  }

  private render(cell: Node, { look, icon, free }: LookEntry): void {
    const card = cell.child('card')!;
    const chosen = look === this.chosen;
    (card.child('icon') as Image).skin = icon;
    card.child('imgVideo')!.visible = !free;
    card.child('selectImg')!.visible = chosen;
    card.centerY = chosen ? -2 : 8;
  }

  private pick({ look, free }: LookEntry): void {
    if (this.chosen) return;
    if (free) this.choose(look, false);
    else {
      const { opening } = this;
      quvoSdk.showVideoAd(() => {
        if (!this.drawer.destroyed && opening === this.opening && !this.chosen) this.choose(look, true);
      });
    }
  }

  /** A look bought by a video is the player's for this time only. */
  private choose(look: number, bought: boolean): void {
    this.chosen = look;
    ManicureSession.nLookSelect = look - 1;
    this.list.refresh();
    timer.once(APPLY_MS, this.drawer, () => {
      this.show(false);
      this.onChosen(look, bought);
    });
  }
}
