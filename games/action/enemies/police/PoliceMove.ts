import { Vector3 } from '#engine';
import { Const } from '../../world/data/Const';
import { ELifeState } from '../../world/data/enums';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { IPeople } from '../../world/entity/roles';
import { Game3d } from '../../world/scene/Game3d';
import type { Monster } from '../creatures/Monster';
import { Mover } from '../creatures/Mover';
import { slideAlong } from '../creatures/slideAlong';
import { Pathfinder } from './Pathfinder';
import { elbowRoom, separation } from './separation';

/** How near to the deer it goes (metres). */
const STOP_DISTANCE = 1;
/** Slows down before it arrives. */
const BRAKE = 1;
/** Forces are worked out anew this often (s). */
const THINK_EVERY = 0.1;
/** Share of the missing room that it makes in a second. */
const SEPARATION_RATE = 6;
/** States in which it doesn't chase. */
const HELD: readonly ELifeState[] = [
  ELifeState.att,
  ELifeState.dying,
  ELifeState.die,
  ELifeState.idleAtt,
  ELifeState.attPuase,
];

/** Runs after the deer, along walls instead of through them, and keeps away from others who do the same. */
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
  private thought = THINK_EVERY;
  private readonly way = new Pathfinder();

  protected override move(): void {
    const { deer } = Game3d.instance;
    const { creature } = this;
    if (!creature.isDie())
      this.step(elbowRoom(creature).multiplyScalar(Math.min(1, SEPARATION_RATE * this.seconds)));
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
    if (this.owner.position.distanceTo(place) < STOP_DISTANCE) return;
    const around = this.way.next(this.owner.position, place);
    this.steer(flat(around ?? place, this.owner.position), speed);
    const step = this.velocity.clone().multiplyScalar(this.seconds);
    if (this.openRotate) this.face(around ? step : flat(place, this.owner.position));
    this.step(step);
  }

  protected override step(way: Vector3): void {
    if (!this.way.stuck) slideAlong(this.owner.position, way, this.creature.radius);
    super.step(way);
  }

  private steer(way: Vector3, speed: number): void {
    this.thought += this.seconds;
    if (this.thought >= THINK_EVERY) {
      this.thought = 0;
      const arrives = way.lengthSq() <= BRAKE;
      this.force.copy(arrives ? way : way.setLength(speed)).sub(this.velocity);
      this.force.add(separation(this.creature));
    }
    this.velocity.addScaledVector(this.force, this.seconds).clampLength(0, speed).setY(0);
  }
}

const flat = (to: Vector3, from: Vector3): Vector3 => new Vector3(to.x - from.x, 0, to.z - from.z);
