import { registerClass, timer } from '#engine';
import type { EPlatformType } from '../platforms/IPlatform';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { ZNPlatformData } from '../platforms/ZNPlatformData';
import { FGuiClassEx } from '../ui/FGuiClassEx';
import { FGuiEx } from '../ui/FGuiEx';
import { ESceneType } from './ESceneType';
import { EActionType, MonoHelper } from './MonoHelper';
import { SDK_Default } from './SDK_Default';
import { StateMachine } from './StateMachine';
import { ZNSDK } from './ZNSDK';
import { ZNVersion } from './ZNVersion';

export enum EScreenOrientation {
  Portrait,
  Landscape,
}

const SIZES: Partial<Record<EScreenOrientation, readonly [width: number, height: number]>> = {
  [EScreenOrientation.Portrait]: [750, 1468],
  [EScreenOrientation.Landscape]: [1468, 750],
};

/** How a game starts: host, screens, then one phase after the other. A game fills in the three hooks. */
export abstract class ZNStart {
  screenOrientation = EScreenOrientation.Landscape;
  protected readonly _fsm = new StateMachine();

  get designWidth(): number {
    return this.designSize[0];
  }

  get designHeight(): number {
    return this.designSize[1];
  }

  private get designSize(): readonly [number, number] {
    const size = SIZES[this.screenOrientation];
    if (!size) console.error('未处理的屏幕初始化方向', this.screenOrientation);
    return size ?? [0, 0];
  }

  InitGame(): void {
    const platform = ZNPlatform.CreateInstance();
    console.log('游戏开始初始化,当前框架版本号', ZNVersion.version);
    const data = new ZNPlatformData();
    this._HandleInitPlatform(platform.platform, data);
    platform.Init(data);
    this._HandleSDK();
    if (!ZNSDK.isInited) ZNSDK.CreateInstace(SDK_Default, 'default', 'default');
    this.setGui();
    FGuiEx.Init(platform.safeArea);
    timer.afterFrames(1, this, this._NextFramUpdate);
  }

  /** Fills in the game's ids for this kind of host. */
  protected abstract _HandleInitPlatform(kind: EPlatformType, data: ZNPlatformData): void;
  /** May create the framework's SDK object; otherwise a default one is made. */
  protected abstract _HandleSDK(): void;
  /** Adds the game's phases to `_fsm`. */
  protected abstract _InitFsm(): void;

  private setGui(): void {
    for (const [name, kind] of Object.entries(FGuiClassEx)) registerClass(name, kind);
  }

  private _NextFramUpdate(): void {
    this._InitFsm();
    if (this._fsm.count === 0) {
      console.error('请在_InitFsm中先进行状态注册');
      return;
    }
    this._fsm.ChangeState(ESceneType.Splash);
    // The first to sign in: everybody else's turn comes after the game's own.
    MonoHelper.instance.AddAction(EActionType.Update, this, this._LogicUpdate);
    MonoHelper.instance.AddAction(EActionType.LateUpdate, this, this._LateUpdate);
  }

  private _LogicUpdate(): void {
    if (this._fsm.LogicUpdate(timer.delta / 1000)) return;
    console.error('场景切换发生错误,无法进行切换,终止游戏流程');
    MonoHelper.instance.RemoveAction(EActionType.Update, this, this._LogicUpdate);
    MonoHelper.instance.RemoveAction(EActionType.LateUpdate, this, this._LateUpdate);
  }

  private _LateUpdate(): void {
    this._fsm.currState?.OnLateUpdate(timer.delta / 1000);
  }
}
