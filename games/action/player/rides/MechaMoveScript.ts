import { timer, type Vector3, Walker } from '#engine';
import { ELifeState } from '../../world/data/enums';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { LeggedMove } from './LeggedMove';
import type { Mecha } from './Mecha';

/** Metres a second. */
const CLIMB_SPEED = 6;
const FALL_SPEED = 30;
/** It climbs no higher than this; the walls around the map are higher. */
const CEILING = 60;
/** Degrees that it nods in the air. */
const PITCH = 30;

/** Walks and turns with the stick, and flies. */
export class MechaMoveScript extends LeggedMove<Mecha> {
  flight = false;
  private pitch = 0;
  private walks = false;
  private flies = false;

  protected override steer(): void {
    this.readStick();
    super.steer();
  }

  /** One thing at a time: the longer half of the stick's way counts. */
  private readStick(): void {
    const { controls } = this.ride;
    const { x, z } = GlobalUnit.rocker?.dire ?? { x: 0, z: 0 };
    const along = Math.abs(z) >= Math.abs(x);
    controls.forward = along && z < 0;
    controls.back = along && z > 0;
    controls.left = !along && x < 0;
    controls.right = !along && x > 0;
  }

  protected move(walker: Walker, step: Vector3): void {
    const airborne = this.flight || !walker.grounded;
    const moves = step.lengthSq() > 0 || this.ride.controls.angle !== 0;
    walker.walk.copy(step);
    walker.fallSpeed = this.flight ? 0 : FALL_SPEED;
    if (this.flight)
      walker.walk.y = Math.min((CLIMB_SPEED * timer.delta) / 1000, CEILING - this.owner.worldPosition.y);
    this.nod(airborne);
    this.ride.setMotion(airborne ? ELifeState.flight : moves ? ELifeState.walk : ELifeState.idle);
    this.ride.particalSys.active = this.flight;
    this.ride.shadow.active = !airborne;
    this.sound(!airborne && moves, airborne);
  }

  protected override halt(walker: Walker): void {
    super.halt(walker);
    this.sound(false, false);
  }

  /** The pilot gets out, also in flight. */
  downMecha(): void {
    this.release();
    this.flight = false;
    const walker = this.owner.get(Walker);
    if (walker) walker.fallSpeed = FALL_SPEED;
    this.owner.euler.x = this.pitch = 0;
    this.ride.particalSys.active = false;
    this.sound(false, false);
  }

  private nod(airborne: boolean): void {
    const { controls, carConfig } = this.ride;
    const wanted = !airborne ? 0 : controls.forward ? PITCH : controls.back ? -PITCH : 0;
    const way = wanted - this.pitch;
    this.pitch += Math.sign(way) * Math.min(Math.abs(way), carConfig.rotateSpeed / 4);
    this.owner.euler.x = this.pitch;
  }

  private sound(walks: boolean, flies: boolean): void {
    const audio = AudioManager.instance;
    if (walks !== this.walks) {
      if (walks) audio.playSound(ESoundName.moveMecha, 0);
      else audio.stopSound(ESoundName.moveMecha);
    }
    if (flies !== this.flies) {
      if (flies) audio.playSound(ESoundName.flyMecha, 0);
      else audio.stopSound(ESoundName.flyMecha);
    }
    this.walks = walks;
    this.flies = flies;
  }
}
