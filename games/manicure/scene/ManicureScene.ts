import { FOR_SURE, loader, loadModel, type Model, type Node3, stage, timer, type World } from '#engine';
import { AudioVibrateManager } from '../AudioVibrateManager';
import type { LevelData, LevelFile as Levels } from '../data/LevelData';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { LevelFile, PrefabPath, SceneUrl, SoundName, stageFile } from '../names';
import { freeNailPictures } from '../painters/nailPictures';
import type { PatternPainter } from '../painters/PatternPainter';
import type { StencilPainter } from '../painters/StencilPainter';
import { PlatformManager } from '../platform/PlatformManager';
import { SceneOpener } from '../SceneOpener';
import { makeStages } from '../stages/makeStages';
import type { Stage } from '../stages/Stage';
import { Customers } from './Customers';
import type { Hud } from './Hud';
import { Polish } from './Polish';
import { Salon } from './Salon';
import { ShopPreview } from './ShopPreview';

/** Giving up is possible from here on. */
const SETTLED_MS = 1200;
/** The tools buzz and sound at most this often. */
const FEEDBACK_MS = 30;
/** So long the last finger is admired from near. */
const ADMIRE_MS = 700;
/** So long without a touch, and the player may have forgotten what to do. */
const REMIND_MS = 4000;
const any = (count: number): number => Math.floor(Math.random() * count);

/** The one master of the 3D scene: customers, levels and their stages. Screens and stages meet here. */
export class ManicureScene {
  private static one: ManicureScene | null = null;

  /** The open layer over the hand. */
  mainLayer: Hud | null = null;
  /** Patterns and stencils, while a level has them. */
  drawColor: PatternPainter | null = null;
  drawPaper: StencilPainter | null = null;
  /** The finished nails, shown at the end. */
  curNailAll: Node3 | null = null;
  /** What strokes, nails and bottles wear. */
  readonly polish = new Polish();
  salon!: Salon;

  private levels: Levels = {};
  private customers: Customers | null = null;
  private shop!: ShopPreview;
  private readonly stages = makeStages(this);
  private slider: Node3 | null = null;
  /** Engine time of the last buzz. */
  private _Intervals = 0;
  /** Counts what is asked for: a file that arrives for an earlier wish is put aside. */
  private wish = 0;

  static get instance(): ManicureScene {
    ManicureScene.one ??= new ManicureScene();
    return ManicureScene.one;
  }

  // ---- From the start to the customer

  initScene(restart = false): void {
    S.GetCacheData();
    if (restart) {
      this.reStartGame();
      this.loadGameState();
    } else void SceneOpener.Ins.sceneOpen(SceneUrl.LoadSceneView, true);
  }

  /** The loading screen has the main scene ready. */
  onLoadedComplete(world: World): void {
    this.levels = loader.get<Levels>(LevelFile) ?? {};
    this.readLevel();
    void SceneOpener.Ins.sceneOpen(SceneUrl.GameStartView, true);
    this.salon = new Salon(world);
    this.shop = new ShopPreview(this.salon);
    stage.addAt(world, 0);
    timer.everyFrame(this.salon, this.salon.fitView);
    void loadModel(PrefabPath.player, FOR_SURE).then((model) => model && this.loadPlayer(model));
  }

  private loadPlayer(model: Model): void {
    this.customers = new Customers(this.salon, model);
    this.playWommenAni(true);
    this.loadGameState();
  }

  playWommenAni(show: boolean): void {
    this.customers?.playWommenAni(show);
  }

  private readLevel(): void {
    const level: LevelData | undefined = this.levels[`L${S.nCurScene}`];
    if (!level) throw new Error(`${LevelFile} has no level ${S.nCurScene}`);
    console.log(this.levels);
    S._curData = level;
    S.nGameState = level.GameState[S.nStateSteps - 1];
    S.nStateLen = level.GameState.length;
    S.nDrawLen = level.DrawAt?.length ?? 0;
    S.sNailShape = level.Shape - 1;
  }

