import { MathUtils, timer, type Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import type { Deer } from '../../player/deer/Deer';
import { ELifeState } from '../../world/data/enums';
import { Game3d } from '../../world/scene/Game3d';
import { findRoof, roofHeight } from './findRoof';

const SEARCH_MS = 500;
/** The crosshair is on the roof's point when it is this near to it (metres). */
const ON_TARGET = 1;
/** The view turns for this long at most, in case something hides the roof from the camera. */
const TURN_MS = 4000;
/** At a point so many metres ahead and below: hardly steeper than the resting view, as the player goes on with it. */
const LOOK_BACK = { ms: 2500, ahead: 22, below: 2 };
/** Degrees a tick. */
const DEER_TURN = 3;

/** Stages the first neck throw: turns view and deer to a roof, so that the throw carries the deer onto it. */
export class NeckLesson {
  private roof: Vector3 | null = null;
  private searchedAt = Number.NEGATIVE_INFINITY;
  private turnedMs = 0;
  /** Where the deer stood before the throw. */
  private origin: Vector3 | null = null;
  private lookedBackMs = 0;

  /** Call it every tick while the lesson is due. Without a roof nearby, anything in the crosshair will do. */
  aim(deer: Deer): 'ready' | 'turning' | 'noTarget' {
    const from = deer.pos();
    const { blockBuilds, cameraScript } = Game3d.instance;
    if (timer.now - this.searchedAt >= SEARCH_MS) {
      this.searchedAt = timer.now;
      this.roof = findRoof(from, blockBuilds);
    }
    const { crossHair, point3d } = deer.crossUi;
    if (!this.roof || this.turnedMs > TURN_MS) return crossHair ? 'ready' : 'noTarget';
    this.origin = from;
    cameraScript?.turnTo(this.roof);
    face(deer, this.roof);
    if (crossHair && point3d.distanceTo(this.roof) < ON_TARGET && roofHeight(from, point3d) !== null)
      return 'ready';
    this.turnedMs += timer.delta;
    return 'turning';
  }

  /** Call it every tick after the throw: from the roof the view turns back to where the task's cars stand. */
  lookBack(deer: Deer): void {
    const { origin } = this;
    if (!origin || deer.pos().y < origin.y + 1 || this.lookedBackMs > LOOK_BACK.ms) return;
    this.lookedBackMs += timer.delta;
    const way = origin.clone().sub(deer.pos()).setY(0).setLength(LOOK_BACK.ahead);
    Game3d.instance.cameraScript?.turnTo(way.add(deer.pos()).setY(deer.pos().y - LOOK_BACK.below));
  }
}

function face(deer: Deer, point: Vector3): void {
  if (deer.lifeState !== ELifeState.idle) return;
  const way = point.clone().sub(deer.pos());
  const turn = MathEx.DeltaAngle(deer.rotateY(), MathUtils.radToDeg(Math.atan2(way.x, way.z)));
  deer.displayObject!.euler.y += MathEx.Clamp(turn, -DEER_TURN, DEER_TURN);
}
