import { type Collider, type Contact, type Node3, timer, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { MathEx } from '../../framework/utils/MathEx';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EDeerForm, EFaction, ETaskType, EWeaponType } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import type { CarRow } from '../../world/data/tables';
import type { TargetName } from '../../world/effects/blows';
import { fallApart } from '../../world/effects/fallApart';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import type { ICar, IWeapon } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import type { Seat } from '../deer/DeerRiding';
import { knockOverClutter } from './bumps';
import { CarMove } from './CarMove';
import { Chassis } from './Chassis';
import { Controls } from './Controls';

export type Ride = 'car' | 'horse' | 'mecha' | 'cattle';

/** One wreck in ten leaves a weapon. */
const BURSTS_OUT = 0.9;
/** Left by the deer it rolls on, and stands for good this long after it first touched something, if it has come to rest. */
const SETTLE_MS = 5000;
const MOTORBIKE = 'car2';
/** Degrees by which another car is thrown out of its way. */
const THROW_ASIDE = 35;
const UP = new Vector3(0, 1, 0);

/** Parked or going its round. The deer may drive it, or knock it to pieces. */
export class Car extends LifeSprite implements ICar, Seat {
  readonly kind: Ride = 'car';
  readonly hasStirrups: boolean = false;
  readonly reachesPickUps: boolean = false;
  override feelsAs: TargetName = 'car';
  carConfig!: CarRow;
  __avoid?: number;
  /** Its lights. */
  cheDeng!: Node3;
  readonly controls = new Controls();
  private move: CarMove | null = null;
  private exhaust: Node3 | null = null;
  /** The rider's head, which looks out of the window. */
  private head: Node3 | null = null;
  /** The deer has just got out, and the car still rolls. */
  private left_ = false;
  private hitBy = EWeaponType.None;

  override initDisplay(node: Node3): void {
    this._collisionGroup = LayerDefine.Car;
    this._init(node);
    super.initDisplay(node);
  }

  /** Others than cars make themselves ready in their own way. */
  protected _init(node: Node3): void {
    this.cheDeng = node.child('chedeng')!;
    this.cheDeng.active = false;
    this.exhaust = node.child(NodeName.weiqi);
    this.head = node.child('tou');
    this.move = node.addScript(CarMove, { car: this, chassis: new Chassis(node) });
  }

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  setCarConfig(row: CarRow): void {
    this.carConfig = row;
    this._dieIntegral = row.killIntegral;
    this._dff = row.dff;
    this.initHp(row.hp);
  }

  setRoute(road: Node3 | null): void {
    if (road) this.move?.setRoutes(road.children.map((point) => point.worldPosition));
  }

  // ---- Driven

  get driveSpr(): Node3 | null {
    return this.displayObject?.child('ride') ?? this.displayObject;
  }

  isMotuoche(): boolean {
    return this.carConfig.carPrefabName === MOTORBIKE;
  }

  get hidesRider(): boolean {
    return !this.isMotuoche();
  }

  /** False once it is destroyed: its node, which would carry the deer, is about to go. */
  get takesRider(): boolean {
    return !this.isDie();
  }

  forward(on: boolean): void {
    this.controls.press('forward', on);
  }
  back(on: boolean): void {
    this.controls.press('back', on);
  }
  left(on: boolean): void {
    this.controls.press('left', on);
  }
  right(on: boolean): void {
    this.controls.press('right', on);
  }

  drive(on: boolean): void {
    this.faction = on ? EFaction.friendly : EFaction.enemy;
    this.left_ = false;
    timer.clear(this, this.SetMoveFalseOnCollision);
    if (this.exhaust) this.exhaust.active = on;
    if (this.head) this.head.active = on && this.hidesRider;
    this.move?.drive(on);
    if (on) this.move?.setCanMove(true);
    else this.OnGetOffCar();
  }

  /** It rolls on until it has touched something. */
  OnGetOffCar(): void {
    this.left_ = true;
    GlobalUnit.carEularY = undefined;
  }

  /** Stands where it has come to, unless the deer drives it. */
  SetMoveFalseOnCollision(): void {
    const { move } = this;
    if (!move || move.driving) return;
    if (move.isAtRest) move.setCanMove(false);
    else timer.once(SETTLE_MS, this, this.SetMoveFalseOnCollision);
  }

  // ---- Touched

