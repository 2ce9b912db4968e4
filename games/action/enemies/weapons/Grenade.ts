import { Body, type Collider, MathUtils, type Node3, Script, timer, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { Utils } from '../../framework/utils/Utils';
import { getLinearVelocity } from '../../player/physics/getLinearVelocity';
import { OimoManager, type Rig } from '../../player/physics/OimoManager';
import { Const } from '../../world/data/Const';
import { EEffectType, type EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import type { WeaponRow } from '../../world/data/tables';
import { EffectManager } from '../../world/effects/EffectManager';
import { Impact } from '../../world/effects/Impact';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { Collision } from '../../world/entity/Collision';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf, setEntity } from '../../world/entity/owners';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { blastDamage } from './damage';

const { Build, Car, Monster, Deer, Plane, Weapon } = LayerDefine;
/** How many times as wide as the grenade its blast is. */
const BLAST_SCALE = 10;
/** Straight down it still hops a little, or it would have no time to fly. */
const MIN_RISE = 0.05;
/** How far a level throw goes (m): any nearer it would hit whoever threw it. */
const THROW_DISTANCE = 10;
/** Angular damping that keeps a ball on a slope. */
const NO_ROLLING = 100;

/** Flies in an arc, lies where it lands, and goes off. */
export class Grenade extends Collision {
  private _isBoom = false;
  private readonly _hasAttedLife = new Set<LifeSprite>();
  private oimoRig: Rig | null = null;

  constructor(
    private readonly weaponConfig: WeaponRow,
    private readonly faction: EFaction,
  ) {
    super();
  }

  /** `dire`: from the muzzle to the aim, length 1. */
  async startAtt(initPos: Vector3, dire: Vector3): Promise<void> {
    const isSameLevel = Game3d.instance.rememberLevel();
    const url = ResUrl.prefab_url(this.weaponConfig.prefabName);
    const node = url ? await ZNRes.LoadAndGet(url) : null;
    if (!node || !isSameLevel()) return;
    SceneManager.instance.getNowScene()!.scene.add(node);
    node.worldPosition = initPos;
    node.euler.y = Utils.updateRotation(dire);
    show(node, NodeName.guangyunEff, false);
    this.initDisplay(node);
    const collider = Utils.getPhysicComponent(node);
    if (collider) {
      collider.group = Weapon;
      collider.mask = Build | Car | Monster | Deer;
      collider.trigger = true;
      collider.enabled = false;
      setEntity(collider, this);
    }
    this.oimoRig = OimoManager.instance.CreateSphereFromObj(node, {
      group: Weapon,
      mask: Build | Car | Plane,
    });
    this.oimoRig.node.get(Body)!.velocity = throwTowards(initPos, dire);
    this.oimoRig.node.addScript(StopsOnContact);
    this.burnFuse(GlobalUnit.playTime + Const.casesBoomTime * 1000);
  }

  /** The fuse runs on the level's clock: a pause stops physics, so a blast in it would touch nobody. */
  private burnFuse(due: number): void {
    const left = Math.round(due - GlobalUnit.playTime);
    if (left > 0 && !this.displayObject?.destroyed) timer.once(left, this, this.burnFuse, due);
    else this._boom();
  }

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  private _boom(): void {
    const node = this.displayObject;
    if (!node || node.destroyed) {
      this.dispose();
      return;
    }
    this._isBoom = true;
    this.closeRig();
    AudioManager.instance.playSound(ESoundName.shouleiBoom);
    void EffectManager.instance.PlayEffectById(EEffectType.SL_baozha, 2, node.worldPosition);
    show(node, NodeName.cases, false);
    node.worldScale = new Vector3(BLAST_SCALE, BLAST_SCALE, BLAST_SCALE);
    const collider = Utils.getPhysicComponent(node);
    if (collider) collider.enabled = true;
    timer.once(Const.bulletDisTime * 1000, this, this.dispose);
  }

  /** Flings everybody, and hurts the other side. */
  override onTriggerEnter(_trigger: ColliderTrigger, other: Collider): void {
    const life = this._isBoom && entityOf(other);
    if (!(life instanceof LifeSprite) || this._hasAttedLife.has(life)) return;
    const place = this.displayObject!.worldPosition;
    life.flyed(place);
    if (life.faction === this.faction) return;
    if (life.atted(blastDamage(this.weaponConfig, this.faction), place) !== undefined)
      Impact.instance.hit(life, 'grenade', place);
    this._hasAttedLife.add(life);
  }

  /** Removes the body that carries it. */
  closeRig(): void {
    OimoManager.instance.RemoveRig(this.oimoRig);
    this.oimoRig = null;
  }

  override dispose(): void {
    this._isBoom = false;
    this.closeRig();
    super.dispose();
  }
}

/** Whatever a grenade meets stops it: it drops from a wall, and lies where it lands. */
class StopsOnContact extends Script<Node3> {
  override onCollisionEnter(): void {
    const body = this.owner.get(Body)!;
    body.velocity = body.angularVelocity = new Vector3();
    body.angularDamping = NO_ROLLING;
  }
}

/** The higher one aims, the higher and further it goes. */
function throwTowards(from: Vector3, { x, y, z }: Vector3): Vector3 {
  const rise = Math.max(MIN_RISE, (MathUtils.clamp(y, -1, 1) + 1) * Const.hToCasesDis);
  const far = (THROW_DISTANCE / 2) * (rise + 1);
  const end = new Vector3(from.x + x * far, from.y, from.z + z * far);
  const top = from.clone().lerp(end, 0.5);
  top.y += rise;
  return getLinearVelocity(from, top, end);
}

function show(node: Node3, part: string, on: boolean): void {
  const found = node.child(part);
  if (found) found.active = on;
}
