import { type Node3, timer } from '#engine';
import { attach } from './place';

/** Grows beside the plank, so that its length can be read off. Used up by one plank. */
export class QRuler {
  private inStretching = false;
  private maxLen = 0;

  constructor(
    readonly sprite3D: Node3,
    private readonly run: { readonly plankStrenchSpeed: number },
  ) {
    sprite3D.active = true;
    this.length = 0;
  }

  private get length(): number {
    return this.sprite3D.scale.x;
  }
  private set length(length: number) {
    this.sprite3D.scale.x = length;
    // Twice as many marks as units, however long it is.
    this.sprite3D.child('Mesh')?.material?.map?.repeat.setX(length * 2);
  }

  stretch(maxLen: number): void {
    this.maxLen = maxLen;
    this.inStretching = true;
    timer.everyFrame(this, this.grow);
  }

  private grow(): void {
    if (this.length < this.maxLen) this.length += (timer.delta / 1000) * this.run.plankStrenchSpeed;
    else timer.clear(this, this.grow);
  }

  stop(): void {
    if (!this.inStretching) return;
    this.inStretching = false;
    timer.clear(this, this.grow);
    this.length = 0;
  }

  /** `mirrored`: on the other side of the plank. */
  setParent(parent: Node3, mirrored = false): void {
    attach(this.sprite3D, parent);
    this.sprite3D.scale.z = mirrored ? -1 : 1;
    this.length = 0;
  }
}
