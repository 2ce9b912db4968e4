import { type Node3, timer, Vector3 } from '#engine';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import { MathEx } from '../../framework/utils/MathEx';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { Const } from '../data/Const';

/** What is left of the speed when a piece jumps off the ground. */
const BOUNCE = 0.35;
const FRICTION = 0.6;
/** Seconds in which the pieces shrink away at the end: toys don't fade. */
const SHRINK_SECONDS = 0.35;

interface Piece {
  readonly node: Node3;
  /** Position and velocity in world space: the wreck that holds the piece may be turned any way. */
  readonly place: Vector3;
  readonly speed: Vector3;
  readonly spin: Vector3;
  readonly size: Vector3;
}

/** Pieces of something that burst. They fly, jump and lie, touch nobody, and are gone after a few seconds. */
export class BreakScript {
  private static readonly _breakScript = new Set<BreakScript>();
  private pieces: Piece[] = [];
  private age = 0;
  private floor = 0;

  /** `floor`: how high the ground is; `speed` in metres a second. */
  static startBreak(
    breakSpr: readonly Node3[],
    centerPos: Vector3,
    floor = centerPos.y,
    speed: number = Const.buildBoomSpeed,
  ): BreakScript {
    const burst = new BreakScript();
    BreakScript._breakScript.add(burst);
    burst.setData(breakSpr, centerPos, floor, speed);
    return burst;
  }

  static clearAll(): void {
    for (const burst of BreakScript._breakScript) burst.dispose();
  }

  /** Takes an explosion off the list of running ones. Returns false if it wasn't on it. */
  static clear(burst: BreakScript): boolean {
    return BreakScript._breakScript.delete(burst);
  }

  private setData(nodes: readonly Node3[], center: Vector3, floor: number, speed: number): void {
    this.floor = floor;
    this.pieces = nodes.map((node) => {
      const way = node.worldPosition.sub(center);
      way.set(way.x * 0.2, Math.abs(way.y * 2), way.z * 0.2).normalize();
      const spin = (): number => MathEx.Random(-45, 45);
      return {
        node,
        place: node.worldPosition,
        speed: way.multiplyScalar(speed * MathEx.Random(0.86, 1.14)),
        spin: new Vector3(spin(), spin(), spin()),
        size: node.scale.clone(),
      };
    });
    MonoHelper.instance.AddAction(EActionType.Update, this, this.onUpdate);
    timer.once(Const.buildBoomDisTime * 1000, this, this.dispose);
  }

  private onUpdate(): void {
    const seconds = ZNUtils.deltaTimeSec;
    this.age += seconds;
    const left = Math.min(1, (Const.buildBoomDisTime - this.age) / SHRINK_SECONDS);
    for (const { node, place, speed, spin, size } of this.pieces) {
      if (node.destroyed) continue;
      speed.y += 2 * seconds * Const.gravity;
      place.addScaledVector(speed, seconds);
      node.euler.set(
        node.euler.x + spin.x * seconds,
        node.euler.y + spin.y * seconds,
        node.euler.z + spin.z * seconds,
      );
      if (speed.y < 0 && place.y < this.floor) {
        place.y = this.floor;
        speed.set(speed.x * FRICTION, -speed.y * BOUNCE, speed.z * FRICTION);
        spin.multiplyScalar(FRICTION);
      }
      node.worldPosition = place;
      if (left < 1) node.scale.copy(size).multiplyScalar(Math.max(0.001, left));
    }
  }

  dispose(): void {
    if (!BreakScript.clear(this)) return;
    timer.clearAll(this);
    MonoHelper.instance.RemoveAction(EActionType.Update, this, this.onUpdate);
    for (const { node } of this.pieces) node.destroy();
    this.pieces = [];
  }
}
