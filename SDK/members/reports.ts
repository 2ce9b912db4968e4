import { facade } from '../facade';
import { type AssetsOption, SdkReport } from '../reports/SdkReport';

/** What games tell of their levels, ads and assets. */
export const reportMembers = {
  onGameStart(mode: string, level: number, name?: string): void {
    SdkReport.onGameStart(mode, level, name);
  },
  onGameSuccess(): void {
    SdkReport.onGameSuccess();
  },
  onGameFail(): void {
    SdkReport.onGameFail();
  },
  jniLevel(level: number, mode: string, action: number): void {
    facade.sdk?.jniLevel(level, mode, action);
  },
  setCustomEvent(eventCode: string, eventName?: string): void {
    facade.sdk?.setCustomEvent(eventCode, eventName);
  },
  adTrackPust(action: string, type: string, advertId = '', eventCostTime = 0): void {
    facade.logInfo('---adTrackPust---', action, type, advertId);
    if (facade.adTrackLog) SdkReport.reportAdTrackPust(action, type, advertId, eventCostTime);
  },
  assetsReport(option: AssetsOption): void {
    facade.logInfo('######assetsReport reportFlag:', facade.reportFlag);
    if (facade.reportFlag === 1) SdkReport._assetsReport(option);
  },
  customGeEvent(name: string, event: unknown): void {
    if (facade.geReportFlag === 1) SdkReport.customGeEvent(name, event);
    else facade.logInfo('引力上报关闭', facade.geReportFlag);
  },
};
