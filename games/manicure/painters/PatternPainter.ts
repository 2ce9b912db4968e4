import { type Node3, pixelsOf, type Texture, timer, Vector3 } from '#engine';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { AudioVibrateManager } from '../sound/AudioVibrateManager';
import { copying } from '../stages/Design';
import type { StageMachine } from '../stages/StageMachine';
import { keepInSight, PEN, PIXELS_PER_METRE } from '../stages/toolReach';
import { type Box, NAIL_BOX, SIZE } from './layOver';
import { PaintedNail } from './PaintedNail';
import { PatternGuide } from './PatternGuide';

const RADIUS = 20;
/** The pen's tip, seen from its node. */
const TIP = { x: 0.02, y: 0.156, z: 0.07 };
/** Where the tip touches the nail. */
const NAIL = { left: 0.05, right: 0.086, far: 0.335, near: 0.425 };
/** The pen comes from above while its tip is at the far end, and from below at the near one: it hides no more than a row. */
const LEAN = 85;
const LEAN_EASE = 0.12;
/** Half a brush. */
const STRIDE = 0.002;
const TENTH = 34.4;
/** Colours that differ by less are the same. */
const ALIKE = 20;

/**
 * Wipes a pattern onto a nail: under the pen its pixels come out, and what is wiped once more counts. Four fifths of
 * them finish the nail.
 */
export class PatternPainter {
  private paint!: PaintedNail;
  private guide!: PatternGuide;
  private purposePixs!: Uint8Array;
  /** 1 for each pixel that has been counted. */
  private _markArray!: Uint8Array;
  private nTextures = 0;
  private _pencent = 0.1;
  /** The pen has just met something new. */
  private bCut = false;
  private readonly way = { x: 0, z: 0 };
  /** Where the tip was last. */
  private last: { x: number; z: number } | null = null;

  constructor(
    private readonly _gameScene: StageMachine,
    private readonly fingerNode: Node3,
    private readonly pen: Node3,
    private readonly done: () => void,
  ) {}

  /** Starts the next finger from its blank nail. */
  updateMode(blank: Texture): void {
    this._markArray = new Uint8Array(SIZE * SIZE);
    this.last = null;
    this.paint = new PaintedNail(this._gameScene.polish, pixelsOf(blank));
    this.paint.putOn(this.fingerNode.child(this.child));
  }

  /** Takes the pattern to paint, and shows its guide. */
  getTargetPixs(target: Texture): void {
    this.purposePixs = pixelsOf(target);
    this.guide = new PatternGuide(this.fingerNode.child(this.child - 1));
    this.guide.show(target);
  }

  private get child(): number {
    return S._curData!.DrawAt![S.nCurFinger - 1];
  }

  /** The finger has moved, in pixels of the stage. */
  onMouseMove2(dx: number, dy: number): void {
    if (!S.bStart || S.bDrawed) return;
    // All moves of a tick add up, or pen and finger would part.
    this.way.x += dx / PIXELS_PER_METRE;
    this.way.z += dy / PIXELS_PER_METRE;
    if (this.bCut) AudioVibrateManager.inst.playVibrator(4);
    timer.callLater(this, this.callLaterFun);
  }

  private callLaterFun(): void {
    const { pen, way } = this;
    const { x, z } = way;
    way.x = way.z = 0;
    if (S.bDrawed || pen.destroyed) return;
    pen.position.x += x;
    pen.position.z += z;
    keepInSight(pen, PEN);
    this.lean(pen);
    this.onHitRay(pen);
  }

  /** Around its tip, so that it never lies over what has just come out. */
  private lean(pen: Node3): void {
    const { euler } = pen.at('Pen001');
    const row = (pen.position.z + TIP.z - NAIL.far) / (NAIL.near - NAIL.far);
    const near = Math.min(1, Math.max(0, 2 * row - 0.5));
    euler.y += (-LEAN * near - euler.y) * LEAN_EASE;
  }

