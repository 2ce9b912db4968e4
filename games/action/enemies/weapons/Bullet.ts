import { type Hit, MathUtils, type Node3, timer, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { ZNObjPool } from '../../framework/utils/ZNObjPool';
import { Const } from '../../world/data/Const';
import type { EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { WeaponRow } from '../../world/data/tables';
import { Impact } from '../../world/effects/Impact';
import { EFFECTS } from '../../world/effects/recipes';
import { sizeAt } from '../../world/effects/sizeAt';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { blowOf } from './blowOf';
import { shotDamage } from './damage';

const { People, Plane, Monster, Build, Car, Deer, Weapon } = LayerDefine;
const COLLIDES_WITH = { group: Weapon, mask: People | Plane | Monster | Build | Car | Deer };
/** Length of the streak that a shot leaves (metres): seen from behind, the bullet itself is only a dot. */
const TRACER_LENGTH = 16;
/** A hit further away isn't heard. */
const EARSHOT = 100;
/** How often a stray one changes its direction, and how far that can be from its aim. */
const STRAY_EVERY_MS = 600;
const STRAY_TURN = 0.05;

/**
 * A bullet on its way. It looks along each tick's whole piece of way, so nothing is too thin or too fast for it. It
 * flies on while the game is paused.
 */
export class Bullet {
  private node: Node3 | null = null;
  /** Address of its prefab, by which spare bullets are pooled. */
  private url = '';
  private readonly place = new Vector3();
  private readonly from = new Vector3();
  /** Where it was shot, and where it flies now: a stray one turns a little aside. */
  private readonly aim = new Vector3();
  private readonly dire = new Vector3();

  constructor(
    private readonly weaponConfig: WeaponRow,
    private readonly faction: EFaction,
  ) {}

  /** `dire` has length 1; with `random` it strays a little. `size`: of its flash, for guns larger than a head. */
  async startAtt(initPos: Vector3, dire: Vector3, random = false, size = 1): Promise<void> {
    const isSameLevel = Game3d.instance.rememberLevel();
    const url = ResUrl.prefab_url(this.weaponConfig.prefabName);
    this.place.copy(initPos);
    this.from.copy(initPos);
    this.setDire(dire);
    const flash = { place: initPos, aim: dire, size: size * sizeAt(initPos) };
    GlobalUnit.s3d.effects.play(EFFECTS.muzzle, flash);
    GlobalUnit.s3d.effects.play(EFFECTS.trace, {
      ...flash,
      to: initPos.clone().addScaledVector(dire, TRACER_LENGTH),
    });
    if (!url) return;
    this.url = url;
    if (!ZNRes.has(url)) await ZNRes.LoadAsync(url);
    if (!isSameLevel()) return;
    this.node = ZNObjPool.instance.GetObj(url) ?? ZNRes.Get(url);
    if (!this.node) return;
    ZNObjPool.instance.InitObjPool(url, this.node);
    SceneManager.instance.getNowScene()!.scene.add(this.node);
    this.show(this.node);
    timer.everyFrame(this, this.fly);
    if (random) timer.loop(STRAY_EVERY_MS, this, this.randomOffset);
  }

  setDire(dire: Vector3): void {
    this.aim.copy(dire);
    this.dire.copy(dire);
  }

  private fly(): void {
    const { node, place, dire, weaponConfig } = this;
    if (!node || node.destroyed) {
      this.clearFly();
      return;
    }
    const next = place.clone().addScaledVector(dire, (weaponConfig.speed * timer.delta) / 1000);
    const hits = GlobalUnit.s3d.physics.castRayAll(place, next, COLLIDES_WITH);
    const hit = hits.find(({ collider }) => !this.isFriend(entityOf(collider)));
    if (hit) this.strike(hit);
    place.copy(next);
    this.show(node);
    if (hit || place.distanceTo(this.from) > Const.bulletRange) this.dispose();
  }

  private strike({ point, normal, collider }: Hit): void {
    const life = entityOf(collider);
    const damage = shotDamage(this.weaponConfig, this.faction);
    if (life instanceof LifeSprite && life.atted(damage, point.clone()) !== undefined)
      Impact.instance.hit(life, blowOf(this.weaponConfig), this.from);
    GlobalUnit.s3d.effects.play(EFFECTS.impact, { place: point, aim: normal, size: sizeAt(point) });
    const far = Game3d.instance.deer?.displayObject ? point.distanceTo(Game3d.instance.deer.pos()) : EARSHOT;
    if (far < EARSHOT)
      AudioManager.instance.playSound(ESoundName.bulletBoom, 1, undefined, 0, (1 - far / EARSHOT) ** 2);
  }

  /** Bullets pass through friends. */
  private isFriend(entity: unknown): boolean {
    return entity instanceof LifeSprite && entity.faction === this.faction;
  }

  private show(node: Node3): void {
    const { x, y, z } = this.dire;
    node.worldPosition = this.place;
    node.euler.set(-MathUtils.radToDeg(Math.asin(y)), MathUtils.radToDeg(Math.atan2(x, z)), 0);
  }

  private randomOffset(): void {
    const turn = (): number => (0.5 - Math.random()) * STRAY_TURN;
    this.dire.set(turn(), turn(), turn()).add(this.aim).normalize();
  }

  /** Ends its flight; it stays where it is. */
  clearFly(): void {
    timer.clearAll(this);
  }

  dispose(): void {
    this.clearFly();
    if (!this.node) return;
    this.node.remove();
    ZNObjPool.instance.ReturnObj(this.url, this.node);
    this.node = null;
  }
}
