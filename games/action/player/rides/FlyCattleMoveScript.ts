import { type Node3, Script, type Vector3 } from '#engine';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { QuaternionEx } from '../physics/QuaternionEx';
import { CarManager } from './CarManager';
import type { FlyCattle } from './FlyCattle';
import { lookAlong } from './lookAlong';

/** Share of the rest of a turn that it makes in a tick. */
const TURN_SHARE = 0.02;
/** Degrees by which the camera looks past the rider, who would hide the cow's head and the way ahead. */
const VIEW_ASIDE = 32;

/** Carries the deer along the cow's route, once. */
export class FlyCattleMoveScript extends Script<Node3> {
  cattle!: FlyCattle;
  /** It is flying. */
  private startMove = false;
  private routes: Vector3[] = [];
  private reached = 0;

  setRoutes(routes: Vector3[]): void {
    this.routes = routes;
    if (routes[0]) this.owner.worldPosition = routes[0];
  }

  takeOff(): void {
    this.startMove = true;
    this.carry();
  }

  override onUpdate(): void {
    if (!this.startMove || GlobalUnit.gameOverOrPause) return;
    const target = this.routes[this.reached + 1];
    if (!target) {
      this.arrive();
      return;
    }
    const { owner } = this;
    const speed = 2 * this.cattle.carConfig.autoSpeed;
    const place = owner.worldPosition;
    const way = target.clone().sub(place);
    if (way.lengthSq() > 0) {
      way.normalize();
      owner.worldPosition = place.addScaledVector(way, speed);
      owner.worldQuaternion = QuaternionEx.Lerp(owner.worldQuaternion, lookAlong(way), TURN_SHARE);
    }
    if (place.distanceTo(target) <= speed) this.reached++;
    this.carry();
  }

  private get carries(): boolean {
    return CarManager.instance.cattle === this.cattle;
  }

  private carry(): void {
    const deer = Game3d.instance.deer?.displayObject;
    if (!deer || !this.carries) return;
    deer.worldPosition = this.cattle.driveSpr!.worldPosition;
    const heading = this.owner.worldEuler.y;
    deer.euler.set(0, heading, 0);
    GlobalUnit.carEularY = heading + VIEW_ASIDE;
  }

  /** Sets down its own rider, nobody else. */
  private arrive(): void {
    this.startMove = false;
    if (this.carries) CarManager.instance.leaveCattle();
    const { cattle } = this;
    cattle.landed();
    MesManager.instance.event3d(EEventScene.CattleArrive);
  }
}
