import { timer, type Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { Impact } from '../../world/effects/Impact';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Slower (metres a second) it only pushes. */
const MIN_DAMAGE_SPEED = 6;
/** Health lost for each metre a second. */
const DAMAGE_PER_SPEED = 1.6;
/** What has no more health than that, lamps and benches, breaks at a touch: nobody should be stopped by a flowerpot. */
const FRAGILE_HEALTH = 15;
const MIN_TOUCH_SPEED = 1;
/** People are only bowled over. */
const PEOPLE_DAMAGE = 1;
/** Until the same one can be hit again. */
const HIT_EVERY_MS = 700;
const ON_LEGS = { group: LayerDefine.Ray, mask: LayerDefine.People | LayerDefine.Monster };

/** What a driven car does to whatever stands in its way. */
export class Ram {
  private readonly hits = new Map<LifeSprite, number>();

  /** Who is on legs doesn't stop a car: it looks for them ahead of its bumper. */
  sweep(from: Vector3, to: Vector3, speed: number): void {
    if (speed < MIN_DAMAGE_SPEED) return;
    const hit = GlobalUnit.s3d.physics.sweepBox([1.6, 1, 0.4], from, to, ON_LEGS);
    if (hit) this.hit(entityOf(hit.collider), from, speed);
  }

  /** True when that was too much for it. */
  hit(life: unknown, from: Vector3, speed: number): boolean {
    if (!(life instanceof LifeSprite) || life.isDie()) return false;
    const isSlight = life._collisionGroup === LayerDefine.Build && life.hpLimit <= FRAGILE_HEALTH;
    if (speed < (isSlight ? MIN_TOUCH_SPEED : MIN_DAMAGE_SPEED)) return false;
    if (timer.now - (this.hits.get(life) ?? Number.NEGATIVE_INFINITY) < HIT_EVERY_MS) return false;
    this.hits.set(life, timer.now);
    const isPerson = life._collisionGroup === LayerDefine.People;
    const place = life.pos();
    Impact.instance.hit(life, 'car', from);
    const force = isPerson ? PEOPLE_DAMAGE : isSlight ? FRAGILE_HEALTH : speed * DAMAGE_PER_SPEED;
    life.atted(life._dff + force, place.setY(place.y + 1));
    return life.isDie();
  }
}
