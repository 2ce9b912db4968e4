import { Vector3 } from '#engine';
import type { Car } from '../../games/action/player/rides/Car';
import { CarManager } from '../../games/action/player/rides/CarManager';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { handles } from '../play/handles';
import type { Player } from './Player';

/** Ticks between two looks ahead. */
const THINK = 3;
/** Metres at which a point of the way is passed. */
const PASSED = 5;
/** Degrees off that are still straight ahead, and beyond which it brakes when it is faster than this (metres a second). */
const STRAIGHT = 4;
const SHARP = 35;
const CALM = 9;
const TURNS = 12;
const UP = new Vector3(0, 1, 0);
/** After this many ticks on one spot something is in its way: it backs out for as many. */
const STUCK = 60;
/** After `board`, until the deer sits and the button takes taps again. */
const CLIMB_TICKS = 40;
/** Until a deer that was put somewhere stands there. */
const LANDING_TICKS = 40;

/** Drives with thumbs on the four buttons. The mecha has a stick instead. */
export class Driver {
  constructor(private readonly player: Player) {}

  /** Puts the deer beside a ride, and gets on by the button. A winged cow is beaten first. */
  async getOn(ride: Car): Promise<void> {
    if (ride.kind === 'cattle') ride.atted(ride.hp);
    const beside = ride.displayObject!.toWorld(new Vector3(-3, 0.3, 0));
    Game3d.instance.deer!.displayObject!.worldPosition = beside;
    await handles.run(LANDING_TICKS);
    await this.player.board(ride);
    await handles.run(CLIMB_TICKS);
    if (CarManager.instance.rides !== ride) throw new Error(`The deer didn't get on the ${ride.kind}`);
  }

  /** Along these points; how many of them it reached. */
  async follow(way: readonly Vector3[], ticks: number): Promise<number> {
    let next = 0;
    let rests = 0;
    const before = this.player.place;
    for (let tick = 0; tick < ticks && next < way.length; tick += THINK) {
      const ride = CarManager.instance.rides?.displayObject;
      if (!this.player.plays || !ride) break;
      const to = way[next].clone().sub(ride.worldPosition).setY(0);
      if (to.length() < PASSED) next++;
      const place = this.player.place;
      const speed = (place.distanceTo(before) * 60) / THINK;
      before.copy(place);
      rests = speed < 0.5 ? rests + THINK : Math.max(0, rests - 1);
      const error = wrap((Math.atan2(to.x, to.z) * 180) / Math.PI - ride.worldEuler.y);
      if (CarManager.instance.mecha) this.push(ride.forward, error);
      else if (rests > STUCK) {
        this.press('backBtn');
        await handles.run(STUCK);
        rests = 0;
      } else this.steer(error, speed);
      await handles.run(THINK);
    }
    this.player.letGo();
    return next;
  }

  /** The mecha walks or turns, never both. */
  private push(ahead: Vector3, error: number): void {
    if (Math.abs(error) > TURNS) ahead.applyAxisAngle(UP, (Math.sign(error) * Math.PI) / 2);
    this.player.push(ahead);
  }

  /** Degrees to the left. */
  private steer(error: number, speed: number): void {
    const brakes = Math.abs(error) > SHARP && speed > CALM;
    const turn = error > STRAIGHT ? 'leftBtn' : error < -STRAIGHT ? 'rightBtn' : null;
    this.press(brakes ? 'backBtn' : 'forwardBtn', turn);
  }

  private press(...buttons: readonly (string | null)[]): void {
    for (const button of ['forwardBtn', 'backBtn', 'leftBtn', 'rightBtn'])
      if (buttons.includes(button)) this.player.hold(button);
      else this.player.release(button);
  }
}

const wrap = (angle: number): number => angle - 360 * Math.round(angle / 360);
