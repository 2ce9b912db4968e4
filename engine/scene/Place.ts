import { Euler, MathUtils, Matrix4, Object3D, Quaternion, Vector3 } from 'three';
import { ScriptHost } from '../script/ScriptHost';
import { Angles } from './Angles';

const UP = new Vector3(0, 1, 0);
const UNMOVED = new Matrix4();
const matrix = new Matrix4();
const turn = new Quaternion();
const point = new Vector3();
const size = new Vector3();
const angles = new Euler(0, 0, 0, 'YXZ');

/** Where a 3D node is, seen from its parent and in the world. */
export abstract class Place extends ScriptHost {
  abstract override readonly parent: Place | null;
  protected readonly angles: Angles;
  /** Its position, turn or size was handed out: whoever has it may change it at any time, and nobody would hear of it. */
  private loose = false;
  /** @internal It or something below it may have moved since the last tick. */
  restless = true;
  /** As it was when its place in the world was last worked out. */
  private readonly settled = { position: new Vector3(), quaternion: new Quaternion(), scale: new Vector3() };

  constructor(
    name = '',
    /** @internal three's side of the node; games never touch it. */
    readonly object: Object3D = new Object3D(),
  ) {
    super();
    this.name = name;
    if (object.rotation.order !== 'YXZ') object.rotation.reorder('YXZ');
    this.angles = new Angles(object.rotation);
  }

  /** Relative to the parent, as are `euler`, `quaternion` and `scale`. */
  get position(): Vector3 {
    this.loosen();
    return this.object.position;
  }
  get quaternion(): Quaternion {
    this.loosen();
    return this.object.quaternion;
  }
  get scale(): Vector3 {
    this.loosen();
    return this.object.scale;
  }
  /** Own turn in degrees (yaw y, then pitch x, then roll z), kept as written. */
  get euler(): Angles {
    this.loosen();
    return this.angles;
  }

  /** A copy: to move the node, set it whole. */
  get worldPosition(): Vector3 {
    return new Vector3().setFromMatrixPosition(this.worldMatrix());
  }
  set worldPosition(to: Vector3) {
    this.position.copy(this.parent ? this.parent.toLocal(to) : to);
  }

  get worldQuaternion(): Quaternion {
    const now = new Quaternion();
    this.worldMatrix().decompose(point, now, size);
    return now;
  }
  set worldQuaternion(to: Quaternion) {
    if (this.parent) this.quaternion.copy(this.parent.worldQuaternion.invert().multiply(to));
    else this.quaternion.copy(to);
  }

  get worldEuler(): Vector3 {
    const angles = new Angles(new Object3D().rotation.setFromQuaternion(this.worldQuaternion, 'YXZ'));
    return new Vector3(angles.x, angles.y, angles.z);
  }
  set worldEuler(to: Vector3) {
    const { degToRad } = MathUtils;
    this.worldQuaternion = turn.setFromEuler(angles.set(degToRad(to.x), degToRad(to.y), degToRad(to.z)));
  }

  get worldScale(): Vector3 {
    return new Vector3().setFromMatrixScale(this.worldMatrix());
  }
  set worldScale(to: Vector3) {
    this.scale.copy(to);
    if (this.parent) this.scale.divide(this.parent.worldScale);
  }

  /** A place of the world, seen from this node. */
  toLocal(place: Vector3): Vector3 {
    return place.clone().applyMatrix4(matrix.copy(this.worldMatrix()).invert());
  }

  /** A place in this node's own space, in the world. */
  toWorld(place: Vector3): Vector3 {
    return place.clone().applyMatrix4(this.worldMatrix());
  }

  /** Where a model looks: its own +z in the world. */
  get forward(): Vector3 {
    return new Vector3(0, 0, 1).applyQuaternion(this.worldQuaternion);
  }

  /** Points its -z at a place in the world, as a camera looks. A model that should face the target turns half around after it. */
  lookAt(target: Vector3, up: Vector3 = UP): void {
    matrix.lookAt(this.worldPosition, target, up);
    this.worldQuaternion = turn.setFromRotationMatrix(matrix);
  }

  /** Moves along its own axes. */
  moveBy(x: number, y: number, z: number): void {
    this.position.add(point.set(x, y, z).applyQuaternion(this.quaternion));
  }

  /** @internal Its children's places are places in the world: the common case, and much quicker. */
  get atOrigin(): boolean {
    return !this.parent && this.object.matrixWorld.equals(UNMOVED);
  }

  /** Its parents may have moved while it did not take part. */
  protected unsettle(): void {
    this.settled.scale.set(Number.NaN, 0, 0);
    this.stirUp();
  }

  /** @internal From now on it is looked at in every tick. Most of a scene never is. */
  loosen(): void {
    if (this.loose) return;
    this.loose = true;
    this.stirUp();
  }

  private stirUp(): void {
    for (let place: Place | null = this; place; place = place.parent) place.restless = true;
  }

  /** Works out its place in the world if anything moved; tells whether. */
  protected settlePlace(parentMoved: boolean): boolean {
    this.restless = this.loose;
    const { object, settled } = this;
    const { position, quaternion, scale } = object;
    const moved =
      parentMoved ||
      !settled.position.equals(position) ||
      !settled.quaternion.equals(quaternion) ||
      !settled.scale.equals(scale);
    if (!moved) return false;
    settled.position.copy(position);
    settled.quaternion.copy(quaternion);
    settled.scale.copy(scale);
    object.updateWorldMatrix(false, false);
    return true;
  }

  /** Up to date, whatever was moved since the last tick. */
  private worldMatrix(): Matrix4 {
    this.object.updateWorldMatrix(true, false);
    return this.object.matrixWorld;
  }
}
