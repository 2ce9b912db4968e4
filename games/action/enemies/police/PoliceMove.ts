import { timer, Vector3 } from '#engine';
import { Const } from '../../world/data/Const';
import { ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import type { IPeople } from '../../world/entity/roles';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { Build, type WayPoint } from '../buildings/Build';
import type { Monster } from '../creatures/Monster';
import { Mover } from '../creatures/Mover';
import { slideAlong } from '../creatures/slideAlong';
import { Streets } from './Streets';
import { elbowRoom, separation } from './separation';

/** ms between two looks for the deer. */
const LOOK_EVERY = 500;
/** Height of the eyes. */
const EYES = 2;
/** A way point is reached at this distance, one of a street earlier: nobody turns on the spot at full speed. */
const THERE = 2.5;
const ON_THE_STREET = 5;
/** Nobody steps on the deer's toes. */
const CLOSE = 1;
/** Slows down before it arrives. */
const BRAKE = 1;
/** Forces are worked out anew this often (s). */
const THINK = 0.1;
/** Of the room that is missing, in a second. */
const GIVES_WAY = 6;
/** Further away (metres) than this it comes along the streets, nearer around the house that hides the deer. */
const BY_STREET = 30;
/** Got no further (metres) since the last look, and still so far away, it squeezes through. */
const NO_WAY = 0.3;
const FAR_OFF = 8;
const HIDES = { group: LayerDefine.Ray, mask: LayerDefine.Build };
const isBlock = (seen: unknown): seen is Build => seen instanceof Build && seen.isBlock;
/** Busy with something else. */
const HELD: readonly ELifeState[] = [
  ELifeState.att,
  ELifeState.dying,
  ELifeState.die,
  ELifeState.idleAtt,
  ELifeState.attPuase,
];

/** Runs after the deer, around the houses that hide it, and keeps away from others who do the same. */
export class PoliceMove extends Mover {
  creature!: Monster;
  /** Looks at the deer, or at its way. */
  openRotate = true;
  /** Something else keeps it where it is. */
  held = false;
  /** It never runs. */
  walks = false;
  private readonly velocity = new Vector3();
  private readonly force = new Vector3();
  private thought = THINK;
  private seenAt = Number.NEGATIVE_INFINITY;
  private readonly lookedFrom = new Vector3();
  private squeezes = false;
  /** Where it goes: along a street, around a house, or straight to the deer. */
  private wayPoint: WayPoint | null = null;
  private onStreet = false;
  private house: Build | null = null;

  protected override move(): void {
    const { deer } = Game3d.instance;
    const { creature } = this;
    if (!creature.isDie())
      this.step(elbowRoom(creature).multiplyScalar(Math.min(1, GIVES_WAY * this.seconds)));
    if (!deer?.displayObject || this.held || HELD.includes(creature.lifeState)) return;
    const aim = deer.attedPos();
    const distance = Math.hypot(aim.x - this.owner.position.x, aim.z - this.owner.position.z);
    if ((creature as Partial<IPeople>).isDeer && distance <= Const.peopleFollowDis) {
      if (creature.lifeState !== ELifeState.idle) creature.setMotion(ELifeState.idle, true);
      this.velocity.set(0, 0, 0);
      return;
    }
    const { warning, slowRange, moveSpeed, slowMoveSpeed } = creature.monsterVo.monsterConfig;
    if (warning !== -1 && distance >= warning) {
      creature.setMotion(ELifeState.idle);
      return;
    }
    const fast = distance >= slowRange;
    const speed = fast ? moveSpeed : slowMoveSpeed;
    creature.setMotion(fast && !this.walks ? ELifeState.run : ELifeState.walk);
    this.chase(deer, speed);
    this.keepPace(this.velocity.length());
  }

  private chase(deer: LifeSprite, speed: number): void {
    const place = deer.pos();
    if (this.owner.position.distanceTo(place) < CLOSE) return;
    if (timer.now - this.seenAt > LOOK_EVERY) this.look(place);
    const around = this.wayPoint;
    const near = this.onStreet ? ON_THE_STREET : THERE;
    if (around && flat(around.position, this.owner.position).length() < near)
      this.wayPoint = this.onStreet
        ? Streets.instance.next(around, place)
        : (this.house?.GetNextWayPointFromBound(around, place) ?? null);
    this.steer(flat(this.wayPoint?.position ?? place, this.owner.position), speed);
    const way = this.velocity.clone().multiplyScalar(this.seconds);
    if (this.openRotate) this.face(this.wayPoint ? way : flat(place, this.owner.position));
    this.step(way);
  }

  protected override step(way: Vector3): void {
    if (!this.squeezes) slideAlong(this.owner.position, way, this.creature.radius);
    super.step(way);
  }

  /** Is there a house in between? Then around it. */
  private look(deer: Vector3): void {
    this.seenAt = timer.now;
    const from = this.owner.position.clone();
    this.squeezes = from.distanceTo(this.lookedFrom) < NO_WAY && from.distanceTo(deer) > FAR_OFF;
    this.lookedFrom.copy(from);
    from.y += EYES;
    const seen = GlobalUnit.s3d.physics.castRayAll(from, deer.clone().setY(from.y), HIDES);
    const house = seen.map(({ collider }) => entityOf(collider)).find(isBlock) ?? null;
    const byStreet = house !== null && from.distanceTo(deer) > BY_STREET;
    if (byStreet) {
      if (!this.onStreet) this.wayPoint = Streets.instance.enter(from);
      this.onStreet = true;
      this.house = null;
      return;
    }
    this.onStreet = false;
    if (house !== this.house) this.wayPoint = house?.GetNearestWapPointFromBound(from, deer) ?? null;
    this.house = house;
  }

  private steer(way: Vector3, speed: number): void {
    this.thought += this.seconds;
    if (this.thought >= THINK) {
      this.thought = 0;
      const arrives = way.lengthSq() <= BRAKE;
      this.force.copy(arrives ? way : way.setLength(speed)).sub(this.velocity);
      this.force.add(separation(this.creature));
    }
    this.velocity.addScaledVector(this.force, this.seconds).clampLength(0, speed).setY(0);
  }
}

const flat = (to: Vector3, from: Vector3): Vector3 => new Vector3(to.x - from.x, 0, to.z - from.z);
