import { Box3, type Lines, type Node3, Primitive, trianglesOf, Vector3 } from '#engine';

const THIN = 0.004;
const SIDES = 3;
/** A cylinder stands along y; this lays it along each axis. */
const ALONG = { x: new Vector3(0, 0, 90), y: undefined, z: new Vector3(90, 0, 0) };

/** Draws the outlines of things as they are now; the drawing doesn't follow them. */
export class Tool {
  /** Every edge of all that is below, as lines in the world. They need room for three a triangle. */
  static linearModel(sprite3D: Node3, lineSprite3D: Lines, color: string): void {
    for (const node of sprite3D.all()) {
      const [corners = []] = trianglesOf(node);
      drawTriangles(
        corners.map((corner) => node.toWorld(corner)),
        lineSprite3D,
        color,
      );
    }
  }

  /** The box around what a node itself shows, along the world's axes, as twelve rods in `sprite`. */
  static DrawBoundingBox(sprite3D: Node3, sprite: Node3): void {
    const corners = trianglesOf(sprite3D).flat();
    const { min, max } = new Box3().setFromPoints(corners.map((corner) => sprite3D.toWorld(corner)));
    for (const [axis, b, c] of [
      ['x', 'y', 'z'],
      ['y', 'z', 'x'],
      ['z', 'x', 'y'],
    ] as const)
      for (const atB of [min[b], max[b]])
        for (const atC of [min[c], max[c]]) {
          const [start, end] = [min.clone(), max.clone()];
          start[b] = end[b] = atB;
          start[c] = end[c] = atC;
          Tool.DrawTwelveLines(start, end, ALONG[axis], sprite);
        }
  }

  /** One of the twelve; `rotate` in degrees. */
  static DrawTwelveLines(start: Vector3, end: Vector3, rotate: Vector3 | undefined, sprite3D: Node3): void {
    const rod = sprite3D.add(Primitive.cylinder(THIN, start.distanceTo(end), SIDES));
    if (rotate) rod.euler.copy(rotate);
    rod.worldPosition = start.clone().lerp(end, 0.5);
  }
}

/** Three corners each. */
export function drawTriangles(corners: readonly Vector3[], lines: Lines, color: string): void {
  for (let i = 0; i + 2 < corners.length; i += 3) {
    const [a, b, c] = corners.slice(i) as [Vector3, Vector3, Vector3];
    lines.draw(a, b, color);
    lines.draw(b, c, color);
    lines.draw(c, a, color);
  }
}
