import { timer } from '#engine';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { ZNPlatformData } from '../platforms/ZNPlatformData';
import { FGuiEx } from '../ui/FGuiEx';
import { EActionType, MonoHelper } from './MonoHelper';
import { SDK_Default } from './SDK_Default';
import { StateMachine } from './StateMachine';
import { ZNSDK } from './ZNSDK';

const VERSION = '0.0.1';
const FIRST_STATE = 1;

/** How a game starts: host, screens, then one phase after the other. A game adds its phases in `_InitFsm`. */
export abstract class ZNStart {
  readonly designWidth = 1468;
  readonly designHeight = 750;
  protected readonly _fsm = new StateMachine();

  InitGame(): void {
    const platform = ZNPlatform.CreateInstance();
    console.log('游戏开始初始化,当前框架版本号', VERSION);
    platform.Init(new ZNPlatformData());
    ZNSDK.CreateInstace(SDK_Default, 'action', '');
    FGuiEx.Init(platform.safeArea);
    timer.afterFrames(1, this, this._NextFramUpdate);
  }

  protected abstract _InitFsm(): void;

  private _NextFramUpdate(): void {
    this._InitFsm();
    if (this._fsm.count === 0) {
      console.error('请在_InitFsm中先进行状态注册');
      return;
    }
    this._fsm.ChangeState(FIRST_STATE);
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
