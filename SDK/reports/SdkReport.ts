import { backEnd } from '#deployment';
import { SdkCache } from '../core/SdkCache';
import { SdkNetUtils } from '../core/SdkNetUtils';
import { SdkUtils } from '../core/SdkUtils';
import { WebRequest } from '../core/WebRequest';
import { facade } from '../facade';
import { reportAdRecord } from './adRecords';

/** What the player gained or spent, in the game's own terms. */
export interface AssetsOption {
  eventType: 'output' | 'cost' | 'transform';
  content: unknown;
  source: string;
  action: string;
  level?: number;
  rank?: number;
  pattern?: unknown;
}

/** The outside analytics client, on the hosts that have it. */
interface AnalyticsClient {
  init(options: { accessToken: string; openId: string }): Promise<void>;
  track(name: string, event: unknown): void;
  sendEvent(name: string): void;
  adShowEvent(): void;
}
declare global {
  var analyticsClient: AnalyticsClient | undefined;
}

const LEVEL_ACTIONS = [
  { event: 'Begin', suffix: 'in', done: '开始', toast: '游戏开始统计参数错误', log: '   游戏开始 level : ' },
  { event: 'Finish', suffix: 'win', done: '过关', toast: '游戏过关统计参数错误', log: '   游戏过关 level: ' },
  { event: 'Fail', suffix: 'fail', done: '失败', toast: '游戏失败统计参数错误', log: '   游戏失败 level:' },
];

/** Reports on levels, ads and assets. Nobody waits for them and none is repeated. */
export class SdkReport {
  static mode = '';
  static level = 1;
  static gameName = '';
  static _adTrackPust = true;
  static _adTrackPustEvent: ReturnType<typeof setTimeout> | undefined;

  static onGameStart(mode: string, level: number, name?: string): void {
    SdkReport.mode = mode;
    SdkReport.level = level;
    SdkReport.gameName = name ?? '';
    SdkReport.gameBeginLevel(level, `模式${mode}`);
  }

  static onGameSuccess(): void {
    SdkReport.gameFinishLevel(SdkReport.level, `模式${SdkReport.mode}`);
    if (!facade.IsNative) SdkReport.gameCustomEvents(`level${SdkReport.level}_win`);
  }

  static onGameFail(): void {
    SdkReport.gameFailLevel(SdkReport.level, `模式${SdkReport.mode}`);
    if (!facade.IsNative) SdkReport.gameCustomEvents(`level${SdkReport.level}_fail`);
  }

  static gameBeginLevel(level = -1, mode = 'level'): void {
    reportLevel(level, mode, 0);
  }

  static gameFinishLevel(level = -1, mode = 'level'): void {
    reportLevel(level, mode, 1);
  }

  static gameFailLevel(level = -1, mode = 'level'): void {
    reportLevel(level, mode, 2);
  }

  static gameCurrLvInfo(mode: string, level: number, dec: string): void {
    SdkCache.setItem('currLvInfo', JSON.stringify({ lv: level, model: mode, dec }));
  }

  static reportAdTrackPust(action: string, type: string, advertId = '', eventCostTime = 0): void {
    reportAdRecord(SdkReport, action, type, advertId, eventCostTime);
  }

  static setadtrack(adid: string, location: string, targetUniqueGame = ''): void {
    postEvent('extendRecord', { adid, gameVersion: facade.getVersion(), location, targetUniqueGame });
  }

  static gameCustomEvents(action: string): void {
    postEvent('customEvents', { action, gameVersion: facade.getVersion(), type: '' });
  }

  static customGeEvent(name: string, event: unknown): void {
    if (facade.geOpen) globalThis.analyticsClient?.track(name, event);
  }

  static _assetsReport(option: AssetsOption): void {
    if (!['output', 'cost', 'transform'].includes(option.eventType)) {
      console.error('[资产消耗产出上报]: eventType类型错误');
      return;
    }
    if (!option.content) {
      console.error('[资产消耗产出上报]: 资产为空 错误');
      return;
    }
    if (!option.source || !option.action) {
      console.warn('[资产消耗产出上报]: source或action为空');
      return;
    }

    const bundleId = SdkCache.getItem('bundleId', 0);
    const device = SdkUtils.setXhrDeviveJson({ pattern: option.pattern, bundleId });
    const url = `${backEnd.appEventsHost}/app/events/consumeOutputEvents`;
    const request = new WebRequest('POST', url, 5000);
    SdkUtils.setCommonResquestHeader(request, [
      { name: 'openid', value: SdkUtils.getOpenid() },
      { name: 'device', value: JSON.stringify(device) },
    ]);
    request.send(
      JSON.stringify({
        eventCode: 10001,
        eventType: option.eventType,
        source: option.source,
        action: option.action,
        content: JSON.stringify(option.content),
        gameVersion: facade.getVersion(),
        level: option.level || 1,
        rank: option.rank || 1,
        startNumber: SdkUtils.getActivateNum(),
        startDayNumber: SdkUtils.getActivateNumDay(),
        bundleid: bundleId,
      }),
    );
  }
}

function postEvent(name: string, record: object): void {
  SdkNetUtils.setDataForHttpPust(
    `${SdkNetUtils.getLogHttpUrl()}/mini/events/${name}`,
    JSON.stringify(record),
  );
}

function reportLevel(level: number, mode: string, action: 0 | 1 | 2): void {
  if (!globalThis.quvoSdk) return;
  const kind = LEVEL_ACTIONS[action];
  console.log(`levelEvent-game${kind.event}:`, level, mode);
  if (action === 0) facade.showChanceVideoAd();
  if (facade.getPtName() === 'web') SdkReport.gameCustomEvents(`level${level}_${kind.suffix}`);
  if (typeof level !== 'number' || Number.isNaN(level) || typeof mode !== 'string' || !mode) {
    facade.showToastDefault(kind.toast);
    return;
  }
  SdkReport.gameCurrLvInfo(mode, level, kind.done);
  if (mode.length > 15) facade.showToastDefault('模式最长15个字符');
  facade.logInfo(`模式   mode:${mode}${kind.log}${level}`);
  facade.jniLevel(level, mode, action);
}
