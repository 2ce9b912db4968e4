import { type Quaternion, ticker, type Vector3 } from '#engine';
import { CarManager } from '../../games/action/player/rides/CarManager';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { GlobalUnit } from '../../games/action/world/scene/GlobalUnit';

/** Metres in a tick: a sports car at full speed. */
const FASTEST_RIDE = 0.5;

interface Sight {
  eye: Vector3;
  turn: Quaternion;
  deer: Vector3;
  /** What the deer rides, and what it hangs on. */
  seat: readonly unknown[];
}

/**
 * Notices when the view leaps. It may turn about the deer, and go wherever the deer goes, or is put; but when the deer gets
 * on something or off again, the view follows no faster than a ride drives.
 */
export class ViewWatch {
  /** The first leap, in words. */
  leap: string | null = null;
  private last: Sight | null = null;

  start(): void {
    ticker.on('preRender', () => this.look());
  }

  private look(): void {
    const { last } = this;
    const now = sight();
    this.last = now;
    if (!now || !last) return;
    const changesSeat = now.seat.some((one, i) => one !== last.seat[i]);
    const turned = now.turn.angleTo(last.turn) * now.eye.distanceTo(GlobalUnit.cameraControl.worldPosition);
    const followed = changesSeat ? 0 : now.deer.distanceTo(last.deer);
    const moved = now.eye.distanceTo(last.eye);
    if (moved > FASTEST_RIDE + turned + followed)
      this.leap ??= `the view leaps ${moved.toFixed(1)} m to ${now.eye.toArray().map(Math.round)}`;
  }
}

/** Null while there is no deer, or another camera shows something. */
function sight(): Sight | null {
  const { deer } = Game3d.instance;
  const { camera } = GlobalUnit;
  if (!deer?.displayObject || !camera.enabled) return null;
  const { worldPosition: eye, worldQuaternion: turn } = camera.node;
  return { eye, turn, deer: deer.attedPos(), seat: [CarManager.instance.rides, deer.displayObject.parent] };
}
