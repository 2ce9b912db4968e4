import { Collider, type Node3, type ShapeData, type Triple } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

const { Deer, Ray, Weapon, Plane, Build, Car } = LayerDefine;
/** How far the box stays above the ground: kerbs pass below. */
const CLEARANCE = 0.35;

/**
 * Puts a car's box on four balls without friction, all one body: it glides over kerbs, and wheels on joints would only
 * tremble. The speed comes from its script.
 */
export function chassis(node: Node3): void {
  const shape = node.get(Collider)?.shapes[0];
  if (shape?.kind !== 'box') throw new Error(`${node.name}: a car's collider is a box`);
  const [wide, high, long] = shape.size;
  const [x, y, z] = shape.center ?? [0, 0, 0];
  const bottom = y - high / 2;
  const radius = Math.min(0.45, wide / 4);
  const balls = [-1, 1].flatMap((side) =>
    [-1, 1].map(
      (end): ShapeData => ({
        kind: 'sphere',
        radius,
        center: [x + side * (wide / 2 - radius), bottom + radius, z + end * (long / 2 - radius)],
      }),
    ),
  );
  const center: Triple = [x, y + CLEARANCE / 2, z];
  node.addComponent({
    type: 'collider',
    group: Car,
    mask: Deer | Ray | Weapon | Plane | Build | Car,
    friction: 0,
    shapes: [{ kind: 'box', size: [wide, high - CLEARANCE, long], center }, ...balls],
  });
}
