import { Node3, Quaternion, Vector3 } from '#engine';

/** Lets a bone look at a point, whichever way its own axes lie: a proxy looks there, and the bone turns as the proxy has turned. */
export class BoneAdapter {
  static readonly UP: Vector3 = new Vector3(0, 1, 0);
  readonly name: string;
  /** The proxy. */
  readonly node: Node3;
  /** A child of the proxy that holds the bone's rest rotation relative to it. */
  readonly proxyNode: Node3;
  /** The proxy's world position. A solver may write into it; `Fresh` moves the proxy there. */
  readonly pos: Vector3;
  private tempRot: Quaternion | null = null;

  /** `rot`: the proxy's world rotation while the bone is at rest, or the point at which it looks then. */
  constructor(
    parent: Node3,
    /** The bone. */
    readonly target: Node3,
    rot: Quaternion | Vector3,
  ) {
    this.name = target.name;
    this.pos = target.worldPosition;
    this.node = parent.add(new Node3(`proxy of ${this.name}`));
    this.Fresh();
    if (rot instanceof Quaternion) this.node.worldQuaternion = rot;
    else this.node.lookAt(rot, BoneAdapter.UP);
    this.proxyNode = this.node.add(new Node3('rest'));
    this.proxyNode.worldQuaternion = target.worldQuaternion;
  }

  Fresh(): void {
    this.node.worldPosition = this.pos;
  }

  /** Moves the bone a share of the way to its proxy. */
  Update(delta = 0.2): void {
    const { target, proxyNode } = this;
    target.worldPosition = target.worldPosition.lerp(proxyNode.worldPosition, delta);
    target.worldQuaternion = target.worldQuaternion.slerp(proxyNode.worldQuaternion, delta);
  }

  LookAt(target: Vector3, up = BoneAdapter.UP): void {
    this.node.lookAt(target, up);
    this.target.worldQuaternion = this.proxyNode.worldQuaternion;
  }

  /** Turns the bone a share of the way from where the last call left it. */
  LookAtLerp(target: Vector3, delta = 0.7, up = BoneAdapter.UP): void {
    this.node.lookAt(target, up);
    this.tempRot ??= this.target.worldQuaternion;
    this.target.worldQuaternion = this.tempRot.slerp(this.proxyNode.worldQuaternion, delta);
  }

  /** The next `LookAtLerp` starts from the bone's present rotation. */
  CopyRot(): void {
    this.tempRot = this.target.worldQuaternion;
  }
}
