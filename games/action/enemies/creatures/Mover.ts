import { type Node3, Script, timer, Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { Utils } from '../../framework/utils/Utils';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { groundAt } from './ground';
import type { Monster } from './Monster';

/** Farther from the deer than this, they move only once in that many ticks: nobody sees the difference. */
const THINK_EVERY: readonly (readonly [metres: number, ticks: number])[] = [
  [120, 12],
  [70, 6],
  [35, 3],
];
/** Degrees a second. */
const TURN_SPEED = 420;
/** How far somebody walks before looking for the ground again (metres). */
const GROUND_CHECK_DISTANCE = 0.4;

/** The deer's position, read once a tick for all movers. */
const seen = { deer: null as LifeSprite | null, at: 0, position: new Vector3() };

/** Moves a creature over the ground. */
export abstract class Mover extends Script<Node3> {
  self!: Monster;
  deer: LifeSprite | null = null;
  /** The mover turns the creature as it goes. */
  openRotate = true;
  /** Seconds since it last moved. */
  deltaTime = 0;
  protected _monsterVo!: MonsterVo;
  private rest = 0;
  private readonly looked = new Vector3(Number.NaN, 0, 0);

  protected abstract move(): void;

  setData(monsterVo: MonsterVo, self: Monster, deer: LifeSprite | null): void {
    this._monsterVo = monsterVo;
    this.self = self;
    this.deer = deer;
  }

  /** The creature's position: its node lies directly under the level's root. */
  get position(): Vector3 {
    return this.owner.position;
  }

  /** Shared by all movers: don't keep or change it. Without a deer, the creature's own position. */
  protected get deerPosition(): Vector3 {
    const { deer } = this;
    if (!deer?.displayObject) return this.position;
    if (seen.deer !== deer || seen.at !== timer.now) {
      seen.deer = deer;
      seen.at = timer.now;
      seen.position = deer.pos();
    }
    return seen.position;
  }

  override onUpdate(): void {
    if (GlobalUnit.gameOverOrPause || !this.self) return;
    this.deltaTime += timer.delta / 1000;
    if (--this.rest > 0) return;
    this.rest = ticksBetween(this.position.distanceTo(this.deerPosition));
    this.move();
    this.deltaTime = 0;
  }

  /** Returns the height of the ground under a position; its own height where there is none. */
  UpdatePositionY(position: Vector3): number {
    return groundAt(position) ?? position.y;
  }

  /** Moves by a horizontal offset and stays on the ground. */
  protected step(way: Vector3): void {
    const { position } = this;
    position.add(way.setY(0));
    if (this.looked.distanceToSquared(position) < GROUND_CHECK_DISTANCE ** 2) return;
    this.looked.copy(position);
    position.y = this.UpdatePositionY(position);
  }

  /** Turns towards a direction. */
  protected face(way: Vector3): void {
    const { euler } = this.owner;
    if (this.openRotate && way.lengthSq() > 0)
      euler.y = MathEx.MoveTowardsAngle(euler.y, Utils.updateRotation(way), TURN_SPEED * this.deltaTime);
  }

  /** Plays the clip at a rate at which the feet don't slide. */
  protected keepPace(speed: number): void {
    const { ani } = this.self;
    if (!ani) return;
    let pace: number | undefined;
    for (const clip of ani.clips) if (clip.name === ani.current) pace = clip.pace;
    ani.speed = pace ? MathEx.Clamp(speed / pace, 0.6, 2.2) : 1;
  }
}

function ticksBetween(metres: number): number {
  for (const row of THINK_EVERY) if (metres > row[0]) return row[1];
  return 1;
}
