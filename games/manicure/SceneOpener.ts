import { closeScreen, openScreen, openScreens, type Screen } from '#engine';
import { quvoSdk } from '#sdk';
import { SceneUrl } from './names';

/** Without these nothing goes on; all others are offers that the player can do without. */
const NEEDED: string[] = [
  SceneUrl.LoadSceneView,
  SceneUrl.GameStartView,
  SceneUrl.MainLayer,
  SceneUrl.ShowOffView,
];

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

  /** One that is open already stays as it is. null = it could not be loaded, and the player has been told. */
  async sceneOpen(url: string, closeOthers = false, param?: unknown): Promise<Screen | null> {
    const tries = NEEDED.includes(url) ? Number.POSITIVE_INFINITY : undefined;
    const screen = await openScreen(url, { closeOthers, param, tries });
    if (!screen) quvoSdk.showToast('网络不太好，请稍后再试');
    return screen;
  }

  sceneClose(url: string): void {
    closeScreen(url);
  }
}
