import type { Handler } from '#engine';
import { ELifeState } from '../../world/data/enums';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import type { CameraManager } from '../../world/view/CameraManager';
import type { Deer } from '../deer/Deer';
import type { Car } from './Car';
import type { FlyCattle } from './FlyCattle';
import type { Horse } from './Horse';
import type { Mecha } from './Mecha';

/** The bus is larger than other cars, and has a camera view of its own. */
const BUS = 'car4';
/** On the cow the view stays that on foot, but looks down by so many degrees more: at the cow, and at the town below. */
const COW_TILT = 16;

/** What the deer may ride, and what it rides. Turns the screen's buttons into getting on, off and driving. */
export class CarManager {
  private static made: CarManager | null = null;

  canDriveCar: Car | null = null;
  driveCar: Car | null = null;
  canHorse: Horse | null = null;
  horse: Horse | null = null;
  canMecha: Mecha | null = null;
  mecha: Mecha | null = null;
  canCattle: FlyCattle | null = null;
  cattle: FlyCattle | null = null;

  static get instance(): CarManager {
    CarManager.made ??= new CarManager();
    return CarManager.made;
  }

  private constructor() {
    MesManager.instance.onUI(EEventUI.OpenDrive, this, this.OpenDrive);
  }

  /** Rides anything at all. */
  get rides(): Car | null {
    return this.driveCar ?? this.horse ?? this.mecha ?? this.cattle;
  }

  // ---- Offers: told when one begins and when it ends

  setCanDriveCar(car: Car | null): void {
    if (this.driveCar) return;
    tell(this.canDriveCar, car, EEventScene.CanCarDrive, EEventScene.NoCarDrive);
    this.canDriveCar = car;
  }

  setCanHorse(horse: Horse | null): void {
    if (this.horse) return;
    tell(this.canHorse, horse, EEventScene.CanHorse, EEventScene.NoCanHorse);
    this.canHorse = horse;
  }

  setCanMecha(mecha: Mecha | null): void {
    if (this.mecha) return;
    tell(this.canMecha, mecha, EEventScene.CanMecha, EEventScene.NoCanMecha);
    this.canMecha = mecha;
  }

  /** Only one that has been beaten carries the deer. */
  setCanCattle(cow: FlyCattle | null): void {
    if (this.cattle || cow?.lifeState === ELifeState.idle) return;
    tell(this.canCattle, cow, EEventScene.CanFlyCattle, EEventScene.NoCanFlyCattle);
    this.canCattle = cow;
  }

  /** A new level: nothing of the old one can be ridden any more. */
  reset(): void {
    this.canDriveCar = this.driveCar = null;
    this.canHorse = this.horse = null;
    this.canMecha = this.mecha = null;
    this.canCattle = this.cattle = null;
    GlobalUnit.carEularY = undefined;
  }

  // ---- The screen's buttons

  OpenDrive(): void {
    const press: readonly (readonly [EEventUI, EEventUI, Handler])[] = [
      [EEventUI.CarForward, EEventUI.CarForwardNo, this._carFoward],
      [EEventUI.CarBack, EEventUI.CarBackNo, this._carBack],
      [EEventUI.CarLeft, EEventUI.CarLeftNo, this._carLeft],
      [EEventUI.CarRight, EEventUI.CarRightNo, this._carRight],
      [EEventUI.CarDrive, EEventUI.CarOffDrive, this._carDrive],
      [EEventUI.MountDrive, EEventUI.MountOffDrive, this._mountDrive],
      [EEventUI.MechaDirve, EEventUI.MechaOffDirve, this._mechaDirve],
      [EEventUI.FlyCattleDirve, EEventUI.FlyCattleOffDirve, this._cattleMount],
    ];
    for (const [on, off, handler] of press) {
      MesManager.instance.onUI(on, this, handler, [true]);
      MesManager.instance.onUI(off, this, handler, [false]);
    }
    MesManager.instance.onUI(EEventUI.OffDrive, this, this.OffDrive);
    this.getOff();
  }

