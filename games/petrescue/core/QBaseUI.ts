import { buildLayout, loader, stage, type View } from '#engine';

type LayoutFile = Parameters<typeof buildLayout>[0];

export const layoutFile = (name: string): string => `UIPanel/${name}.json`;

/**
 * A screen: code over a view that was drawn in the workshop. It lives from its opening to its closing. Its view's class
 * declares the nodes that the layout must have.
 */
export abstract class QBaseUI<V extends View = View> {
  constructor(
    private readonly layout: string,
    readonly view: V,
  ) {}

  /** Wires the controls; what the screen is about comes later, with `setParam`. */
  protected init(): void {}
  /** On the stage, with its final places. */
  protected postInit(): void {}
  protected registerEvent(): void {}
  protected unregisterEvent(): void {}
  protected doDestroy(): void {}
  setParam(..._param: never[]): void {}

  start(): void {
    this.registerEvent();
    buildLayout(loader.get<LayoutFile>(layoutFile(this.layout))!, this.view);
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
