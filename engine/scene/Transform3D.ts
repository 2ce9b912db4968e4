import { Bone, Matrix4, Object3D, Quaternion, Vector3 } from 'three';
import { ScriptHost } from '../script/ScriptHost';
import { Angles } from './Angles';
import { TrackedVector } from './TrackedVector';

const UP = new Vector3(0, 1, 0);
const UNMOVED = new Matrix4();
const matrix = new Matrix4();
const turn = new Quaternion();
const point = new Vector3();
const size = new Vector3();
const NONE: Transform3D[] = [];

/** Where a 3D node is, seen from its parent and in the world. */
export abstract class Transform3D extends ScriptHost {
  abstract override readonly parent: Transform3D | null;
  abstract override readonly children: readonly Transform3D[];

  /** Relative to the parent, as are `euler`, `quaternion` and `scale`. */
  readonly position: Vector3;
  readonly quaternion: Quaternion;
  readonly scale: Vector3;
  /** Own turn in degrees (yaw y, then pitch x, then roll z), kept as written. */
  readonly euler: Angles;

  /** @internal Written to since somebody who cares set this to false. */
  touched = true;
  /** A bone with no collider at or below it: physics doesn't need its place in the world. */
  private onlyDrawn: boolean;
  /** Since its place in the world was last worked out. */
  private moved = true;
  /** Children that moved, or in which something did. */
  private changed: Transform3D[] = NONE;
  /** It stands in its parent's list. */
  private listed = false;

  constructor(
    name = '',
    /** @internal three's side of the node; games never touch it. */
    readonly object: Object3D = new Object3D(),
  ) {
    super();
    this.name = name;
    this.onlyDrawn = object instanceof Bone;
    const onChange = (): void => this.noteChange();
    this.position = new TrackedVector(object.position, onChange);
    this.scale = new TrackedVector(object.scale, onChange);
    Object.defineProperties(object, { position: { value: this.position }, scale: { value: this.scale } });
    this.quaternion = object.quaternion;
    this.euler = new Angles(this.quaternion);
    // Takes the place of three's own call-back, which works out angles at every turn of every bone.
    Object.assign(this.quaternion, {
      _onChangeCallback: () => {
        this.euler.expire();
        this.noteChange();
      },
    });
  }

  /** A copy: to move the node, set it whole. */
  get worldPosition(): Vector3 {
    return new Vector3().setFromMatrixPosition(this.worldMatrix());
  }
  set worldPosition(to: Vector3) {
    this.position.copy(!this.parent || this.parent.atOrigin ? to : this.parent.toLocal(to));
  }

  get worldQuaternion(): Quaternion {
    const now = new Quaternion();
    this.worldMatrix().decompose(point, now, size);
    return now;
  }
  set worldQuaternion(to: Quaternion) {
    if (!this.parent || this.parent.atOrigin) this.quaternion.copy(to);
    else this.quaternion.copy(this.parent.worldQuaternion.invert().multiply(to));
  }

  get worldEuler(): Vector3 {
    const { x, y, z } = new Angles(this.worldQuaternion);
    return new Vector3(x, y, z);
  }
  set worldEuler(to: Vector3) {
    new Angles(turn).copy(to);
    this.worldQuaternion = turn;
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
    return !this.parent && !this.moved && this.object.matrixWorld.equals(UNMOVED);
  }

  /**
   * @internal Works out the places in the world of all that takes part, for physics and drawing. Only what moved, and
   * what hangs on it: most of a scene stands still and costs nothing. `forPhysics` leaves bones without colliders to the
   * next draw, so that a slow phone works them out once a frame instead of once a tick.
   */
  settle(forPhysics = false, parentMoved = false): void {
    const moved = parentMoved || this.moved;
    const { changed, object } = this;
    if (moved) {
      if (this.moved) object.updateMatrix();
      if (!object.parent || this.parent?.atOrigin) object.matrixWorld.copy(object.matrix);
      else object.matrixWorld.multiplyMatrices(object.parent.matrixWorld, object.matrix);
      this.onMoved();
    }
    this.changed = NONE;
    this.moved = false;
    for (const child of moved ? this.children : changed) {
      child.listed = false;
      if (!child.live || child.parent !== this) continue;
      if (forPhysics && child.onlyDrawn) {
        child.moved ||= moved;
        child.list();
      } else child.settle(forPhysics, moved);
    }
  }

  /** @internal It has a collider now: the bones above it are needed in every tick. */
  markSolid(): void {
    for (let node: Transform3D | null = this; node; node = node.parent) node.onlyDrawn = false;
  }

  /** It has a new place in the world. */
  protected abstract onMoved(): void;

  private noteChange(): void {
    this.touched = true;
    if (this.moved) return;
    this.moved = true;
    this.list();
  }

  /** Its place in the world has to be worked out anew, also because its parents may have moved while it took no part. */
  protected unsettle(): void {
    this.moved = true;
    this.listed = false; // if at all, it was another parent's
    this.list();
  }

  /** So that the next walk from the top finds it, without looking at thousands that stand still. */
  private list(): void {
    let node: Transform3D = this;
    for (let { parent } = node; parent && !node.listed; { parent } = node) {
      node.listed = true;
      if (parent.changed === NONE) parent.changed = [];
      parent.changed.push(node);
      node = parent;
    }
  }

  /** Up to date, whatever was moved since the last tick. */
  private worldMatrix(): Matrix4 {
    if (!this.live || this.movedAbove()) this.object.updateWorldMatrix(true, false);
    return this.object.matrixWorld;
  }

  private movedAbove(): boolean {
    for (let node: Transform3D | null = this; node; node = node.parent) if (node.moved) return true;
    return false;
  }
}
