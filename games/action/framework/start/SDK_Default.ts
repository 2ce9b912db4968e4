import { SDKADManager } from './SDKADManager';

/** Screens that a host's reviewers see look different; here nobody reviews. */
export enum ECheckState {
  Normal,
  InCheck,
  NoGame,
}

/** The framework's own services. Inside the app all of them are local. */
export class SDK_Default {
  readonly uid = 'sdk_test';
  checkState = ECheckState.Normal;
  readonly isADConfigInited = true;
  readonly isADEnable = true;
  readonly isConfigEnable = true;
  /** Screens play their `m_anim_enter` when they open. */
  isDelayClose = false;
  flg = '';
  /** From where the player came. */
  channel = '';
  appId = '';
  readonly adManager = new SDKADManager();
  /** Percent of all taps on a tick box that play a video, where `checkState` says `NoGame`. */
  payRate = 0;

  Init(identifyId: string, channel: string, appId: string): void {
    this.flg = identifyId;
    this.channel = channel;
    this.appId = appId;
    console.log('SDK:Init', this);
  }

  /** The code would let others log in as the player: the log only says whether there is one. */
  Login(code: string | null, fromAppId: string | null): void {
    console.log('SDK:Login', code ? '***' : code, fromAppId);
  }

  RequestRemoteConfig(): void {
    console.log('SDK:RequestRemoteConfig');
  }

  RequestADList(): void {
    console.log('SDK:RequestADList');
  }
}
