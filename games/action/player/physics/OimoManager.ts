import { Collider, Node3, type ShapeData, type Triple, type Vector3 } from '#engine';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** A free body that carries a node about. */
export interface Rig {
  readonly tId: number;
  /** Its place in the world, with the engine's own `body` and `collider`. */
  readonly node: Node3;
}

interface Carrier extends Rig {
  readonly carried: Node3;
}

interface BodyOptions {
  /** Kilograms per cubic metre. */
  density?: number;
  group: number;
  /** What it meets; everything, if left out. */
  mask?: number;
}

/**
 * Lets things fall and roll that have only a trigger of their own: a lying sword, a grenade, a dead bear. Houses,
 * ground and cars need nothing of this: their own colliders are solid.
 */
export class OimoManager {
  private static made: OimoManager | null = null;
  private readonly rigs = new Map<number, Carrier>();
  private lastId = 1;

  static get instance(): OimoManager {
    OimoManager.made ??= new OimoManager();
    return OimoManager.made;
  }

  private constructor() {
    MonoHelper.instance.AddAction(EActionType.LateUpdate, this, this.updateAllTrans);
  }

  /** A box or ball around the node as its first shape says, free from now on. */
  CreateFromObj(carried: Node3, options: BodyOptions): Rig {
    const { density = 10, group, mask } = options;
    const shape = carried.get(Collider)?.shapes[0] ?? { kind: 'box', size: [0.5, 0.5, 0.5] };
    const tId = ++this.lastId;
    const node = new Node3(`free ${carried.name}`);
    GlobalUnit.s3d.root.add(node);
    node.worldPosition = carried.worldPosition;
    node.worldQuaternion = carried.worldQuaternion;
    const sized = scaled(shape, carried.worldScale);
    node.addComponent({ type: 'collider', shapes: [sized], group, mask, friction: 0.8, restitution: 0.1 });
    node.addComponent({ type: 'body', mass: density * volume(sized), fast: true });
    const rig = { tId, node, carried };
    this.rigs.set(tId, rig);
    return rig;
  }

  RemoveRig(rig: Rig | null | undefined): void {
    if (!rig) return;
    this.rigs.delete(rig.tId);
    rig.node.destroy();
  }

  clearRig(): void {
    for (const { node } of this.rigs.values()) node.destroy();
    this.rigs.clear();
    this.lastId = 1;
  }

  /** The bodies carry their nodes. */
  updateAllTrans(): void {
    for (const { node, carried } of this.rigs.values()) {
      if (carried.destroyed) continue;
      carried.worldPosition = node.worldPosition;
      carried.worldQuaternion = node.worldQuaternion;
    }
  }
}

function scaled(shape: ShapeData, { x, y, z }: Vector3): ShapeData {
  if (!('size' in shape) && !('radius' in shape)) return { kind: 'box', size: [0.5 * x, 0.5 * y, 0.5 * z] };
  const [a, b, c] = shape.center ?? [0, 0, 0];
  const center: Triple = [a * x, b * y, c * z];
  if (shape.kind !== 'box') return { kind: 'sphere', radius: shape.radius * x, center };
  const [width, height, depth] = shape.size;
  return { kind: 'box', size: [width * x, height * y, depth * z], center };
}

const volume = (shape: ShapeData): number =>
  shape.kind === 'box'
    ? shape.size[0] * shape.size[1] * shape.size[2]
    : shape.kind === 'sphere'
      ? (4 / 3) * Math.PI * shape.radius ** 3
      : 1;
