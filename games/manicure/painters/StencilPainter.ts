import { type Node3, PaintTexture, pixelsOf, type Texture, timer } from '#engine';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { FULL_BAR } from '../scene/Hud';
import { AudioVibrateManager } from '../sound/AudioVibrateManager';
import { copying } from '../stages/Design';
import type { StageMachine } from '../stages/StageMachine';
import { SIZE } from './layOver';
import { PaintedNail } from './PaintedNail';

/** Where the bottle waits. */
const REST_Z = 0.2817621;
/** Where the bottle begins to paint, and how far one push brings it. */
const START_Z = 0.28;
const PUSH = 0.002;
/** The step in which the bottle is on the nail. */
const PUSHING = 3;
/** The bottle paints in bands between these columns, so many rows at a time. */
const BAND = { left: 146, right: 366, rows: 12 };
const STEP = FULL_BAR / 48;
const COVER = 0.8;
/** How far the bottle goes; the thumb's nail is shorter. */
const WAY = 200;
const THUMB_WAY = 178;
const THUMB = 2;

/** Pushes polish over a stencil, band by band: it colours the nail through the cut-outs and the sheet everywhere else. */
export class StencilPainter {
  private readonly fingerNode: Node3;
  private nail!: PaintedNail;
  private sheet!: PaintTexture;
  /** The mask: clear where polish can't get through. */
  private purposePixs!: Uint8Array;
  /** The polish that is printed. */
  private purposePixs2!: Uint8Array;
  private lastRow = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly _gameScene: StageMachine,
    private readonly _levelNode: Node3,
    private readonly done: () => void,
  ) {
    this.fingerNode = _levelNode.at(S.getNailNodeName('NailAll_'));
  }

  /** Starts the next finger from its blank nail, with a fresh sheet and the bottle at its start. */
  updateMode(blank: Texture, sheet: Texture): void {
    this.nail = new PaintedNail(this._gameScene.polish, pixelsOf(blank));
    this.sheet = new PaintTexture(pixelsOf(sheet), SIZE);
    this.lastRow = Number.NEGATIVE_INFINITY;
    this.changeTexture(this.child);
    const film = this._levelNode.at('Sticker').child(this.child / 2 - 1)?.material;
    if (film) film.map = this.sheet;
    this.place(REST_Z);
  }

  /** Takes the stencil's mask, and the polish to print in. */
  getTargetPixs(mask: Texture, polish: Texture): void {
    this.purposePixs = pixelsOf(mask);
    this.purposePixs2 = pixelsOf(polish);
    const bottle = this._levelNode.at('Bottle').find('Paint')?.material;
    if (bottle) bottle.map = polish;
  }

  private get child(): number {
    return S._curData!.DrawAt![S.nCurFinger - 1];
  }

  /** The finger has moved; the bottle only knows forwards. */
  onMouseMove2(_dx: number, dy: number): void {
    if (!S.bStart && !S.bDrawed) return;
    if (dy >= 0) timer.callLater(this, this.callLaterFun);
    AudioVibrateManager.inst.playVibrator(4);
  }

  private callLaterFun(): void {
    // A finger may be quicker than the bottle's way in.
    if (S.nSteps !== PUSHING || S.bDrawed || !S.curTool) return;
    this.place(S.curTool.position.z + PUSH);
    this.onHitRay(S.curTool.worldPosition.z);
  }

  /** The painted band runs a third faster than the bottle's node, and its mouth with it. */
  private place(z: number): void {
    const bottle = this._levelNode.at('Bottle');
    bottle.position.set(0, 0, z);
    bottle.at('Reach').position.z = (z - START_Z) / 3;
  }

  private onHitRay(z: number): void {
    if (z < START_Z) return;
    const way = 2000 * (z - START_Z);
    if (way > (this.child === THUMB ? THUMB_WAY : WAY)) {
      this.checkDraw();
      return;
    }
    const row = Math.floor(3 * way - 40);
    if (row === this.lastRow) return;
    this.lastRow = row;
    this._gameScene.glint(this._levelNode.at('Bottle/Reach/Mouth').worldPosition);
    this.Painting(Math.max(0, row), Math.min(SIZE, row + BAND.rows));
    this._gameScene.updateProgress(STEP);
  }

  private Painting(top: number, bottom: number): void {
    if (bottom <= top) return;
    const { purposePixs: mask, purposePixs2: color } = this;
    for (let y = top; y < bottom; y++)
      for (let x = BAND.left; x < BAND.right; x++) {
        const at = (x + SIZE * y) * 4;
        // The cut-outs have soft edges: there nail and sheet share the polish.
        const through = mask[at + 3] / 255;
        for (let k = 0; k < 3; k++) {
          if (through) this.nail.pixels[at + k] = color[at + k];
          // The lines of the sheet stay visible under the polish.
          this.sheet.pixels[at + k] += (color[at + k] - this.sheet.pixels[at + k]) * COVER;
        }
        if (through) this.nail.pixels[at + 3] = mask[at + 3];
        this.sheet.pixels[at + 3] = 255 * (1 - through);
      }
    this.nail.changed({ left: BAND.left, top, right: BAND.right, bottom });
    this.sheet.changed(BAND.left, top, BAND.right - BAND.left, bottom - top);
  }

  private checkDraw(): void {
    S.bGameWin = true;
    S.nSteps++;
    S.bMouseMoving = S.bPlayingAni = false;
    S.bDrawed = true;
    this.nail.finish();
    this.done();
  }

  private changeTexture(child: number): void {
    this.nail.putOn(this.fingerNode.child(child));
  }

  /** Others get the last print. */
  changeOtherT(): void {
    for (const child of copying(ManicureRules.State_Draw2)) this.changeTexture(child);
  }
}
