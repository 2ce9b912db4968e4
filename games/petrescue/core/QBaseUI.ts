import { type Node, stage } from '#engine';

/** A screen: code over a view that was drawn in the workshop. It lives from its opening to its closing. */
export abstract class QBaseUI<V extends Node = Node> {
  view!: V;

  /** Makes the view and wires its controls; what the screen is about comes later, with `setParam`. */
  protected abstract init(): void;
  protected postInit(): void {}
  protected registerEvent(): void {}
  protected unregisterEvent(): void {}
  protected doDestroy(): void {}
  setParam(..._param: never[]): void {}

  start(): void {
    this.registerEvent();
    this.init();
    // Phones are taller than the design.
    Object.assign(this.view, { left: 0, right: 0, top: 0, bottom: 0 });
    stage.add(this.view);
    this.postInit();
  }

  destroy(): void {
    this.unregisterEvent();
    this.doDestroy();
    this.view.destroy();
  }

  setActive(on: boolean): void {
    this.view.visible = on;
  }
}
