import { type Node3, Script } from '#engine';

/** Turns a shown thing slowly around. */
export class show3DSprScr extends Script<Node3> {
  /** Degrees a tick. */
  m_roteSpeed = 0.1;

  override onUpdate(): void {
    this.owner.euler.y += this.m_roteSpeed;
  }
}