  private reStartGame(): void {
    this.readLevel();
    void SceneOpener.Ins.sceneOpen(SceneUrl.GameStartView, true);
  }

  // ---- A game

  /** The player wants to play: the layer over the hand opens, then the level begins. */
  initMainLayer(): void {
    this.mainLayer?.destroy();
    this.mainLayer = null;
    void SceneOpener.Ins.sceneOpen(SceneUrl.MainLayer).then((screen) => {
      if (!screen) return;
      this.mainLayer = screen as unknown as Hud;
      this.gameBegin();
    });
  }

  private gameBegin(): void {
    S.bStart = true;
    this.salon.showTable(true);
    this.salon.approach();
    this.salon.dyeTable(ManicureRules.PlaneColor[any(ManicureRules.PlaneColor.length)]);
    this.stage?.begin?.();
    console.log('开始游戏', S.nGameState);
    PlatformManager.Instance.sdk?.startLevel(this.reportedLevel);
    this.after(SETTLED_MS, () => {
      S.bPlayerMove = false;
    });
  }

  private get reportedLevel(): number {
    return S.bTryUse ? S.nTryuseScene + 1000 : S.nShowScene;
  }

  // ---- Stages

  get stage(): Stage | null {
    return this.stages[S.nGameState] ?? null;
  }

  /** Prepares the stage that is next. Before a game it waits behind the home screen. */
  loadGameState(): void {
    S.nSteps = 1;
    S.nGameState = S._curData?.GameState[S.nStateSteps - 1] ?? ManicureRules.State_Cut;
    console.log('loadGameState');
    const wish = ++this.wish;
    void loadModel(stageFile(S.nGameState), FOR_SURE).then((model) => {
      if (model && wish === this.wish) this.onStateLoaded(model);
    });
  }

  private onStateLoaded(model: Model): void {
    S.bLoadEnd = true;
    console.log('onStateLoaded', S.nGameState);
    this.stage?.enter(model);
    if (!S.bTry) return;
    S.bTry = false;
    if (!this.mainLayer) this.initMainLayer();
  }

  /** A stage of the whole nail is done. */
  checkFinish(): void {
    S.nSteps = 1;
    if (S.bStart) S.nStateSteps++;
    if (S.nStateSteps > S.nStateLen) this.finishLevel(3000);
    else this.loadGameState();
  }

  /** The last stage is done: a shower, a fanfare, and after a while the finished hand. */
  finishLevel(ms: number): void {
    this.salon.endPart.active = true;
    AudioVibrateManager.inst.playSound(SoundName.win);
    this.after(ms, this.showEndOff);
    this.after(ADMIRE_MS, this.showWholeHand);
  }

  /** Fingers that nobody worked on copy the last results. */
  checkChange(): void {
    for (const one of Object.values(this.stages)) one.copy?.();
  }

  /** All that was done, while the shower still falls. */
  private showWholeHand(): void {
    this.hideNails();
    if (this.curNailAll) this.curNailAll.active = true;
    const finger = S._curData?.DrawAt?.at(-1);
    S.playAnimations(this.salon.camareNode, 'ShowBack');
    this.moveHand(finger ? `ShowBack${finger / 2}` : 'ShowAll');
  }

  private showEndOff(): void {
    if (!S.bStart) return;
    this.salon.showEnd();
    if (this.curNailAll) this.curNailAll.active = true;
    this.moveHand('Finish');
    S.curTool?.destroy();
    S.curTool = null;
    this.updateLvPoint(false);
    void SceneOpener.Ins.sceneOpen(SceneUrl.ShowOffView);
  }

  /** Hand, nails and ornaments move as one. */
  moveHand(clip: string): void {
    S.playAnimations(this.salon.hand, clip);
    S.playAnimations(this.curNailAll, clip);
    for (const one of Object.values(this.stages)) one.follow?.(clip);
  }

  // ---- After it

