import {
  Lines,
  type Node3,
  Primitive,
  type Quaternion,
  type Ray,
  trianglesOf,
  type Vector3,
  type World,
} from '#engine';
import { Awaiters } from './Awaiters';
import { drawTriangles } from './Tool';

const RAY_LENGTH = 100;

/** Shows for a moment what can't be seen, in the world that the page has published as `s3d`. For developers. */
export class ZNDebug {
  /** `during`: seconds; one frame if nothing is said. */
  static async DrawLine(startPoint: Vector3, stopPoint: Vector3, color: string, during = 0): Promise<void> {
    const line = new Lines(1);
    line.draw(startPoint, stopPoint, color);
    await showFor(line, during);
  }

  static async DrawRay({ origin, direction }: Ray, color: string, during = 0): Promise<void> {
    void ZNDebug.DrawLine(origin, origin.clone().addScaledVector(direction, RAY_LENGTH), color, during);
  }

  /** The edges of what a node shows, at another place. */
  static async DrawMesh(
    mesh: Node3,
    pos: Vector3,
    rot: Quaternion,
    color = '#00ff00',
    during = 0,
  ): Promise<void> {
    const corners = trianglesOf(mesh).flat();
    const lines = new Lines(corners.length);
    drawTriangles(corners, lines, color);
    lines.position.copy(pos);
    lines.quaternion.copy(rot);
    await showFor(lines, during);
  }

  static PrintNodes(obj: Node3 | null, depth = 0): void {
    console.log(obj ? '--|'.repeat(depth) + obj.name : 'null');
    for (const child of obj?.children ?? []) ZNDebug.PrintNodes(child, depth + 1);
  }

  /** Bones are nodes like any other. */
  static readonly PrintAvatarNodes = ZNDebug.PrintNodes;

  static CreateSphere(pos: Vector3, scale = 0.5, color = '#ffffff'): Node3 {
    return at(pos, Primitive.ball(scale, color));
  }

  /** `scale`: its length along x. */
  static CreateBox(pos: Vector3, scale = 0.5, color = '#ffffff'): Node3 {
    return at(pos, Primitive.box([scale, 1, 1], color));
  }
}

function at(pos: Vector3, node: Node3): Node3 {
  node.position.copy(pos);
  return node;
}

async function showFor(lines: Lines, seconds: number): Promise<void> {
  const { s3d } = globalThis as { s3d?: World };
  if (s3d) {
    s3d.root.add(lines);
    await (seconds ? Awaiters.Seconds(seconds) : Awaiters.NextFrame());
  } else console.error('无s3d对象,无法drawline');
  lines.destroy();
}
