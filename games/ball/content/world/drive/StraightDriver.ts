import { MathUtils, Vector3 } from 'three';
import { Driver } from './Driver';

const UP = new Vector3(0, 1, 0);
/** Metres a second. */
const PACE = 9;
/** Part of the way that the camera turns towards the ball's travel in each tick. */
const TURN = 0.2;

/** Swipes straight up the screen and never aside. The camera turns after the ball, and "up" with it. */
export class StraightDriver extends Driver {
  private readonly view = new Vector3(0, 0, 1);

  protected override wish(_place: Vector3, speed: Vector3): Vector3 {
    const travel = speed.clone().setY(0);
    if (travel.length() > 1) this.view.lerp(travel.normalize(), TURN).normalize();
    return this.view.clone().multiplyScalar(Math.max(0, PACE - speed.dot(this.view)));
  }

  /** At a checkpoint the camera looks along the road. */
  protected override fall(): void {
    super.fall();
    this.follow(this.owner.worldPosition);
    this.view.set(0, 0, 1).applyAxisAngle(UP, MathUtils.degToRad(this.line[this.reached].heading));
  }
}
