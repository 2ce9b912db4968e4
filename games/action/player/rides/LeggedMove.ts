import { Collider, type ColliderData, type Node3, Script, timer, Vector3, Walker } from '#engine';
import { Const } from '../../world/data/Const';
import { LayerDefine } from '../../world/data/LayerDefine';
import { entityOf, setEntity } from '../../world/entity/owners';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { FallRescue } from '../physics/FallRescue';
import { QuaternionEx } from '../physics/QuaternionEx';
import type { Car } from './Car';
import { lookAlong } from './lookAlong';

/** Steps shorter than this (metres) aren't taken. */
const MIN_STEP = 0.01;
const BRAKE_FACTOR = 4;
/** Out of somebody's way it walks for so many ticks, so far in each (metres), and makes this share of the turn. */
const ASIDE_TICKS = 36;
const ASIDE_STEP = 0.09;
const TURN_SHARE = 0.15;
const CAPSULE: Omit<ColliderData, 'type'> = {
  moving: true,
  friction: 1,
  shapes: [{ kind: 'capsule', radius: 0.5, height: 2, center: [0, 1, 0] }],
};

/**
 * What one rides on legs: steered like a car, it walks like the deer. While it is ridden it has a walker's capsule, else the
 * collider of its prefab.
 */
export abstract class LeggedMove<T extends Car = Car> extends Script<Node3> {
  ride!: T;
  /** Metres a second; below 0 backwards. */
  protected speed = 0;
  private ridden = false;
  /** Where it was a tick ago. */
  private readonly before = new Vector3();
  private rescue!: FallRescue;
  private standing: ColliderData | null = null;
  /** Ticks that it still walks out of somebody's way, and where to. */
  private asideFor = 0;
  private readonly aside = new Vector3();

  override onAwake(): void {
    this.rescue = new FallRescue(this.owner);
  }

  get openMove(): boolean {
    return this.ridden;
  }

  get isGround(): boolean {
    return this.owner.get(Walker)?.grounded ?? true;
  }

  /** A rider gets on: from now on it walks. */
  setMoveType(): void {
    this.ridden = true;
    this.asideFor = 0;
    this.getUp();
    this.owner.get(Collider)!.group = LayerDefine.Deer;
  }

  /** Without a rider it walks out of somebody's way. */
  giveWay(way: Vector3): void {
    if (this.ridden) return;
    this.getUp();
    this.aside.copy(way);
    this.asideFor = ASIDE_TICKS;
  }

  private getUp(): void {
    const { owner } = this;
    if (this.standing) return;
    this.standing = owner.get(Collider)!.data;
    this.wear({ ...CAPSULE, type: 'collider', group: this.standing.group });
    owner.addComponent({ type: 'walker', step: 0.4 });
    owner.get(Walker)!.grounded = true; // from the start, or it would flap for a tick and jolt its rider
  }

  /** Without its rider it falls to the ground by itself, and stands there. On a roof or a car it keeps its legs: those may go. */
  protected release(): void {
    this.ridden = false;
    this.speed = 0;
    this.ride.controls.letGo();
    this.owner.get(Walker)?.walk.set(0, 0, 0);
    this.owner.get(Collider)!.group = LayerDefine.Car; // one can get on again at once
  }

  private stand(): void {
    this.owner.removeComponent(this.owner.get(Walker)!);
    this.wear(this.standing!);
    this.standing = null;
  }

  private wear(data: ColliderData): void {
    const { owner } = this;
    const entity = entityOf(owner.get(Collider));
    owner.addComponent(data);
    setEntity(owner.get(Collider), entity);
  }

  override onUpdate(): void {
    const walker = this.owner.get(Walker);
    if (!walker) return;
    this.rescue.update();
    if (GlobalUnit.gameOverOrPause) {
      this.halt(walker);
    } else if (this.ridden) {
      this.steer();
      this.move(walker, this.step());
      GlobalUnit.carEularY = this.owner.worldEuler.y;
    } else if (this.asideFor > 0) {
      this.stepAside(walker);
    } else if (walker.ground?.get(Collider)?.group === LayerDefine.Plane) {
      this.stand();
    }
  }

  private stepAside(walker: Walker): void {
    const { owner, aside } = this;
    this.asideFor--;
    owner.worldQuaternion = QuaternionEx.Lerp(owner.worldQuaternion, lookAlong(aside), TURN_SHARE);
    this.move(walker, aside.clone().multiplyScalar(this.asideFor > 0 ? ASIDE_STEP : 0));
  }

  /** Called every tick behind the pause and end screens. */
  protected halt(walker: Walker): void {
    walker.walk.set(0, 0, 0);
  }

  protected steer(): void {
    const { controls, carConfig } = this.ride;
    controls.turnWheel(carConfig.rotateSpeed, carConfig.maxRAngle);
    const way = this.speed < 0 ? -1 : 1;
    this.owner.euler.y -= way * controls.angle * Const.carSelfRRadio;
  }

  /** The way that it makes in this tick. */
  private step(): Vector3 {
    const { controls, carConfig } = this.ride;
    const seconds = timer.delta / 1000;
    const gain = carConfig.addSpeed * seconds;
    const place = this.owner.worldPosition;
    const real = place.clone().sub(this.before).dot(this.owner.forward) / seconds;
    this.before.copy(place);
    if (controls.forward) this.speed = Math.min(carConfig.fSpeed, this.speed + gain);
    else if (controls.back) {
      // A wall has stopped it long ago: it needn't brake first.
      this.speed = Math.min(this.speed, Math.max(0, real));
      this.speed = Math.max(-carConfig.bSpeed, this.speed - BRAKE_FACTOR * gain);
    } else {
      this.speed -= Math.sign(this.speed) * BRAKE_FACTOR * gain;
      if (Math.abs(this.speed) <= carConfig.bSpeed) this.speed = 0;
    }
    const way = this.speed * seconds;
    const { forward } = this.owner;
    return forward
      .setY(0)
      .normalize()
      .multiplyScalar(Math.abs(way) < MIN_STEP ? 0 : way);
  }

  /** Walks, and shows it. */
  protected abstract move(walker: Walker, step: Vector3): void;
}
