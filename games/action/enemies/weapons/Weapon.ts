import { type Collider, type Node3, timer, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { Utils } from '../../framework/utils/Utils';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { type EFaction, EWeaponType } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import type { WeaponRow } from '../../world/data/tables';
import { Halo } from '../../world/effects/Halo';
import { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { Collision } from '../../world/entity/Collision';
import { floorBelow } from '../../world/entity/floorBelow';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf, setEntity } from '../../world/entity/owners';
import type { IWeapon } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { Game3d } from '../../world/scene/Game3d';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { struck } from './struck';
import { WeaponScript } from './WeaponScript';

const { People, Monster, Build, Car, Deer } = LayerDefine;
const TARGETS = People | Monster | Build | Car;
/** It looks for its floor from so many metres above. */
const FROM_ABOVE = 5;
/** Further above the ground than this it floats, and has to fall (metres). */
const FLOATS_ABOVE = 0.3;
const ABOVE_GROUND = 0.1;
/** A house takes a moment to fall, and what lay on it falls after it. */
const FALL_AFTER_MS = 1000;
const TOUCHING = [EWeaponType.NearFight, EWeaponType.DeerFist, EWeaponType.sword];
const UPRIGHT = new Vector3();

/**
 * What one fights with: it lies in the world and glows, belongs to somebody's body, or is worn by the deer. A blow has a
 * run-up, a moment in which it strikes, and a rest.
 */
export class Weapon extends Collision implements IWeapon {
  weaponConfig!: WeaponRow;
  weaponType = EWeaponType.None;
  faction!: EFaction;
  /** It strikes right now. */
  attState = false;
  protected readonly weaponScript = new WeaponScript();
  protected muzzle: Node3 | null = null;
  /** Who put it on. */
  protected _lifeSprite: LifeSprite | null = null;
  /** Its scale in the world before it was put on. */
  private readonly ownScale = new Vector3(1, 1, 1);
  private readonly _hasAddLife = new Set<LifeSprite>();
  private glow: Node3 | null = null;
  private readonly halo = new Halo();
  private gone = false;
  /** It lies in the world, and anybody may pick it up. */
  protected lies = false;

  async initWeapon(
    config: WeaponRow,
    weaponDisplay: Node3 | null,
    faction: EFaction,
    dropPos?: Vector3,
  ): Promise<void> {
    this.weaponConfig = config;
    this.weaponType = config.type;
    this.faction = faction;
    this.weaponScript.setData(config);
    if (config.putInHand) Game3d.instance.canHandLifes.push(this);
    // Weapons on the deer's own body, its hooves for one, must not touch the deer.
    const mask = weaponDisplay && faction === 0 ? TARGETS : TARGETS | Deer;
    const node = weaponDisplay ?? (await this.load(config));
    if (this.gone) {
      node?.destroy();
      return;
    }
    if (!node) {
      console.warn('没有武器资源 需要解决', config.id);
      return;
    }
    this.glow = ZNUtils.findChild(node, NodeName.guangyunEff);
    this.muzzle = ZNUtils.findChild(node, NodeName.muzzle);
    if (dropPos) {
      SceneManager.instance.getNowScene()?.scene.add(node);
      node.worldPosition = dropPos;
    }
    const collider = Utils.getPhysicComponent(node);
    if (collider) {
      collider.group = LayerDefine.Weapon;
      collider.mask = mask;
      collider.trigger = true;
      setEntity(collider, this);
    }
    MesManager.instance.on3d(EEventScene.BuildDestroy, this, this.TyrFailOnBuildDestory);
    this.initDisplay(node);
    this.shine(dropPos !== undefined);
    this.initData();
  }

  /** Once it has its node. */
  initData(): void {}

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  override getTrigger(): ColliderTrigger[] | null {
    return TOUCHING.includes(this.weaponType) ? [this._model!.addScript(ColliderTrigger)] : null;
  }

  // ---- Blows

  /** True when a blow begins. `pos` is looked at when it strikes: it may move until then. */
  att(pos?: Vector3 | null, sound = true): boolean | undefined {
    if (!this.displayObject) return undefined;
    if (this.attState || !this.weaponScript.checkCanAtt()) return false;
    this._hasAddLife.clear();
    this.weaponScript.resetAttInterVal();
    timer.once(this.weaponConfig.attStartTime, this, this.strike, pos ?? null, sound);
    return true;
  }

  stopAtt(): void {
    timer.clearAll(this);
    this.attState = false;
    this._hasAddLife.clear();
    this.weaponScript.resetAttInterVal();
  }

  muzzlePos(): Vector3 | null {
    return this.muzzle?.worldPosition ?? null;
  }

  /** Shots leave here. */
  protected _att(_pos: Vector3 | null): void {}

  private strike(pos: Vector3 | null, sound: boolean): void {
    const { attStartTime, attEndTime, sound: name } = this.weaponConfig;
    if (sound) AudioManager.instance.playSound(name);
    this.attState = true;
    this._att(pos);
    timer.once(attEndTime - attStartTime, this, this.stopAtt);
  }

  override onTriggerStay(_trigger: ColliderTrigger, other: Collider): void {
    const life = this.attState ? entityOf(other) : null;
    if (life instanceof LifeSprite) this.touch(life);
  }

  /** Whoever is touched while it strikes is hit, once a blow. */
  touch(life: LifeSprite): void {
    if (!this.attState || life.faction === this.faction || this._hasAddLife.has(life)) return;
    this._hasAddLife.add(life);
    struck(this, life);
  }

  // ---- Where it is

  view(shown: boolean): void {
    if (this.displayObject) this.displayObject.active = shown;
  }

  wear(lifeSprite: LifeSprite, wearNode: Node3): void {
    const node = this.displayObject;
    if (!node) return;
    if (!this._lifeSprite) this.ownScale.copy(node.worldScale);
    this._lifeSprite = lifeSprite;
    wearNode.active = true;
    wearNode.add(node);
    node.euler.set(0, 0, 0);
    node.position.set(0, 0, 0);
    node.scale.copy(this.ownScale).divide(lifeSprite.figureScale);
    this.shine(false);
    this.meet(TARGETS);
    if (this.weaponConfig.putInHand) ZNUtils.splitNode(Game3d.instance.canHandLifes, this);
  }

  /** Lies on whatever is below the deer, as large as it was before it was worn. */
  takeOff(): void {
    const node = this.displayObject;
    this._lifeSprite = null;
    if (!node) return;
    node.active = true;
    ZNUtils.SwitchParent(node, SceneManager.instance.getNowScene()?.scene);
    node.worldScale = this.ownScale;
    const place = Game3d.instance.deer?.pos() ?? node.worldPosition;
    node.worldPosition = restBelow(place) ?? place;
    node.worldEuler = UPRIGHT;
    this.shine(true);
    this.meet(TARGETS | Deer);
    if (this.weaponConfig.putInHand) Game3d.instance.canHandLifes.push(this);
  }

  /** A house has gone: a weapon that lay on its roof comes down. */
  TyrFailOnBuildDestory(): void {
    const fixed = [EWeaponType.laser, EWeaponType.snipe].includes(this.weaponType);
    // What belongs to a body goes with the body.
    if (!this._lifeSprite && !fixed && this.lies) timer.once(FALL_AFTER_MS, this, this.fall);
  }

  private fall(): void {
    const node = this.displayObject;
    const floor = node && restBelow(node.worldPosition);
    if (!floor || node.worldPosition.y - floor.y + ABOVE_GROUND <= FLOATS_ABOVE) return;
    node.worldPosition = floor;
    node.worldEuler = UPRIGHT;
  }

  /** It glows while it waits for somebody. */
  private shine(on: boolean): void {
    this.lies = on;
    if (this.glow) this.glow.active = on;
    if (on && this.displayObject) this.halo.start(this.displayObject);
    else this.halo.stop();
  }

  private meet(mask: number): void {
    const collider = this.displayObject && Utils.getPhysicComponent(this.displayObject);
    if (collider) collider.mask = mask;
  }

  /** With its shots: the first one shouldn't have to wait for its file. */
  private async load({ weaponPrefabName, prefabName }: WeaponRow): Promise<Node3 | null> {
    const [weapon, ...shots] = ResUrl.prefab_urls([weaponPrefabName, prefabName].filter(Boolean));
    if (!weapon) return null;
    await ZNRes.LoadAsync([weapon, ...shots]);
    return ZNRes.Get(weapon);
  }

  override dispose(): void {
    this.gone = true;
    this.halo.stop();
    MesManager.instance.off3d(EEventScene.BuildDestroy, this, this.TyrFailOnBuildDestory);
    this._lifeSprite = null;
    super.dispose();
  }
}

/** Where a weapon lies that is dropped here. */
function restBelow(place: Vector3): Vector3 | null {
  const floor = floorBelow(place, FROM_ABOVE);
  return floor?.setY(floor.y + ABOVE_GROUND) ?? null;
}
