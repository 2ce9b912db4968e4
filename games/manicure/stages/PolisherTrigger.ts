import { type Node3, Script, timer, tween, Vector3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import { FULL_BAR } from '../scene/Hud';
import { AudioVibrateManager } from '../sound/AudioVibrateManager';
import { HandleSwing } from './HandleSwing';
import type { StageMachine } from './StageMachine';

const PIECES = 20;
const STEP = FULL_BAR / PIECES;
/** How a piece flies off: metres, degrees, ms. */
const FLIGHT = { away: 0.045, up: 0.05, spin: 420, ms: 320 };
/** The last piece flies higher, and further. */
const LAST_FLIGHT = { away: 0.07, up: 0.11, spin: 900, ms: 620 };

/** The middle of the head, in its own space; as near as this, seen from above, it touches a piece. */
const MIDDLE = new Vector3(0, 0.18, 0);
const REACH = 0.021;
/** The last crumbs are easily overlooked: they throb, and the head needn't come as near. */
const FEW = 3;
const FEW_REACH = 0.032;
const THROB = 0.35;
const HUM = 0.014;

/**
 * On the head of the polisher: counts and clears the pieces that it meets while a finger is down. It looks at the whole way
 * since the last tick, so that no swipe is too quick for it.
 */
export class PolisherTrigger extends Script<Node3> {
  private _gameScene!: StageMachine;
  private _curIndex = 0;
  private pieces: Node3[] = [];
  private readonly sizes = new Map<Node3, number>();
  /** The pieces that the head lies on. */
  private readonly met = new Set<Node3>();
  private last!: Vector3;
  private swing!: HandleSwing;
  private done!: () => void;

  /** `tool` follows the finger; the head is part of its `skin`. */
  start(machine: StageMachine, tool: Node3, skin: Node3, pieces: readonly Node3[], done: () => void): void {
    this._gameScene = machine;
    this.pieces = [...pieces];
    for (const piece of pieces) this.sizes.set(piece, piece.scale.x);
    this.done = done;
    this._curIndex = 0;
    this.last = this.owner.toWorld(MIDDLE);
    this.swing = new HandleSwing(tool, skin, this.last.clone().sub(tool.worldPosition));
  }

  override onUpdate(): void {
    // It hums in the hand.
    this.owner.position.x = S.bMouseMoving ? HUM * Math.sin(timer.now * 0.37) : 0;
    this.swing.follow(this.pieces.length === 0);
    const now = this.owner.toWorld(MIDDLE);
    const few = this.pieces.length <= FEW;
    const reach = few ? FEW_REACH : REACH;
    for (const piece of this.pieces) {
      if (few)
        piece.scale.setScalar(this.sizes.get(piece)! * (1 + THROB * (1 + Math.sin(timer.now * 0.009))));
      const place = piece.worldPosition;
      if (!this.met.has(piece) && distance(place, this.last, now) < reach) this.enter(piece);
      if (distance(place, now, now) < reach) this.met.add(piece);
      else this.met.delete(piece);
    }
    this.last = now;
  }

  private enter(piece: Node3): void {
    if (S.bStart && S.bMouseMoving) this.onHitNail(piece);
  }

  private onHitNail(piece: Node3): void {
    this.pieces = this.pieces.filter((one) => one !== piece);
    AudioVibrateManager.inst.playVibrator(3);
    this._curIndex++;
    S.playParticle(S.curTool, true, 0, piece.worldPosition);
    const last = this._curIndex === PIECES;
    fly(piece, this.owner.worldPosition, last ? LAST_FLIGHT : FLIGHT);
    this._gameScene.updateProgress(STEP);
    if (!last) return;
    this._curIndex = 0;
    S.bMouseMoving = false;
    timer.once(300, this._gameScene, () => {
      S.nSteps++;
      this.done();
    });
  }
}

/** From a place to a way, seen from above. */
function distance({ x, z }: Vector3, from: Vector3, to: Vector3): number {
  const [dx, dz] = [to.x - from.x, to.z - from.z];
  const long = dx * dx + dz * dz;
  const share = long ? Math.min(1, Math.max(0, ((x - from.x) * dx + (z - from.z) * dz) / long)) : 0;
  return Math.hypot(x - from.x - dx * share, z - from.z - dz * share);
}

/** Away from the tool, in a bow, turning and shrinking. */
function fly(piece: Node3, from: Vector3, { away, up, spin, ms }: typeof FLIGHT): void {
  const start = piece.position.clone();
  const size = piece.scale.x;
  const way = piece.worldPosition.sub(from).setY(0);
  if (way.lengthSq() < 1e-8) way.set(1, 0, 0);
  way.setLength(away);
  const turn = piece.euler.y;
  const flight = { share: 0 };
  tween(flight, { share: 1 }, ms, {
    onUpdate: () => {
      if (piece.destroyed) return;
      const { share } = flight;
      piece.position.copy(start).addScaledVector(way, share);
      piece.position.y += up * 4 * share * (1 - share);
      piece.euler.set(share * spin * 0.6, turn + share * spin, 0);
      piece.scale.setScalar(size * (1 - share ** 3));
    },
    onDone: () => piece.destroy(),
  });
}
