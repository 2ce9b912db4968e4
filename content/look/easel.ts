import { List, loader, type Node, openScreen, startStage } from '#engine';
import type { LayoutFile, LayoutNode } from '#engine/layout/schema';

/** Shows a layout without its game: the real engine, but no screen class and no scripts. */
class Easel {
  private readonly ready: Promise<void>;

  constructor() {
    this.ready = this.start();
  }

  private async start(): Promise<void> {
    await startStage({ width: 720, height: 1280, scaleMode: 'fixedwidth' });
    loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
  }

  /** `fonts` are paths; `show` and `hide` name nodes. Settles when all is there. */
  async put(path: string, fonts: string[], show: string[], hide: string[]): Promise<void> {
    await this.ready;
    await loader.load(fonts);
    const file = await loader.load<LayoutFile>(`${path}.json`);
    if (file) forget(file);
    const screen = await openScreen(path, { closeOthers: true });
    if (!screen) return;
    for (const [names, visible] of [
      [show, true],
      [hide, false],
    ] as const)
      for (const name of names) {
        const node = ((screen as unknown as Record<string, Node>)[name] ?? screen.find(name)) as Node | null;
        if (node) node.visible = visible;
      }
    fillLists(screen);
  }
}

/** Without the game there are no classes to build. */
function forget(node: LayoutNode): void {
  if (node.props) delete node.props.runtime;
  node.children = node.children?.filter((child) => child.kind !== 'Script');
  node.children?.forEach(forget);
}

function fillLists(node: Node): void {
  if (node instanceof List) node.data = Array.from({ length: 12 }, (_, i) => i);
  for (const child of node.children) fillLists(child);
}

export type { Easel };

Object.assign(window, { easel: new Easel() });
