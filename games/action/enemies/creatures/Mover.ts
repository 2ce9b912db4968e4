import { type Node3, Script, timer, Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { Utils } from '../../framework/utils/Utils';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { groundAt } from './ground';
import type { Monster } from './Monster';

/** Farther from the deer than this, they think only once in that many ticks: nobody sees the difference. */
const THINK_EVERY: readonly (readonly [metres: number, ticks: number])[] = [
  [120, 12],
  [70, 6],
  [35, 3],
];
/** Degrees a second. */
const TURN_SPEED = 420;
/** How far somebody walks before looking for the ground again (metres). */
const GROUND_CHECK_DISTANCE = 0.4;

/** Moves a creature over the ground. */
export abstract class Mover extends Script<Node3> {
  /** Seconds since it last moved. */
  protected seconds = 0;
  private rest = 0;
  private readonly looked = new Vector3(Number.NaN, 0, 0);

  protected abstract readonly creature: Monster;
  protected abstract move(): void;

  override onUpdate(): void {
    if (GlobalUnit.gameOverOrPause || !this.creature) return;
    this.seconds += timer.delta / 1000;
    if (--this.rest > 0) return;
    this.rest = ticksBetween(
      this.owner.position.distanceTo(Game3d.instance.deer?.pos() ?? this.owner.position),
    );
    this.move();
    this.seconds = 0;
  }

  /** Goes a piece of way and stays on the ground. */
  protected step(way: Vector3): void {
    const { position } = this.owner;
    const y = position.y;
    position.add(way.setY(0));
    if (this.looked.distanceToSquared(position) < GROUND_CHECK_DISTANCE ** 2) return;
    this.looked.copy(position);
    position.y = groundAt(position) ?? y;
  }

  /** Turns to where it goes. */
  protected face(way: Vector3): void {
    const { euler } = this.owner;
    if (way.lengthSq() > 0)
      euler.y = MathEx.MoveTowardsAngle(euler.y, Utils.updateRotation(way), TURN_SPEED * this.seconds);
  }

  /** Feet that neither slide nor drag. */
  protected keepPace(speed: number): void {
    const { ani } = this.creature;
    const pace = ani?.clips.find(({ name }) => name === ani.current)?.pace;
    if (ani) ani.speed = pace ? MathEx.Clamp(speed / pace, 0.6, 2.2) : 1;
  }
}

const ticksBetween = (metres: number): number => THINK_EVERY.find(([far]) => metres > far)?.[1] ?? 1;
