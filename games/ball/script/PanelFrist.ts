import { FOR_SURE, type Image, loader, loadModel, loadPrefab, Screen, timer } from '#engine';
import { quvoSdk } from '#sdk';
import { GameGlobals } from '../GameGlobals';
import { GameUserData } from '../GameUserData';
import { UIManager } from '../UIManager';

const BAR_WIDTH = 493;
const FONTS = ['font01', 'font02', 'font03', 'font04', 'font05', 'font06'].map((font) => `Font/${font}.fnt`);

/** Covers the start: reads the saved game, loads model library and fonts, and stays until the first level is there. */
export class PanelFrist extends Screen {
  declare loadingImg: Image;

  override onOpened(): void {
    this.zOrder = 1000;
    quvoSdk.showFastISBN(this);
    GameUserData.GetData();
    void this.LoadModels();
    // What comes next is on its way meanwhile.
    void loadPrefab('UIPanel/GameRun');
    void loadModel(GameGlobals.pickScene(GameUserData.GetUserData('GuanQia')), FOR_SURE);
  }

  private async LoadModels(): Promise<void> {
    // Without them coins, prices and rewards would stay blank.
    const fonts = loader.load(FONTS, FOR_SURE);
    GameGlobals.models = await loadModel('res/Scene/Conventional/Model.lh', {
      ...FOR_SURE,
      onProgress: (fraction) => {
        this.loadingImg.width = BAR_WIDTH * fraction;
      },
    });
    await fonts;
    this.StartGame();
  }

  private StartGame(): void {
    void UIManager.ShowUIPanel('GameRun', false, () => timer.everyFrame(this, this.leaveWhenReady));
  }

  private leaveWhenReady(): void {
    if (!UIManager.gameUI?.loadPanel.visible) this.close();
  }
}
