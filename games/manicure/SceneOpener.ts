import { closeScreen, openScreen, openScreens, type Screen } from '#engine';

/** Opens and closes screens by their addresses. */
export class SceneOpener {
  private static own: SceneOpener | null = null;
  static get Ins(): SceneOpener {
    SceneOpener.own ??= new SceneOpener();
    return SceneOpener.own;
  }

  isHave(url: string): boolean {
    return openScreens().some(({ path }) => path === url);
  }

  /** One that is open already stays as it is. null = it could not be loaded. */
  sceneOpen(url: string, closeOthers = false, param?: unknown): Promise<Screen | null> {
    return openScreen(url, { closeOthers, param });
  }

  sceneClose(url: string): void {
    closeScreen(url);
  }
}
