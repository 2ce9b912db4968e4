import { Matrix4, Vector3 } from 'three';
import { Shape } from '../shape';
import type { Pose } from './pose';
import { Puppet } from './puppet';
import type { Frame } from './skeleton';

/** A bending body caught in a pose, as a plain shape: for portraits and statues. Legs stay as they stand. */
export function still(body: Shape, frame: Frame, pose: Pose = {}): Shape {
  const puppet = new Puppet(frame);
  const legs = new Set(frame.legs.flatMap(({ thigh, shin, foot }) => [thigh, shin, foot]));
  for (const bone of Object.keys(frame.bones)) if (!legs.has(bone)) puppet.turn(bone, pose[bone] ?? []);
  puppet.joints.root.updateMatrixWorld(true);
  const moves = Object.entries(frame.bones).map(
    ([
      bone,
      {
        at: [x, y, z],
      },
    ]) => new Matrix4().makeTranslation(-x, -y, -z).premultiply(puppet.joints[bone].matrixWorld),
  );

  const { joints, weights, ...rest } = body.vertices;
  const [position, normal] = [rest.position.slice(), rest.normal.slice()];
  const [vector, moved, sum] = [new Vector3(), new Vector3(), new Vector3()];
  const bend = (values: Float32Array, i: number, move: (vector: Vector3, by: Matrix4) => void) => {
    sum.set(0, 0, 0);
    vector.fromArray(values, i * 3);
    for (let j = i * 4; j < i * 4 + 4; j++) {
      move(moved.copy(vector), moves[joints![j]]);
      sum.addScaledVector(moved, weights![j]);
    }
    sum.toArray(values, i * 3);
  };
  for (let i = 0; i < body.count; i++) {
    bend(position, i, (at, by) => void at.applyMatrix4(by));
    bend(normal, i, (out, by) => void out.transformDirection(by));
  }
  return new Shape({ ...rest, position, normal }, body.index);
}
