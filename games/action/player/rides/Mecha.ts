import { Animator, type Node3, timer } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { EFaction, ELifeState, ETaskReward } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { WeaponConfig } from '../../world/data/tables';
import { cast } from '../../world/entity/cast';
import { shotStart } from '../../world/entity/shotStart';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { CrossUIScript } from '../deer/CrossUIScript';
import type { Deer } from '../deer/Deer';
import type { Ride } from './Car';
import { MechaMoveScript } from './MechaMoveScript';
import { Mount } from './Mount';

/** Place in the weapon table's list. */
const BULLET_ROW = 15;
const SHOT_EVERY_MS = 100;
/** How much larger its muzzle flashes are than those of a gun. */
const GUN_SIZE = 2.2;
/** Where mecha and deer stand when a task begins inside the mecha. */
const PLACES = { mecha: [-193.4, -1.02, 218.1], deer: [-191, -0.966, 215.8] } as const;

/** A bathtub on legs with two guns. */
export class Mecha extends Mount {
  override readonly kind: Ride = 'mecha';
  override readonly reachesPickUps = true;
  particalSys!: Node3;
  crossUi!: CrossUIScript;
  deerMaster: Deer | null = null;
  protected readonly clips = [ELifeState.idle, ELifeState.walk, ELifeState.down, ELifeState.flight];
  declare protected legs: MechaMoveScript;
  private leftAtt = true;
  private guns: { muzzle: Node3; flash: Node3 }[] = [];

  protected get ani(): Animator {
    return this.displayObject!.get(Animator)!;
  }

  protected override _init(node: Node3): void {
    super._init(node);
    this.legs = node.addScript(MechaMoveScript, { ride: this });
    this.crossUi = node.addScript(CrossUIScript, {
      isMecha: true,
      ui: cast.UI_GameUIMediator?.instance.crossUi1() ?? null,
    });
    this.particalSys = node.child('jijiayan')!;
    this.guns = ['', '1'].map((side) => ({
      muzzle: node.child(`muzzle${side}`)!,
      flash: node.child(`qy${side}`)!,
    }));
    const bus = MesManager.instance;
    bus.onUI(EEventUI.MechaFlight, this, this.flighting);
    bus.onUI(EEventUI.MechaNoFlight, this, this.noFlighting);
    bus.onUI(EEventUI.MechaAtt, this, this.mechaOpenAtt);
    bus.onUI(EEventUI.MechaDisAtt, this, this.mechaStopAtt);
    if (TaskManager.instance.lent(ETaskReward.mecha)) this.takePlaces(node);
  }

  private takePlaces(node: Node3): void {
    console.log('初始状态为装甲模式');
    node.position.set(...PLACES.mecha);
    const deer = Game3d.instance.deer?.displayObject;
    if (!deer) return;
    deer.worldPosition = deer.worldPosition.set(...PLACES.deer);
    deer.worldEuler = node.worldEuler;
  }

  override dispose(clearDis = true): void {
    const bus = MesManager.instance;
    bus.offUI(EEventUI.MechaFlight, this, this.flighting);
    bus.offUI(EEventUI.MechaNoFlight, this, this.noFlighting);
    bus.offUI(EEventUI.MechaAtt, this, this.mechaOpenAtt);
    bus.offUI(EEventUI.MechaDisAtt, this, this.mechaStopAtt);
    super.dispose(clearDis);
  }

  /** Nobody sits in it. */
  getFlag(): boolean {
    return this._collisionGroup === LayerDefine.Car;
  }

  riding(deer: Deer): void {
    this._collisionGroup = LayerDefine.Plane;
    this.faction = EFaction.friendly;
    AudioManager.instance.playSound(ESoundName.openMecha);
    this.legs.setMoveType();
    this.deerMaster = deer;
  }

  disRiding(): void {
    this.mechaStopAtt();
    this.legs.downMecha();
    this.setMotion(ELifeState.idle);
    if (!this.deerMaster?.isDie()) AudioManager.instance.playSound(ESoundName.stopMecha);
    this._collisionGroup = LayerDefine.Car;
    this.faction = EFaction.enemy;
    this.deerMaster = null;
    GlobalUnit.carEularY = undefined;
    GlobalUnit.rocker?.rest();
    this.shadow.active = true;
  }

  private flighting(): void {
    if (this.deerMaster) this.legs.flight = true;
  }

  private noFlighting(): void {
    this.legs.flight = false;
  }

  /** Left, right, left … until the button is let go. */
  private mechaOpenAtt(): void {
    if (!this.deerMaster || !this.displayObject) return;
    timer.once(SHOT_EVERY_MS, this, this.mechaOpenAtt);
    if (GlobalUnit.gameOverOrPause) return;
    const { muzzle, flash } = this.guns[this.leftAtt ? 0 : 1];
    this.leftAtt = !this.leftAtt;
    flash.active = true;
    const from = shotStart(muzzle.worldPosition, this.pos());
    const row = WeaponConfig.dataList[BULLET_ROW];
    const aim = Utils.direOneDisV3(this.crossUi.point3d, from);
    if (row && cast.Bullet) void new cast.Bullet(row, EFaction.friendly).startAtt(from, aim, true, GUN_SIZE);
    AudioManager.instance.playSound(ESoundName.handGun);
  }

  private mechaStopAtt(): void {
    timer.clear(this, this.mechaOpenAtt);
    for (const { flash } of this.guns) flash.active = false;
  }
}
