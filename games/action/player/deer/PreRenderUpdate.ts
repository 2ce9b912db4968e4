import { type Node3, Script } from '#engine';

/** Lets an object that is no script write bones after the clips have posed them. */
export class PreRenderUpdate extends Script<Node3> {
  onUpdateFunc: (() => void) | null = null;
  onPreRenderFunc: (() => void) | null = null;

  override onUpdate(): void {
    this.onUpdateFunc?.();
  }

  override onPreRender(): void {
    this.onPreRenderFunc?.();
  }
}
