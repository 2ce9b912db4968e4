import { closeScreen, Node, openScreen, openScreens, type Screen, stage, timer } from '#engine';
import { quvoSdk } from '#sdk';
import { SceneUrl } from './names';

/** Without these nothing goes on; all others are offers that the player can do without. */
const NEEDED: string[] = [
  SceneUrl.LoadSceneView,
  SceneUrl.GameStartView,
  SceneUrl.MainLayer,
  SceneUrl.ShowOffView,
];
/** A new screen takes no touch for so long: the finger was about to tap on what lay there before. */
const NEW_MS = 250;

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
    // The table has no buttons, and the work may begin at once.
    else if (url !== SceneUrl.MainLayer) this.shield(screen);
    return screen;
  }

  private shield(screen: Screen): void {
    const shield = screen.add(new Node());
    Object.assign(shield, { left: 0, right: 0, top: 0, bottom: 0, blocksTouch: true });
    timer.once(NEW_MS, shield, shield.destroy);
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
