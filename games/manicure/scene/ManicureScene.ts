import { FOR_SURE, loader, loadModel, type Model, type Screen, stage, timer, type World } from '#engine';
import type { LevelData, LevelFile as Levels } from '../data/LevelData';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession as S } from '../ManicureSession';
import { LevelFile, PrefabPath, SceneSource, SceneUrl } from '../names';
import { freeNailPictures } from '../painters/nailPictures';
import { PlatformManager } from '../platform/PlatformManager';
import { SceneOpener } from '../SceneOpener';
import { StageMachine } from '../stages/StageMachine';
import { Customers } from './Customers';
import type { Hud } from './Hud';
import { Salon } from './Salon';
import { ShopPreview } from './ShopPreview';

/** Giving up is possible from here on. */
const SETTLED_MS = 1200;
const any = (count: number): number => Math.floor(Math.random() * count);

/** The one master of the salon: customers come and go, and each brings a level. What happens within it is up to `machine`. */
export class ManicureScene {
  private static one: ManicureScene | null = null;

  salon!: Salon;
  machine!: StageMachine;
  /** The window of the tool shop. */
  shop!: ShopPreview;
  private levels: Levels = {};
  private customers: Customers | null = null;

  static get instance(): ManicureScene {
    ManicureScene.one ??= new ManicureScene();
    return ManicureScene.one;
  }
  static getInstance(): ManicureScene {
    return ManicureScene.instance;
  }
  static create(): ManicureScene {
    return ManicureScene.instance;
  }

  // ---- From the start to the customer

  initScene(restart = false): void {
    S.GetCacheData();
    if (restart) {
      this.reStartGame();
      this.machine.loadGameState();
    } else void SceneOpener.Ins.sceneOpen(SceneUrl.LoadSceneView, true);
  }

  /** The loading screen has the main scene ready. */
  onLoadedComplete(world: World): void {
    this.levels = loader.get<Levels>(LevelFile) ?? {};
    this.readLevel();
    void SceneOpener.Ins.sceneOpen(SceneUrl.GameStartView, true, { fromscene: SceneSource.LOAD_SCENE });
    this.salon = new Salon(world);
    this.machine = new StageMachine(this.salon, () => this.initMainLayer());
    this.shop = new ShopPreview(this.salon);
    stage.addAt(world, 0);
    timer.everyFrame(this.salon, this.salon.fitView);
    void loadModel(PrefabPath.player, FOR_SURE).then((model) => model && this.loadPlayer(model));
  }

  private loadPlayer(model: Model): void {
    this.customers = new Customers(this.salon, model);
    this.playWommenAni(true);
    this.machine.loadGameState();
  }

  /** Number of the customer who is here, from 1. */
  get customer(): number {
    return this.customers?.number || 1;
  }

  private playWommenAni(show: boolean): void {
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
    void SceneOpener.Ins.sceneOpen(SceneUrl.GameStartView, true, { fromscene: SceneSource.RESULT_SCENE });
  }

  // ---- A game

  /** The player wants to play: the layer over the hand opens, then the level begins. */
  initMainLayer(): void {
    this.closeMainLayer();
    void SceneOpener.Ins.sceneOpen(SceneUrl.MainLayer).then((screen) => {
      if (!screen) return;
      this.machine.mainLayer = screen as Screen & Hud;
      this.gameBegin();
    });
  }

  private closeMainLayer(): void {
    this.machine.mainLayer?.destroy();
    this.machine.mainLayer = null;
  }

  private gameBegin(): void {
    S.bStart = true;
    this.salon.showTable(true);
    this.salon.approach();
    this.changePlaneColor();
    this.machine.stage?.begin?.();
    console.log('开始游戏', S.nGameState);
    PlatformManager.Instance.sdk?.startLevel(this.reportedLevel);
    this.machine.after(SETTLED_MS, () => {
      S.bPlayerMove = false;
    });
  }

  private changePlaneColor(): void {
    this.salon.dyeTable(ManicureRules.PlaneColor[any(ManicureRules.PlaneColor.length)]);
  }

  private get reportedLevel(): number {
    return S.bTryUse ? S.nTryuseScene + 1000 : S.nShowScene;
  }

  /** Ends the level in the middle, without a win. */
  giveUp(): void {
    if (!S.bStart || S.bPlayerMove) return;
    S.bStart = false;
    S.bClickReset = true;
    this.closeMainLayer();
    this.removeNode();
    this.nextGame(false);
  }

  // ---- After it

  /** The plainer end, which also knows lost levels. */
  openFull1(): void {
    void SceneOpener.Ins.sceneOpen(SceneUrl.ResultView, false, { gameresult: S.bGameWin });
  }

  /** The end screen has been left. */
  GameFinish(): void {
    this.closeMainLayer();
    if (!S.bAdtoEnd) this.removeNode();
  }

  /** What follows an end screen. */
  goOn(won: boolean): void {
    if (S.bAdtoEnd) this.machine.loadGameState();
    else this.nextGame(won);
  }

  private removeNode(): void {
    this.playWommenAni(false);
    this.salon.showTable(false);
    this.machine.clear();
  }

  nextGame(won: boolean): void {
    PlatformManager.Instance.sdk?.endLevel(this.reportedLevel, won ? 'complete' : 'fail');
    if (won && !S.bTryUse) S.advance();
    this.machine.stop();
    this.salon.hideEnd();
    freeNailPictures();
    this.playWommenAni(true);
    S.resetGame();
    this.initScene(true);
  }

  // ---- The tool shop

  /** The shop's window with its turntable, or the salon. */
  changeCam(shop = false): void {
    this.shop.show(shop);
    this.playWommenAni(!shop);
  }
}
