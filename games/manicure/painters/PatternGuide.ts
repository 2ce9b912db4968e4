import { Ease, type Node3, stopTweens, type Texture, type ToyMaterial, tween } from '#engine';

const FAINT = 0.2;
const BRIGHT = 0.8;
const WINK_MS = 420;
/** After this many strokes without anything new the pen has lost its way. */
const ASTRAY = 50;

/** The pattern as a faint hint on the nail. It lights up for those who paint where there is nothing to paint. */
export class PatternGuide {
  private strokes = 0;

  constructor(private readonly node: Node3 | null) {}

  private get look(): ToyMaterial | null {
    return this.node && !this.node.destroyed ? this.node.material : null;
  }

  show(pattern: Texture): void {
    const { node, look } = this;
    if (!node || !look) return;
    look.map = pattern;
    node.active = true;
    this.wink();
  }

  /** The pen has moved: has it met something new? */
  follow(something: boolean): void {
    this.strokes = something ? 0 : this.strokes + 1;
    if (this.strokes < ASTRAY) return;
    this.strokes = 0;
    this.wink();
  }

  private wink(): void {
    const { look } = this;
    if (!look) return;
    stopTweens(look);
    tween(look, { opacity: BRIGHT }, WINK_MS, {
      ease: Ease.quadOut,
      onDone: () => tween(look, { opacity: FAINT }, WINK_MS, { ease: Ease.quadIn }),
    });
  }

  hide(): void {
    if (this.look) stopTweens(this.look);
    if (this.node) this.node.active = false;
  }
}
