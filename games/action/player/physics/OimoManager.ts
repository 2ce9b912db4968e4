import { Collider, Node3, type ShapeData, type Triple } from '#engine';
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

  /** Carries the node in a free box, as large as the box of its collider. */
  CreateBoxFromObj(carried: Node3, options: BodyOptions): Rig {
    const { size = [0.5, 0.5, 0.5], center } = shapeOf(carried, 'box') ?? {};
    const box = scaled(size, carried);
    return this.carry(
      carried,
      { kind: 'box', size: box, center: scaled(center, carried) },
      box[0] * box[1] * box[2],
      options,
    );
  }

  /** The same with a ball. */
  CreateSphereFromObj(carried: Node3, options: BodyOptions): Rig {
    const { radius = 0.25, center } = shapeOf(carried, 'sphere') ?? {};
    const ball = radius * carried.worldScale.x;
    return this.carry(
      carried,
      { kind: 'sphere', radius: ball, center: scaled(center, carried) },
      (4 / 3) * Math.PI * ball ** 3,
      options,
    );
  }

  private carry(carried: Node3, shape: ShapeData, volume: number, options: BodyOptions): Rig {
    const { density = 10, group, mask } = options;
    const tId = ++this.lastId;
    const node = new Node3(`free ${carried.name}`);
    GlobalUnit.s3d.root.add(node);
    node.worldPosition = carried.worldPosition;
    node.worldQuaternion = carried.worldQuaternion;
    node.addComponent({ type: 'collider', shapes: [shape], group, mask, friction: 0.8, restitution: 0.1 });
    node.addComponent({ type: 'body', mass: density * volume, fast: true });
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

const shapeOf = <K extends ShapeData['kind']>(node: Node3, kind: K) =>
  node.get(Collider)?.shapes.find((shape): shape is Extract<ShapeData, { kind: K }> => shape.kind === kind);

function scaled([a, b, c]: Triple = [0, 0, 0], { worldScale: { x, y, z } }: Node3): Triple {
  return [a * x, b * y, c * z];
}
