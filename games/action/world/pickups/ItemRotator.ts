import { MathUtils, type Node3, Script } from '#engine';

/** Turns what lies there, so that it is seen from afar. */
export class ItemRotator extends Script<Node3> {
  /** Radians a tick. */
  rotationSpeed = 0.05;

  override onUpdate(): void {
    this.owner.child(0)!.euler.y += MathUtils.radToDeg(this.rotationSpeed);
  }
}