  /** The plainer end, which also knows lost levels. */
  openFull1(): void {
    void SceneOpener.Ins.sceneOpen(SceneUrl.ResultView, false, { gameresult: S.bGameWin });
  }

  /** The end screen has been left. */
  GameFinish(): void {
    this.mainLayer?.destroy();
    this.mainLayer = null;
    this.removeNode();
  }

  removeNode(): void {
    this.playWommenAni(false);
    this.salon.showTable(false);
    S.playAnimations(this.salon.camareNode, 'idle');
    S.playAnimations(this.salon.hand, 'idle');
    this.salon.bareNails.active = true;
    for (const one of Object.values(this.stages)) one.leave();
    this.curNailAll = null;
  }

  nextGame(won: boolean): void {
    PlatformManager.Instance.sdk?.endLevel(this.reportedLevel, won ? 'complete' : 'fail');
    if (won && !S.bTryUse) S.advance();
    this.wish++;
    timer.clearAll(this);
    this.salon.hideEnd();
    this._Intervals = 0;
    this.drawColor = this.drawPaper = null;
    freeNailPictures();
    this.playWommenAni(true);
    S.curTool?.destroy();
    this.showSlider(false);
    S.resetGame();
    this.initScene(true);
  }

  // ---- Touches, from the layer over the hand

  onTouchDown(): void {
    timer.clear(this, this.remind);
    this.stage?.touchDown?.();
  }

  onMouseUp(): void {
    this.stage?.touchUp?.();
    timer.once(REMIND_MS, this, this.remind);
  }

  /** Whoever stops in the middle sees once more what to do. */
  private remind(): void {
    if (S.bStart && !S.bMouseMoving) this.stage?.remind?.();
  }

  // A look has been picked for …
  changeSwearTexture(): void {
    this.stage?.pick?.();
  }
  changeDrawT(): void {
    this.stage?.pick?.();
  }
  changePaperT(): void {
    this.stage?.pick?.();
  }
  changeBeauty(): void {
    this.stage?.pick?.();
  }

  // ---- What stages ask for

  /** Cancelled when the game ends. */
  after(ms: number, job: () => void): void {
    timer.once(ms, this, job);
  }

  updateLvPoint(show = true): void {
    this.mainLayer?.updateLvPoint(show);
  }

  updateProgress(delta: number): void {
    this.mainLayer?.updateProgress(delta);
  }

  setProgress(width: number): void {
    this.mainLayer?.setProgress(width);
  }

  /** Other nails take over from those that are on the hand. */
  hideNails(): void {
    this.salon.bareNails.active = false;
    for (const one of Object.values(this.stages)) one.hideNail?.();
  }

  /** The looks to choose from, and the one that is wished for. */
  showMainList(): void {
    this.mainLayer?.showList(true);
    this.mainLayer?.updateTask(true);
  }

  /** A hand that shows how to swipe. */
  showSlider(show: boolean): void {
    this.slider?.destroy();
    this.slider = show ? this.salon.newSwipeHint() : null;
    if (show) S.bShowSlider = false;
  }

  /** The first touch has understood it. */
  dismissSlider(): void {
    if (S.bShowSlider) return;
    S.bShowSlider = true;
    this.showSlider(false);
  }

  /** A buzz and the sound of the tool, not too often. Kinds as `AudioVibrateManager` has them. */
  onShocking(kind: number): void {
    if (timer.now - this._Intervals < FEEDBACK_MS) return;
    this._Intervals = timer.now;
    AudioVibrateManager.inst.playVibrator(kind);
  }

  // ---- The tool shop

  /** The shop's window with its turntable, or the salon. */
  changeCam(shop = false): void {
    this.shop.show(shop);
    this.playWommenAni(!shop);
  }

  /** How much of the screen's height the shop's drawer leaves free. */
  fitShop(free: number): void {
    this.shop.fit(free);
  }

  changeShopTool(tab: number, index: number): void {
    void this.shop.changeShopTool(tab, index);
  }

  shopRotY(): void {
    this.shop.shopRotY();
  }
}
