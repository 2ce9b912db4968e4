import { actionGame } from '#deployment';
import { quvoSdk } from '#sdk';
import { EPlatformType } from '../framework/platforms/IPlatform';
import { ZNPlatform } from '../framework/platforms/ZNPlatform';
import type { ZNPlatformData } from '../framework/platforms/ZNPlatformData';
import { SDK_Default } from '../framework/start/SDK_Default';
import { ZNRespackManager } from '../framework/start/ZNRespackManager';
import { ZNSDK } from '../framework/start/ZNSDK';
import { ZNStart } from '../framework/start/ZNStart';
import { MainScene } from './MainScene';
import { SplashScene } from './SplashScene';

const GAME_NAME = 'p_zng';
/** The mini-game hosts that have settings in `deployment.ts`, and the version of the files on each one's server. */
const HOSTS: Partial<Record<EPlatformType, [key: 'tt' | 'wx' | 'oppo', resVersion: string]>> = {
  [EPlatformType.TT]: ['tt', 'v0.0.2'],
  [EPlatformType.WX]: ['wx', 'v0.0.1'],
  [EPlatformType.Oppo]: ['oppo', '0710'],
};

export class MainStart extends ZNStart {
  /** null on a host for which the game has no settings. */
  private _appId: string | null = null;

  protected _HandleInitPlatform(kind: EPlatformType, data: ZNPlatformData): void {
    const host = HOSTS[kind];
    if (host) {
      const [key, resVersion] = host;
      const { ids, resourceHost } = actionGame[key];
      Object.assign(data, ids);
      this._appId = ids.appId;
      const folder = `/res/down/public/${GAME_NAME}/${resVersion}_${key}/`;
      if (resourceHost) ZNRespackManager.instance.SetRemoteUrl(`https://${resourceHost}${folder}`);
    } else if (kind === EPlatformType.Web) {
      this._appId = actionGame.webAppId;
      console.log('web平台,默认框架测试数据');
    } else console.error('未处理平台内容', ZNPlatform.platformStr, '请在MainStart中添加处理');
  }

  protected _HandleSDK(): void {
    if (this._appId !== null) ZNSDK.CreateInstace(SDK_Default, actionGame.identifyId, this._appId);
  }

  protected _InitFsm(): void {
    // Nothing waits for the SDK: its façade is there at once, the rest of its start runs beside the game.
    void quvoSdk.init({ isWebSub: true });
    this._fsm.Add(new SplashScene());
    this._fsm.Add(new MainScene());
  }
}
