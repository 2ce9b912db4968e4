import { type Node3, Script } from '#engine';

/** Base of the game's scripts on 3D nodes. It has the same hooks as the screens; a script writes those that it needs. */
export class QBaseScript extends Script<Node3> {
  get spr3D(): Node3 {
    return this.owner;
  }

  protected registerEvent?(): void;
  protected init?(): void;
  protected update?(): void;
  protected unregisterEvent?(): void;
  protected destroy?(): void;

  override onAwake(): void {
    this.registerEvent?.();
    this.init?.();
  }

  override onUpdate(): void {
    this.update?.();
  }

  override onDestroy(): void {
    this.unregisterEvent?.();
    this.destroy?.();
  }
}
