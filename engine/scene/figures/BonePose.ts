import { Bone, Quaternion, Vector3 } from 'three';
import type { Node3 } from '../Node3';

interface Kept {
  bone: Node3;
  position: Vector3;
  quaternion: Quaternion;
  scale: Vector3;
}

/**
 * The bones of a figure as its clips left them. A clip writes to a bone only when its own value changes, so a neck that
 * code stretched before the last frame would stay long for ever.
 */
export class BonePose {
  private known: Kept[] | null = null;

  constructor(private readonly figure: Node3) {}

  get hasBones(): boolean {
    return this.bones.length > 0;
  }

  private get bones(): Kept[] {
    this.known ??= [...this.figure.all()]
      .filter(({ object }) => object instanceof Bone)
      .map((bone) => ({ bone, position: new Vector3(), quaternion: new Quaternion(), scale: new Vector3() }));
    return this.known;
  }

  /** After the clips. */
  keep(): void {
    for (const { bone, position, quaternion, scale } of this.bones) {
      if (!bone.touched) continue;
      position.copy(bone.position);
      quaternion.copy(bone.quaternion);
      scale.copy(bone.scale);
      bone.touched = false;
    }
  }

  /** Bones that a clip lets go of fall back to where they rest; that is the clips' doing too, whenever it happens. */
  take(letGo: () => void): void {
    const moved = this.known?.filter(({ bone }) => bone.touched) ?? [];
    for (const { bone } of moved) bone.touched = false;
    letGo();
    if (this.known) this.keep();
    for (const { bone } of moved) bone.touched = true;
  }

  /** Before anything of the next tick. */
  restore(): void {
    for (const { bone, position, quaternion, scale } of this.known ?? []) {
      if (!bone.touched) continue;
      bone.position.copy(position);
      bone.quaternion.copy(quaternion);
      bone.scale.copy(scale);
      bone.touched = false;
    }
  }
}