  /** Out of everything. The buttons go on working: a deer that was revived drives again. */
  OffDrive(): void {
    console.log('关所有驾驶');
    this.getOff();
  }

  private getOff(): void {
    if (this.driveCar) this._carDrive(false);
    if (this.horse) this._mountDrive(false);
    if (this.mecha) this._mechaDirve(false);
    if (this.cattle) this._cattleMount(false);
  }

  private get steered(): Car | null {
    return this.horse ?? this.driveCar ?? this.mecha;
  }

  private _carFoward(on: boolean): void {
    this.steered?.forward(on);
  }
  private _carBack(on: boolean): void {
    this.steered?.back(on);
  }
  private _carLeft(on: boolean): void {
    this.steered?.left(on);
  }
  private _carRight(on: boolean): void {
    this.steered?.right(on);
  }

  private _carDrive(on: boolean): void {
    if (on) {
      const car = this.canDriveCar;
      if (!car?.takesRider || !this.deer) return;
      this.driveCar = car;
      car.drive(true);
      void this.deer.drive(car);
      car.cheDeng.active = true;
      this.camera?.carView(car.carConfig.carPrefabName === BUS ? 2 : 1);
      this.camera?.getBehind();
    } else {
      const car = this.driveCar;
      this.driveCar = this.canDriveCar = null;
      if (car) car.cheDeng.active = false;
      this.deer?.noDrive();
      car?.drive(false);
      this.camera?.deerView();
    }
    console.log('当前车：', this.driveCar?.carConfig.carPrefabName);
  }

  private _mountDrive(on: boolean): void {
    const { deer } = this;
    if (on) {
      const horse = this.canHorse;
      if (!horse?.takesRider || !deer) return;
      this.horse = horse;
      horse.riding(deer);
      // First: the end of the wild form changes the view, too. After two seconds it gets from the stirrup into the saddle.
      void deer.drive(horse).then(() => this.camera?.glide());
      this.camera?.horseView(); // one wants to see the leap
      this.camera?.getBehind();
    } else {
      const { horse } = this;
      this.horse = this.canHorse = null;
      deer?.noDrive();
      horse?.disRiding();
      this.camera?.deerView();
    }
  }

  private _mechaDirve(on: boolean): void {
    const { deer } = this;
    console.log('驾驶机甲', on);
    if (on) {
      const mecha = this.canMecha;
      if (!mecha?.takesRider || !deer) return;
      this.mecha = mecha;
      mecha.riding(deer);
      void deer.drive(mecha);
      this.camera?.mechaView();
      this.camera?.getBehind();
    } else {
      const { mecha } = this;
      this.mecha = this.canMecha = null;
      deer?.noDrive();
      mecha?.disRiding();
      this.camera?.deerView();
    }
  }

  private _cattleMount(on: boolean): void {
    const { deer } = this;
    if (on) {
      if (!this.canCattle?.takesRider || !deer) return;
      this.cattle = this.canCattle;
      deer.driveFlyCattile(this.cattle);
      if (this.camera) this.camera.lookDown = COW_TILT;
      this.camera?.glide();
      this.camera?.getBehind();
    } else {
      this.leaveCattle();
    }
  }

  /** Also when the cow has arrived. */
  leaveCattle(): void {
    if (!this.cattle) return;
    this.cattle = null;
    this.canCattle = null;
    if (this.camera) this.camera.lookDown = 0;
    GlobalUnit.carEularY = undefined;
    this.deer?.noDrive();
    this.camera?.glide();
  }

  private get deer(): Deer | null {
    return Game3d.instance.deer as Deer | null;
  }

  private get camera(): CameraManager | null {
    return Game3d.instance.cameraScript as CameraManager | null;
  }
}

function tell(before: Car | null, now: Car | null, begins: EEventScene, ends: EEventScene): void {
  if (!before && now) MesManager.instance.event3d(begins);
  if (before && !now) MesManager.instance.event3d(ends);
}
