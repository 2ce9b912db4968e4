import { FOR_SURE, type Image, type Label, loader, Screen, timer } from '#engine';
import { quvoSdk } from '#sdk';
import { ControlDataStore } from '../../data/ControlDataStore';
import { UserDataStore } from '../../data/UserDataStore';
import { PlatformManager } from '../../platform/PlatformManager';
import { ResPreloader } from '../../preload/ResPreloader';
import { ManicureScene } from '../../scene/ManicureScene';
import { followHall } from '../../sound/hallSwitches';

const BAR_WIDTH = 565;
const SUB_PACKAGES = ['res1', 'res2', 'res3', 'res4', 'res5', 'res6'];
/** The sub-packages' part of the bar. */
const SHARE = Math.min(SUB_PACKAGES.length / 10, 0.5);
const LEAST_MS = 2000;
const CHECK_MS = 100;
const FONTS = ['Font/plum.fnt', 'Font/white.fnt', 'Font/price.fnt'];

/** Covers the start while the salon's files arrive, then hands the scene over. */
export class LoadSceneView extends Screen {
  declare progressBar: Image;
  declare loadTxt: Label;

  private maxProgress = 0;
  private startLoadTime = 0;

  override onOpened(): void {
    this.startLoadTime = performance.now();
    quvoSdk.showFastISBN(this);
    PlatformManager.Instance.init();
    UserDataStore.inst.getData();
    PlatformManager.Instance.sdk!.loadSubpackage(
      SUB_PACKAGES,
      () => void this.loadResources(),
      (index) => this.setProgress(((index + 1) * SHARE) / SUB_PACKAGES.length),
    );
  }

  private async loadResources(): Promise<void> {
    // Without them no screen shows a number.
    const fonts = loader.load(FONTS, FOR_SURE);
    await ResPreloader.Ins.init((part) => this.setProgress(SHARE + part * (1 - SHARE)));
    await fonts;
    timer.loop(CHECK_MS, this, this.checkLoadFinish);
  }

  private checkLoadFinish(): void {
    if (performance.now() - this.startLoadTime <= LEAST_MS) return;
    timer.clearAll(this);
    this.EnterGame();
  }

  private EnterGame(): void {
    followHall();
    this.close();
    ManicureScene.instance.onLoadedComplete(ResPreloader.Ins.gameScene!);
    UserDataStore.inst.getData();
    ControlDataStore.inst.getData();
  }

  /** Moves the bar on; it never goes back. */
  private setProgress(progress: number): void {
    if (progress <= this.maxProgress) return;
    this.maxProgress = progress;
    this.progressBar.width = BAR_WIDTH * progress;
    this.loadTxt.text = `加载中...${Math.floor(progress * 100)}%`;
  }
}
