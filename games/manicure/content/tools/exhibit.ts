import { Euler, MathUtils, Matrix4, Quaternion, Vector3 } from 'three';
import { degrees, type Part } from '#content/model';
import type { Triple } from '#engine/scene/schema';

/** A place, a turn and a size. */
export const pose = (at: Triple, turn: Triple, size: number): Matrix4 =>
  new Matrix4().compose(new Vector3(...at), degrees(turn), new Vector3(size, size, size));

/** How the game puts the tools of its three tabs on the shop's turntable. */
const PLACED = {
  polisher: pose([0, 0.07, 0], [75, 0, 0], 1.2),
  card: pose([0, 0.11, 0], [75, 0, 0], 1.2),
  file: pose([0, -0.03, 0.01], [0, 90, 0], 1.2),
};

/**
 * One tool, two homes. The shop places the tool's node at fixed numbers, the table where the work is. So the model is
 * seated in its node in such a way (`inside`) that it stands well on the turntable, and the node rests at the table (`node`)
 * so that it is held well there.
 */
export function twoHomes(
  kind: keyof typeof PLACED,
  shown: Matrix4,
  held: Matrix4,
): { node: Matrix4; inside: Matrix4 } {
  const inside = PLACED[kind].clone().invert().multiply(shown);
  return { inside, node: held.clone().multiply(inside.clone().invert()) };
}

/** Puts a part where a matrix says; the matrix may turn, move and size evenly. */
export function put(part: Part, matrix: Matrix4): Part {
  const [at, turn, size] = [new Vector3(), new Quaternion(), new Vector3()];
  matrix.decompose(at, turn, size);
  const { x, y, z } = new Euler().setFromQuaternion(turn, 'YXZ');
  return part
    .at(at.x, at.y, at.z)
    .turn(MathUtils.radToDeg(x), MathUtils.radToDeg(y), MathUtils.radToDeg(z))
    .scale(size.x);
}
