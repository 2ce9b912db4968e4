import { type Collider, type Node, type Node3, Script, stage, stopTweens, tween, Vector3 } from '#engine';
import { CameraEx } from '../../framework/utils/CameraEx';
import { Const } from '../../world/data/Const';
import { LayerDefine } from '../../world/data/LayerDefine';
import { entityOf } from '../../world/entity/owners';
import type { IPeople } from '../../world/entity/roles';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { UNSEEN } from '../../world/view/ClearView';
import { Car, type Ride } from '../rides/Car';
import { CarManager } from '../rides/CarManager';
import type { FlyCattle } from '../rides/FlyCattle';
import type { Horse } from '../rides/Horse';
import type { Mecha } from '../rides/Mecha';
import { PeopleManager } from './PeopleManager';

const SEEN = {
  group: LayerDefine.Ray,
  mask: LayerDefine.Build | LayerDefine.Car | LayerDefine.People | LayerDefine.Monster,
};
/** The sweep begins a little ahead of the camera. */
const AHEAD = 1;

/** Whoever stands between camera and deer isn't drawn: the aim goes through them. */
const isUnseen = ({ node }: Collider): boolean => node.layer === UNSEEN;

/** Looks through the middle of the screen: what is there gets shot at, caught by the neck, offered for a ride or a chat. */
export class CrossUIScript extends Script<Node3> {
  /** Always somewhere: what is seen, or a point far ahead. */
  readonly point3d = new Vector3();
  /** Something is in sight. */
  crossHair = false;
  openCross = true;
  /** The mecha's mark stays in the middle, whatever it sees. */
  isMecha = false;
  ui: Node | null = null;
  private readonly markAt = { x: 0, y: 0 };

  override onUpdate(): void {
    if (GlobalUnit.gameOverOrPause || !this.ui) return;
    const middle = { x: stage.width / 2, y: stage.height / 2 };
    if (this.openCross) this.look(middle);
    this.showMark(this.ui, middle);
  }

  override onDestroy(): void {
    if (this.ui) stopTweens(this.ui);
  }

  private look(middle: { x: number; y: number }): void {
    const { origin, direction } = CameraEx.ScreenPosToRay(GlobalUnit.camera, middle);
    const { physics } = GlobalUnit.s3d;
    const at = (metres: number) => origin.clone().addScaledVector(direction, metres);
    const far = at(AHEAD + Const.crossFarDis);
    const edge = Const.crossRange;
    const hit =
      physics.castRayAll(origin, at(Const.crossFarDis), SEEN).find(({ collider }) => !isUnseen(collider)) ??
      physics.sweepBox([edge, edge, edge], at(AHEAD), far, { ...SEEN, passes: isUnseen });
    this.crossHair = hit !== null && !this.isMecha;
    this.point3d.copy(hit?.point ?? far);
    if (!CarManager.instance.rides) this.offer(hit && entityOf(hit.collider), hit?.collider.group);
  }

  /** All five slots are set every time: those that empty tell so before the one that fills. */
  private offer(seen: unknown, group: number | undefined): void {
    const cars = CarManager.instance;
    const ride = seen instanceof Car && this.inReach(seen) ? seen : null;
    const people = group === LayerDefine.People && this.near(seen as IPeople) ? (seen as IPeople) : null;
    const of = <T extends Car>(kind: Ride): T | null => (ride?.kind === kind ? (ride as T) : null);
    const slots: readonly (readonly [unknown, () => void])[] = [
      [of('horse'), () => cars.setCanHorse(of<Horse>('horse'))],
      [of('car'), () => cars.setCanDriveCar(of('car'))],
      [people, () => PeopleManager.instance.setContralPeople(people)],
      [of('mecha'), () => cars.setCanMecha(of<Mecha>('mecha'))],
      [of('cattle'), () => cars.setCanCattle(of<FlyCattle>('cattle'))],
    ];
    for (const [thing, set] of slots) if (!thing) set();
    for (const [thing, set] of slots) if (thing) set();
  }

  private inReach(car: Car): boolean {
    return car.takesRider && this.near(car, car.kind === 'car' ? car.carConfig.radius : undefined);
  }

  private near(
    one: { readonly displayObject: Node3 | null },
    reach: number = Const.canContralPeopleDis,
  ): boolean {
    const deer = Game3d.instance.deer?.displayObject;
    return (
      !!deer && !!one.displayObject && one.displayObject.worldPosition.distanceTo(deer.worldPosition) < reach
    );
  }

  private showMark(ui: Node, middle: { x: number; y: number }): void {
    if (!this.openCross || !this.crossHair) {
      ui.visible = this.isMecha;
      stopTweens(ui);
      Object.assign(ui, middle);
      return;
    }
    const place = CameraEx.GetPointFrom3DWorld(GlobalUnit.camera, this.point3d);
    if (!ui.visible) {
      ui.visible = true;
      Object.assign(ui, middle);
      return;
    }
    if (Math.abs(place.x - this.markAt.x) < 0.1 && Math.abs(place.y - this.markAt.y) < 0.1) return;
    Object.assign(this.markAt, place);
    tween(ui, { x: place.x, y: place.y }, Const.crossUITweenTime);
  }
}