  override onTriggerEnter(_trigger: ColliderTrigger, other: Collider): void {
    if (other.group === LayerDefine.Weapon)
      this.hitBy = (entityOf(other) as IWeapon | null)?.weaponType ?? EWeaponType.None;
  }

  override onCollisionEnter(_trigger: ColliderTrigger, { collider }: Contact): void {
    if (this.faction === EFaction.friendly) {
      this.bump(collider);
      return;
    }
    const { deer } = Game3d.instance;
    if (collider.group === LayerDefine.Deer && deer && !deer.isDriving && !GlobalUnit.gameOver) {
      if (deer.deerForm === EDeerForm.Crazy) this.move?.knock(deer.displayObject!.forward);
      else if (this.move?.autoDrive) deer.flyed(this.pos());
    }
    this.clearWay(collider);
    if (!this.left_) return;
    this.left_ = false;
    timer.once(SETTLE_MS, this, this.SetMoveFalseOnCollision);
  }

  /** What was pushed aside may still be in the way. */
  override onCollisionStay(_trigger: ColliderTrigger, { collider }: Contact): void {
    this.clearWay(collider);
  }

  /** The traffic pushes aside what stands in its way: to either side, since a lamp post may stand at one. */
  private clearWay(collider: Collider): void {
    const other = entityOf(collider);
    const node = this.displayObject!;
    if (!(other instanceof Car) || other.move?.autoDrive || node.toLocal(other.pos()).z < 0) return;
    if (!this.move?.rebound()) return;
    const angle = MathEx.Random(40, 95) * (Math.random() < 0.5 ? -1 : 1);
    other.giveWay(node.forward.applyAxisAngle(UP, (angle * Math.PI) / 180));
  }

  giveWay(way: Vector3): void {
    this.move?.knock(way);
  }

  /** A driven car damages nothing: other cars are pushed aside, and clutter gives way. */
  private bump(collider: Collider): void {
    const other = entityOf(collider);
    const { move } = this;
    if (!move || !other || other === this) return;
    if (other instanceof Car) other.move?.knock(this.pastMe(other), move.pace);
    else if (knockOverClutter(other, this.pos(), move.pace)) move.breakThrough();
  }

  /** Ahead and to its side of the road: whoever is thrown straight ahead comes down on the roof, and stays there. */
  private pastMe(other: Car): Vector3 {
    const node = this.displayObject!;
    const side = Math.sign(node.toLocal(other.pos()).x) || 1;
    return node.forward.applyAxisAngle(UP, (side * THROW_ASIDE * Math.PI) / 180);
  }

  /** What hits a driven car hurts who sits in it. */
  override atted(att: number, pos = this.pos()): number | undefined {
    if (this.faction !== EFaction.friendly) return super.atted(att, pos);
    Game3d.instance.deer?.atted(att, pos);
    return 0;
  }

  // ---- The end

  override die(): void {
    super.die();
    RiskManager.instance.addIntegral(this._dieIntegral);
    if (Math.random() > BURSTS_OUT) Game3d.instance.randomDropWeapon(this.pos().setY(this.pos().y + 0.1));
    if (this.hitBy === EWeaponType.sword)
      MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killCarByKnife);
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killFiveCar);
    timer.afterFrames(1, this, this.burst);
  }

  private burst(): void {
    AudioManager.instance.playSound('rifle');
    MesManager.instance.event3d(EEventScene.BuildDestroy);
    void this.clear();
  }

  /** Into pieces. */
  protected async clear(): Promise<void> {
    const node = this.displayObject;
    if (!node) return;
    const place = { position: node.worldPosition, turn: node.worldQuaternion };
    const center = node.child(NodeName.center)?.worldPosition ?? place.position;
    const isSameLevel = Game3d.instance.rememberLevel();
    const url = this.carConfig.breakPrefabName && ResUrl.prefab_url(this.carConfig.breakPrefabName);
    this.dispose();
    const wreck = url ? await ZNRes.LoadAndGet(url) : null;
    if (wreck && isSameLevel()) fallApart(wreck, place, center, center.y);
  }

  /** May come twice: once as a wreck, once with the level. */
  override dispose(clearDis = true): void {
    Game3d.instance.RemoveAvoidLP(this);
    ZNUtils.splitNode(Game3d.instance.cars, this as ICar);
    this.move = null;
    super.dispose(clearDis);
  }
}
