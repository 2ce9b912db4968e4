import { type Node3, Particles, Vector3 } from '#engine';
import { Awaiters } from '../../framework/utils/Awaiters';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EDeerForm, ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import type { Deer } from './Deer';
import { EDeerAniName } from './EDeerAniName';

/** What the deer can sit in or on. */
export interface Seat {
  readonly displayObject: Node3 | null;
  /** The node on which the rider sits. */
  readonly driveSpr: Node3 | null;
  /** Mounted by a stirrup, with a clip that takes its time. */
  readonly hasStirrups: boolean;
  /** The rider isn't seen, as inside a car. */
  readonly hidesRider: boolean;
  /** The rider touches the pick-ups that the ride walks into. */
  readonly reachesPickUps: boolean;
}

const CLIMB_SECONDS = 2;
/** Scale of a rider that isn't to be seen. */
const HIDDEN = 0.01;

const WAYS_OUT = [
  [-1.9, 0],
  [1.9, 0],
  [0, -3.4],
] as const;
const WALLS = {
  group: LayerDefine.Ray,
  mask: LayerDefine.Plane | LayerDefine.Build | LayerDefine.Car,
};

/** Getting on and off. */
export class DeerRiding {
  isDriving = false;
  private readonly initScale = new Vector3();

  constructor(private readonly deer: Deer) {
    this.initScale.copy(deer.displayObject!.scale);
  }

  /** Done when it sits. */
  async drive(car: Seat): Promise<void> {
    const { deer } = this;
    this.begin();
    if (car.hasStirrups) {
      deer.nodes.bsRunEf.get(Particles)!.stop();
      const [left, right] = [NodeName.leftPedal, NodeName.rightPedal].map(
        (name) => car.displayObject!.child(name)!,
      );
      const here = deer.pos();
      // From the far side it would climb through the horse's belly: the nearer stirrup it is, unless that is behind.
      const fromLeft = here.distanceTo(left!.worldPosition) <= here.distanceTo(right!.worldPosition);
      this.sit(fromLeft ? left! : right!);
      deer.playAni(fromLeft ? EDeerAniName.upMount_L : EDeerAniName.upMount_R, 0.1, true);
      await Awaiters.Seconds(CLIMB_SECONDS);
      if (!deer.displayObject || !this.isDriving) return;
    }
    if (car.driveSpr) this.sit(car.driveSpr);
    if (car.reachesPickUps) deer.body.mode = 'pilot';
    if (car.hidesRider) deer.displayObject!.scale.setScalar(HIDDEN);
    deer.setMotion(ELifeState.riding, true); // also when it was hit or jumped a moment ago
  }

  driveFlyCattile(): void {
    this.begin();
    this.deer.playAni(EDeerAniName.Doll_1, 0.1, true, 2);
  }

  /** Beside what it rode, on its feet. */
  noDrive(): void {
    const { deer } = this;
    const model = deer.displayObject;
    if (!model) return;
    const yaw = model.worldEuler.y;
    ZNUtils.SwitchParent(model, deer.parent);
    model.scale.copy(this.initScale);
    model.euler.set(0, yaw, 0);
    model.worldPosition = this.findRoom(model);
    deer.body.mode = 'walk';
    deer.crossUi.openCross = true;
    this.isDriving = false;
    deer.setMotion(ELifeState.idle, true);
  }

  /** Right of the seat, or left, or behind; above it if all is walled in. */
  private findRoom(model: Node3): Vector3 {
    const seat = model.worldPosition.add(new Vector3(0, 1, 0));
    for (const [x, z] of WAYS_OUT) {
      const place = new Vector3(x, 0, z).applyQuaternion(model.worldQuaternion).add(seat);
      if (!GlobalUnit.s3d.physics.castRay(seat, place, WALLS)) return place;
    }
    return seat.setY(seat.y + 1);
  }

  private begin(): void {
    const { deer } = this;
    this.isDriving = true;
    if (deer.openBuwawa) deer.ragdoll._stopRagDoll();
    deer.arms._stopAtt();
    deer.moveScript.characterStop();
    deer.body.mode = 'none';
    deer.wild._setDeerForm(EDeerForm.Normal);
    deer.crossUi.openCross = false;
  }

  private sit(place: Node3): void {
    const model = this.deer.displayObject!;
    ZNUtils.SwitchParent(model, place);
    model.position.set(0, 0, 0);
    model.euler.set(0, 0, 0);
  }
}
