import { type Collider, type Node3, Script, timer, tween, type Vector3 } from '#engine';
import { AudioVibrateManager } from '../AudioVibrateManager';
import { ManicureSession as S } from '../ManicureSession';
import type { ManicureScene } from '../scene/ManicureScene';

const PIECES = 20;
const STEP = 344 / PIECES;
/** How a piece flies off: metres, degrees, ms. */
const FLIGHT = { away: 0.045, up: 0.05, spin: 420, ms: 320 };
/** The last one says farewell. */
const LAST_FLIGHT = { away: 0.07, up: 0.11, spin: 900, ms: 620 };

/** On the head of the polisher: counts and clears the pieces that it touches while a finger is down. */
export class PolisherTrigger extends Script<Node3> {
  private _gameScene!: ManicureScene;
  private _curIndex = 0;
  private readonly hit = new WeakSet<Node3>();
  private done!: () => void;

  start(scene: ManicureScene, done: () => void): void {
    this._gameScene = scene;
    this.done = done;
    this._curIndex = 0;
  }

  override onTriggerEnter({ node }: Collider): void {
    if (S.bStart && S.bMouseMoving && !this.hit.has(node)) this.onHitNail(node);
  }

  private onHitNail(piece: Node3): void {
    this.hit.add(piece);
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