  /** Dabs all along the way from where the tip was last: a quick swipe leaves no gaps. */
  private onHitRay(pen: Node3): void {
    const place = pen.worldPosition;
    const tip = { x: place.x + TIP.x, z: place.z + TIP.z };
    const from = this.last ?? tip;
    const steps = Math.max(1, Math.ceil(Math.hypot(tip.x - from.x, tip.z - from.z) / STRIDE));
    this.bCut = false;
    for (let i = 1; i <= steps && !S.bDrawed; i++) {
      const x = from.x + ((tip.x - from.x) * i) / steps;
      const z = from.z + ((tip.z - from.z) * i) / steps;
      if (x < NAIL.left || x > NAIL.right || z < NAIL.far || z > NAIL.near) continue;
      this.Painting(Math.floor(170 + 5000 * Math.abs(x - 0.053)), Math.floor(4500 * Math.abs(z - 0.325)));
    }
    this.last = tip;
    this.guide.follow(this.bCut);
    if (this.bCut) this._gameScene.glint(new Vector3(tip.x, place.y + TIP.y, tip.z));
    const target = ManicureRules.DrawPixs[S.nLookSelect + 1];
    while (!S.bDrawed && 1.1 * this.nTextures > target * this._pencent) {
      this._pencent += 0.1;
      this._gameScene.updateProgress(TENTH);
    }
  }

  /** One dab of the brush. */
  private Painting(column: number, row: number): void {
    const { _markArray: marks, purposePixs } = this;
    const { pixels } = this.paint;
    const [left, top] = [Math.max(0, column - RADIUS), Math.max(0, row - RADIUS)];
    const [right, bottom] = [Math.min(SIZE, column + RADIUS), Math.min(SIZE, row + RADIUS)];
    if (!S.bMouseMoving || right <= left || bottom <= top) return;
    // Most of a dab lies on what the last one painted: only the box around fresh paint is shown anew.
    const fresh = { left: right, top: bottom, right: left, bottom: top };
    for (let y = top; y < bottom; y++)
      for (let x = left; x < right; x++) {
        const pixel = x + SIZE * y;
        const at = pixel * 4;
        if (marks[pixel] || purposePixs[at + 3] === 0) continue;
        if ((x - column) ** 2 + (y - row) ** 2 >= RADIUS * RADIUS) continue;
        this.bCut = true;
        const wipedBefore = alike(pixels, purposePixs, at);
        if (!wipedBefore || pixels[at + 3] === 0) include(fresh, x, y);
        for (let k = 0; k < 4; k++) pixels[at + k] = purposePixs[at + k];
        if (!wipedBefore) continue;
        marks[pixel] = 1;
        if (this.checkDraw()) return;
      }
    if (fresh.left < fresh.right) this.paint.changed(fresh);
  }

  /** Counts a pixel; true when the nail is done. */
  private checkDraw(): boolean {
    this.nTextures++;
    if (1.25 * this.nTextures < ManicureRules.DrawPixs[S.nLookSelect + 1]) return false;
    this.nTextures = 0;
    this._pencent = 0.1;
    S.nSteps++;
    S.bMouseMoving = false;
    S.bDrawed = true;
    this.paint.pixels.set(this.purposePixs);
    this.paint.changed(NAIL_BOX);
    this.paint.finish();
    this.guide.hide();
    this.done();
    return true;
  }

  /** Gives a nail the pattern that was finished last. */
  private changeTexture(child: number): void {
    this.paint.putOn(this.fingerNode.child(child));
  }

  changeOtherT(): void {
    for (const child of copying(ManicureRules.State_Draw)) this.changeTexture(child);
  }
}

/** Widens a box to hold a pixel. */
function include(box: Box, x: number, y: number): void {
  box.left = Math.min(box.left, x);
  box.top = Math.min(box.top, y);
  box.right = Math.max(box.right, x + 1);
  box.bottom = Math.max(box.bottom, y + 1);
}

/** Whether two textures have about the same colour at a place. */
function alike(one: Uint8Array, other: Uint8Array, at: number): boolean {
  for (let k = at; k < at + 3; k++) if (Math.abs(one[k] - other[k]) >= ALIKE) return false;
  return true;
}
