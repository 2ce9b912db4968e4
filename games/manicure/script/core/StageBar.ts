import { Ease, type Image, type Node, stopTweens, tween } from '#engine';
import { ManicureSession } from '../../ManicureSession';
import { FULL_BAR } from '../../scene/Hud';

/** Least width at which the bar's round ends still fit. */
const LEAST = 16;
const FOLLOW_MS = 120;
const POP_MS = 240;
const BEADS = 4;
const BEAD_STEP = 60;
/** Left end of the row when it has all its beads. */
const LEFT = 108;

/** A bead for each stage of the level, and a bar for the work of the present one. */
export class StageBar {
  private value = 0;

  constructor(
    private readonly box: Node,
    private readonly beads: Node,
    private readonly fill: Image,
  ) {}

  /** Shows the stages as they stand, and an empty bar; or nothing. */
  show(show: boolean): void {
    this.box.visible = show;
    if (!show) return;
    this.progress = 0;
    const { nStateLen, nStateSteps } = ManicureSession;
    const count = Math.min(nStateLen, BEADS);
    this.beads.x = LEFT + ((BEADS - count) * BEAD_STEP) / 2;
    for (let k = 1; k <= BEADS; k++) {
      const bead = this.beads.child(`img${k}`) as Image;
      bead.visible = k <= count;
      bead.skin = `res/image/state${k < nStateSteps ? 2 : k === nStateSteps ? 3 : 1}.png`;
      const thread = this.beads.child(`thread${k}`);
      if (thread) thread.visible = bead.visible;
      if (k === nStateSteps) pop(bead);
    }
  }

  /** Full at `FULL_BAR`. What is seen runs after it. */
  get progress(): number {
    return this.value;
  }
  set progress(progress: number) {
    this.value = progress;
    stopTweens(this.fill);
    this.fill.visible = progress > 0;
    if (progress > 0) tween(this.fill, { width: Math.max(LEAST, Math.min(progress, FULL_BAR)) }, FOLLOW_MS);
    else this.fill.width = LEAST;
  }
}

function pop(bead: Node): void {
  Object.assign(bead, { scaleX: 1.5, scaleY: 1.5 });
  tween(bead, { scaleX: 1, scaleY: 1 }, POP_MS, { ease: Ease.backOut });
}
