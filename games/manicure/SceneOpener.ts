import { closeScreen, type Node, openScreen, openScreens, type Screen, stage } from '#engine';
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
  static readonly EVENT_SCENE_OPEN = 'EVENT_SCENE_OPEN';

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

  /** For dialogs that build themselves, without a layout. */
  showDialogByClass<T extends Node>(dialog: new () => T): T {
    return stage.add(new dialog());
  }

  /** Takes it off the screen; it can be shown again. */
  removeSp(sprite: Node): void {
    sprite.parent?.remove(sprite);
  }
}
