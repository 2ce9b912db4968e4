import { Bone, MathUtils, Quaternion, Vector3 } from 'three';
import type { Triple } from '#engine/scene/schema';
import { boneTurn, type Frame, isRight, type Leg } from './skeleton';

/** A skeleton that can be put into poses, to read off how its bones stand then. */
export class Puppet {
  readonly joints: Record<string, Bone> = {};

  constructor(readonly frame: Frame) {
    for (const [name, { in: parent }] of Object.entries(frame.bones)) {
      const joint = new Bone();
      joint.position.set(...this.restOf(name));
      if (parent) this.joints[parent].add(joint);
      this.joints[name] = joint;
    }
  }

  /** Where a bone rests, seen from the bone it hangs on. */
  restOf(bone: string): Triple {
    const { at, in: parent } = this.frame.bones[bone];
    const from = parent ? this.frame.bones[parent].at : [0, 0, 0];
    return [at[0] - from[0], at[1] - from[1], at[2] - from[2]];
  }

  turn(bone: string, angles: readonly number[]): void {
    this.joints[bone].quaternion.copy(boneTurn(this.frame, bone, angles));
  }

  /**
   * Puts a foot where it should be and bends the leg to fit. Legs are never posed by angle, so feet neither slide nor
   * sink. Says by how much the leg is too short, as a share of its length.
   */
  plant({ thigh, shin, foot, bend, sole }: Leg, [x, y, z, toeDown]: readonly number[]): number {
    const [upper, lower, end] = [this.joints[thigh], this.joints[shin], this.joints[foot]];
    const rest = new Vector3(...this.frame.bones[foot].at);
    const angle = MathUtils.degToRad(toeDown);
    const tilt = new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), angle);
    // The foot tips over its ball or its heel, and the tipped egg still touches the ground.
    const edge = Math.sign(toeDown) * sole.long * 0.6;
    const ankle = new Vector3(0, sole.y, -edge)
      .applyQuaternion(tilt)
      .add(new Vector3(rest.x, 0, sole.z + edge));
    ankle.y = Math.hypot(sole.high * Math.cos(angle), sole.long * Math.sin(angle));
    ankle.add(new Vector3(0, rest.y - sole.y, rest.z - sole.z).applyQuaternion(tilt));
    ankle.add(new Vector3(isRight(foot) ? -x : x, y, z));

    const body = upper.parent!;
    body.updateWorldMatrix(true, false);
    const way = body.worldToLocal(ankle).sub(upper.position);
    const wanted = way.length();
    const [long, short] = [lower.position.length(), end.position.length()];
    const length = Math.min(wanted, (long + short) * 0.9995);
    way.setLength(length);
    const along = (long ** 2 - short ** 2 + length ** 2) / (2 * length);
    const ahead = new Vector3(0, 0, bend)
      .projectOnPlane(way.clone().normalize())
      .setLength(Math.sqrt(Math.max(0, long ** 2 - along ** 2)));
    const knee = way
      .clone()
      .multiplyScalar(along / length)
      .add(ahead);
    aim(upper, lower.position, knee);
    aim(lower, end.position, way.sub(knee).applyQuaternion(upper.quaternion.clone().invert()));
    end.quaternion.copy(lower.getWorldQuaternion(new Quaternion()).invert().multiply(tilt));
    return wanted / (long + short) - 1;
  }
}

const aim = (bone: Bone, from: Vector3, to: Vector3) =>
  bone.quaternion.setFromUnitVectors(from.clone().normalize(), to.clone().normalize());
