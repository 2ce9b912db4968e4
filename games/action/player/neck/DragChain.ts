import { type Node3, timer, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import { BaseSimulate } from './BaseSimulate';
import { BoneInfo } from './BoneInfo';
import { PointMass } from './PointMass';
import { SimulateData } from './SimulateData';
import { SimulationSystem } from './SimulationSystem';

const UP = new Vector3(0, 1, 0);
/** Links are this much shorter than the bones are apart: the chain draws together. */
const SHORTENING = 0.15;
const ROOT_SHORTENING = 0.1;
/** Share of the rest of its way that the end covers in a tick. */
const END_SHARE = 0.9;
/** How far above the ground the points stay. */
const GROUND_CLEARANCE = 0.3;

/** A limb of elastic bones whose end flies to a place and holds on there. */
export abstract class DragChain extends BaseSimulate {
  /** Its root: drawn to the body until the end is far enough out. */
  readonly pinPoint: PointMass;
  readonly dragPoint: PointMass;
  /** The bones of its points, without the root. */
  protected readonly bones: BoneInfo[] = [];
  /** What the end has hold of, or flies to. */
  protected readonly _target = new Vector3();
  /** Where the end flies along. */
  protected readonly dir = new Vector3();
  private readonly pin = new Vector3();
  private dragResolve: (() => void) | null = null;

  protected constructor(
    protected readonly model: Node3,
    /** From the body outwards. */
    boneNames: readonly string[],
  ) {
    super();
    this.pinPoint = new PointMass(model.worldPosition, 1, 'center');
    this.pinPoint.pinNode = model;
    const points = boneNames.map((name) => {
      const point = this.CreatePointMassByNode(name);
      if (!point) throw new Error(`${model.name} has no bone "${name}"`);
      return point;
    });
    this.dragPoint = points.at(-1)!;
    this.dragPoint.pinPos = this.pin;
    this.ConnectNode(points[0], this.pinPoint, 1, ROOT_SHORTENING);
    for (let i = points.length - 1; i > 0; i--) this.ConnectNode(points[i], points[i - 1], 1, SHORTENING);
    this.pointMasses.unshift(this.pinPoint);
    this.unregister();
  }

  /** Makes a point at the model's bone of that name; null when there is no such bone. */
  CreatePointMassByNode(name: string): PointMass | null {
    const bone = this.GetChildNode(this.model, name);
    if (!bone) return null;
    this.bones.push(new BoneInfo(bone));
    return this.CreatePointMass(bone.worldPosition, 1, name);
  }

  /** Links the points of two bones at the distance of those bones. */
  ConnectNodeByName(name1: string, name2: string, stiff = 1): void {
    this.ConnectByName(name1, name2, this.GetDistance(this.model, name1, name2), stiff);
  }

  /** Whether the root is drawn to the body. */
  SetPin(pin = true): void {
    this.pinPoint.pinned = pin;
  }

  /** Lays the points on the bones, at rest; from now on they move by themselves. */
  Enable(): void {
    this.pinPoint.place(this.model.worldPosition);
    this.bones.forEach(({ node }, i) => {
      this.pointMasses[i + 1].place(node.worldPosition);
    });
    this.register();
  }

  /** Done when the end is there, has let go, or flies elsewhere. `speed` in metres a second. */
  Drag(target: Vector3, speed = 50, releaseDistance = 10): Promise<void> {
    this.settle();
    this._target.copy(target);
    SimulationSystem.inst.start();
    this.feelGround();
    this.SetPin();
    this.pin.copy(this.dragPoint.currentPos);
    this.dragPoint.pinned = true;
    this.dir.subVectors(target, this.pin).normalize();
    timer.everyFrame(this, () => this._onDrag(releaseDistance, speed));
    return new Promise((done) => {
      this.dragResolve = done;
    });
  }

  override Destory(): void {
    this.settle();
    super.Destory();
  }

  /** Every tick while it holds or flies: nearly all of the way at once. */
  protected snatch(): void {
    this.pin
      .sub(this._target)
      .multiplyScalar(1 - END_SHARE)
      .add(this._target);
  }

  protected letGo(): void {
    this.settle();
    this.dragPoint.pinned = false;
    this.SetPin(false);
  }

  private settle(): void {
    timer.clearAll(this);
    this.dragResolve?.();
    this.dragResolve = null;
  }

  private _onDrag(releaseDistance: number, speed: number): void {
    this.pin.addScaledVector(this.dir, speed * timer.delta * 0.001);
    const left = this._target.clone().sub(this.pin);
    if (left.length() >= releaseDistance) this.SetPin(false);
    if (left.dot(this.dir) > 0) return;
    this.pin.copy(this._target);
    this.SetPin(false);
    this.settle();
  }

  /** Slowly turns its front to what it holds. */
  protected face(): void {
    const { model } = this;
    const here = model.worldPosition;
    if (here.distanceToSquared(this._target) < 0.01) return;
    const { x, y, z } = model.euler;
    model.lookAt(here.multiplyScalar(2).sub(this._target), UP);
    const { x: toX, y: toY, z: toZ } = model.euler;
    const turn = toY - y - 360 * Math.round((toY - y) / 360);
    model.euler.set(x + (toX - x) * 0.1, y + turn * 0.07, z + (toZ - z) * 0.1);
  }

  private feelGround(): void {
    const here = this.model.worldPosition;
    const ground = this.model.world!.physics.castRay(
      here.clone().setY(here.y + 2),
      here.clone().setY(here.y - 8),
      { group: LayerDefine.Ray, mask: LayerDefine.Plane | LayerDefine.Build },
    );
    if (ground) SimulateData.groundY = ground.point.y + GROUND_CLEARANCE;
  }
}
