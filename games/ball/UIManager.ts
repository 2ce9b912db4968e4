import {
  Camera,
  closeScreen,
  Ease,
  type Node,
  openScreen,
  openScreens,
  type Screen,
  stage,
  timer,
  tween,
  type Vector3,
} from '#engine';
import { quvoSdk } from '#sdk';
import { GameGlobals } from './GameGlobals';
import { COINS, GameUserData } from './GameUserData';
import type { PanelGameRun } from './script/PanelGameRun';
import { gameTip, propTip } from './view/tips';

/** The eleven screens; each is the layout "UIPanel/" + name. */
export type ScreenName =
  'Frist' | 'GameRun' | 'Box' | 'Fail' | 'Win' | 'Shop' | 'Sign' | 'Setting' | 'Level' | 'GetCoin' | 'Push';

/** Without these nothing goes on, or a reward would be lost: they are asked for until they come. */
const NEEDED: readonly ScreenName[] = ['Frist', 'GameRun', 'Box', 'Win', 'Fail'];

/** What became of a request. `late`: the player had gone on; `lost`: it could not be loaded, and the player was told. */
export type Opening = 'open' | 'late' | 'lost';

const TIP_TICKS = 50;
const ICON_MS = 400;
/** A gained ball's icon shrinks to the size of those in the lives column. */
const SLOT_SCALE = 0.28;
/** Where a lost ball's icon comes down, and how far it stays above the lower edge of a short screen. */
const LANDING = { x: 360, y: 1000 };
const ABOVE_EDGE = 250;

/** Opens screens by name, and shows what flies over a run. */
export class UIManager {
  /** The open run screen. */
  static gameUI: PanelGameRun | null = null;

  /**
   * A screen belongs to the moment in which it was asked for. When its files come late, and the player has gone on to
   * another level, into a run or out of it, it stays away; so does a pop-up once another screen has opened.
   */
  static async ShowUIPanel(
    name: ScreenName,
    closeOther = true,
    onOpened?: (screen: Screen) => void,
  ): Promise<Opening> {
    const isNeeded = NEEDED.includes(name);
    const level = GameGlobals.curLevelManager;
    const phase = level?.phase;
    const top = openScreens().at(-1);
    const isWanted = (): boolean =>
      level === GameGlobals.curLevelManager &&
      phase === level?.phase &&
      (isNeeded || top === openScreens().at(-1));
    const tries = isNeeded ? Number.POSITIVE_INFINITY : undefined;
    const screen = await openScreen(`UIPanel/${name}`, { closeOthers: closeOther, tries, isWanted });
    if (screen) {
      onOpened?.(screen);
      return 'open';
    }
    if (!isWanted()) return 'late';
    quvoSdk.showToast('没打开，请再试一次');
    return 'lost';
  }

  /** A new run screen, which loads the saved level, in place of everything that is open. */
  static reopenGameUI(): void {
    GameGlobals.dropScene();
    UIManager.gameUI?.destroy();
    void UIManager.ShowUIPanel('GameRun');
  }

  static HideUIPanel(name: ScreenName): void {
    closeScreen(`UIPanel/${name}`);
  }

  /** A little ball flies off: mode 0 one that is lost, and then the fail screen opens; else one that is gained. */
  static async ShowPropTip(worldPos: Vector3, skinId: number, count: number, mode: number): Promise<void> {
    const { x, y } = UIManager.toStage(worldPos);
    const icon = await propTip(skinId);
    if (!UIManager.gameUI) return icon.destroy();
    UIManager.gameUI.add(Object.assign(icon, { x, y }));
    const landing = { ...LANDING, y: Math.min(LANDING.y, stage.height - ABOVE_EDGE) };
    const slot = { ...UIManager.gameUI.placeOfBall(count), scaleX: SLOT_SCALE, scaleY: SLOT_SCALE };
    const target = mode === 0 ? landing : slot;
    tween(icon, target, ICON_MS, {
      onDone: () => {
        icon.destroy();
        if (mode === 0) UIManager.lifeLost();
      },
    });
  }

  private static lifeLost(): void {
    const level = GameGlobals.curLevelManager;
    if (!level?.isPlaying) return;
    level.showRolePlayer(true);
    UIManager.interruptRun('Fail');
  }

  /** What ends a run, or halts it, finds the settings open if the player was quick. They make room. */
  static interruptRun(screen: 'Fail' | 'Box' | 'Win'): void {
    void UIManager.ShowUIPanel(screen, false, () => UIManager.HideUIPanel('Setting'));
  }

  /** A word over the ball: mode 0 blue (checkpoint), 1 pink (coin). */
  static async ShowGameTipUI(worldPos: Vector3, mode: 0 | 1, text = ''): Promise<void> {
    const { x, y } = UIManager.toStage(worldPos);
    const tip = await gameTip(mode, text);
    if (!tip) return;
    stage.add(Object.assign(tip, { x, y }));
    timer.afterFrames(TIP_TICKS, tip, tip.destroy);
  }

  /** Pays coins that the player has won, and lets them fly from the button that was pressed, if it is still there. */
  static winCoins(amount: number, button: Node): void {
    GameUserData.AddProp(COINS, amount);
    GameUserData.SaveData();
    if (button.destroyed) UIManager.gameUI?.refreshGoldUI();
    else UIManager.gameUI?.showWonCoins(button.toStage({ x: button.width / 2, y: button.height / 2 }));
  }

  /** Lets a pop-up panel grow into place. */
  static openUITween(node: Node, onDone?: () => void): void {
    node.scaleX = 0.5;
    node.scaleY = 0.5;
    tween(node, { scaleX: 1, scaleY: 1 }, 300, { ease: Ease.backOut, onDone });
  }

  private static toStage(worldPos: Vector3): { x: number; y: number } {
    return GameGlobals.mainCameras!.get(Camera)!.toStage(worldPos);
  }
}
