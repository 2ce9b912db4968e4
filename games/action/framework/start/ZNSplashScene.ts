import { FOR_SURE, loader, Node, stage, startGame } from '#engine';
import { quvoSdk } from '#sdk';
import { LOAD } from '../bindings/loadItems';
import type { UI_splash } from '../bindings/loadViews';
import type { ViewClass } from '../bindings/views';
import { EPlatformType } from '../platforms/IPlatform';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { EUILayer } from '../ui/EUILayer';
import { FGuiEx } from '../ui/FGuiEx';
import { BaseState } from './BaseState';
import { ConfigManager } from './ConfigManager';
import { ESceneType } from './ESceneType';
import { LoadUIPack } from './LoadUIPack';
import { EPackType, type LoadPackConfig, ZNRespackManager } from './ZNRespackManager';

const PACK_LIST = 'game.json';
/** How much of the bar each step takes. */
const WEIGHTS = { subPacks: 1, tables: 1, game: 5, screens: 2 };
/** On WeChat and QQ the sub-packages hold most of the game. */
const HEAVY_SUB_PACKS = 10;
/** The progress bar's distance from the screen's lower edge. */
const ABOVE_NOTICE = 262;
type Step = keyof typeof WEIGHTS;
const STEPS = Object.keys(WEIGHTS) as Step[];

const milestone = (name: string): void => ZNPlatform.instance!.RecordEvent(name);

/** Loads what a game cannot begin without, behind a screen with a progress bar. The game fills in the hooks. */
export abstract class ZNSplashScene extends BaseState {
  protected abstract readonly _splashUIClass: ViewClass<UI_splash>;
  private readonly _initUiPack = new LoadUIPack(LOAD.path);
  protected abstract readonly _needLoadOtherUIPack: readonly LoadUIPack[];
  private readonly weights = { ...WEIGHTS };
  private readonly progress: Record<Step, number> = { subPacks: 0, tables: 0, game: 0, screens: 0 };
  private _ui: UI_splash | null = null;

  constructor() {
    super(ESceneType.Splash);
    const { platform } = ZNPlatform.instance!;
    if (platform === EPlatformType.WX || platform === EPlatformType.QQ)
      this.weights.subPacks = HEAVY_SUB_PACKS;
  }

  /** Registers the classes of the game's UI packages. */
  protected abstract _OnBindUI(): void;
  /** Puts the game's own classes in place of those that `_OnBindUI` registered. */
  protected abstract setPackageItemExtension(): void;
  /** Registers the game's tables with `ConfigManager`. */
  protected abstract _OnSetLoadConfig(): void;
  /** Tables and UI packages are loaded. Adds to `urls` what else is needed before the game begins. */
  protected abstract _OnGameResPrepared(urls: string[]): void;
  /** Everything is loaded. Ends this state. */
  protected abstract _OnGameResLoaded(): Promise<void>;

  /** Percent. */
  private get _loadProgress(): number {
    const total = (share: (step: Step) => number): number =>
      STEPS.reduce((sum, step) => sum + this.weights[step] * share(step), 0);
    return (total((step) => this.progress[step]) / total(() => 1)) * 100;
  }

  protected override _DoEnter(): void {
    void startGame(() => this.load());
  }

  protected override _DoRunning(): void {
    const bar = this._ui?.m_progress;
    if (!bar) return;
    bar.value = this._loadProgress;
    bar.m_protxt.text = `加载中... ${Math.floor(this._loadProgress)}%`;
  }

  protected override _DoExit(): void {
    this._ui?.destroy();
    this._ui = null;
  }

  private async load(): Promise<void> {
    const packs = ZNRespackManager.instance;
    const packList = readPackList();
    // Only with a remote root does the list decide where the splash screen's own files come from.
    if (packs.baseUrl) await packList;
    milestone('开始初始化启动界面');
    this._OnBindUI();
    await Promise.all([packList, this._initUiPack.AddPackage()]);
    this.showView();
    await new Promise<void>((done) => packs.LoadSubPack(done, this.track('subPacks')));

    milestone('开始加载配置表');
    this._OnSetLoadConfig();
    await new Promise<void>((done) => ConfigManager.StartLoad(done, this.track('tables')));

    milestone('开始加载剩余UI资源');
    await this.loadUIPacks();

    milestone('开始加载剩余游戏资源');
    const urls: string[] = [];
    this._OnGameResPrepared(urls);
    await loader.load(urls, { onProgress: this.track('game') });

    milestone('进入游戏');
    await this._OnGameResLoaded();
  }

  private showView(): void {
    this._ui = FGuiEx.AddUI(this._splashUIClass, null, EUILayer.Main);
    if (!this._ui) return;
    this._ui.zOrder = Number.MAX_SAFE_INTEGER;
    void this.showAdvice(this._ui);
    const badge = Object.assign(new Node(), {
      x: (173 / 1280) * stage.width + 100,
      y: (96 / 720) * stage.height,
    });
    quvoSdk.showAge({ node: this._ui.add(badge), size: { width: 72, height: 91.5 } });
    milestone('启动界面初始化完成');
    ZNPlatform.instance!.reportMonitor?.();
  }

  /** The health-gaming notice, which only some hosts show. There the progress bar stands above it. */
  private async showAdvice(ui: UI_splash): Promise<void> {
    await quvoSdk.showFastISBN(ui);
    if (!ui.destroyed && ui.child('fastISBN')?.visible) ui.m_progress.bottom = ABOVE_NOTICE;
  }

  private async loadUIPacks(): Promise<void> {
    const packs = this._needLoadOtherUIPack;
    const track = this.track('screens');
    const urls: string[] = [];
    for (const pack of packs) pack.PushUrl(urls);
    await loader.load(urls, FOR_SURE);
    for (const [index, pack] of packs.entries()) {
      await pack.AddPackage((fraction) => track((index + fraction) / packs.length));
      console.log(pack, '已加载');
    }
    track(1);
    this.setPackageItemExtension();
  }

  /** Returns a progress callback for a step. */
  private track(step: Step): (fraction: number) => void {
    return (fraction) => {
      this.progress[step] = fraction;
    };
  }
}

/** Without the file, or without its list, there are no sub-packages. */
async function readPackList(): Promise<void> {
  const file = await loader.load<{ subpackages?: Omit<LoadPackConfig, 'pathType'>[] }>(PACK_LIST);
  loader.free(PACK_LIST);
  for (const pack of file?.subpackages ?? []) {
    console.log('自动设置分包', pack);
    ZNRespackManager.instance.AddPackData({ ...pack, pathType: EPackType.SubPack });
  }
  ZNRespackManager.instance.InitLoadSet();
}
