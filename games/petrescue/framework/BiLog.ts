import { HttpUtil } from './HttpUtil';
import { LOGD } from './host';
import { StateInfo, SystemInfo, UserInfo } from './records';
import { Util } from './Util';

const PARAMETERS = 9;
const header = ['Content-Type:text/plain'];
let deviceId = '';

/** What players do, one line of tab-separated text for each click. Only a mini-game host lets the lines out. */
export const BiLog = {
  clickStat(eventId: number, params: readonly unknown[] = []): void {
    console.log('玩家进入');
    const list = [...params, ...new Array<number>(Math.max(0, PARAMETERS - params.length)).fill(0)];
    LOGD('BI打点', `eventid= ${eventId} 描述 = ${JSON.stringify(list)}`);
    BiLog.uploadClickStatLogTimely(`${BiLog.assemblelog(eventId, list)}\n`);
  },

  assemblelog(eventId: number, params: readonly unknown[]): string {
    deviceId ||= Util.getLocalUUID();
    const fields = [
      SystemInfo.cloudId,
      '1', // kind of record
      Date.now(),
      '0', // number of the record
      '0', // received: the server's to fill in
      eventId,
      UserInfo.userId || '0',
      SystemInfo.gameId,
      SystemInfo.clientId,
      deviceId,
      '#IP', // the server's, too
      '0', // network
      '0', // maker of the phone
      UserInfo.model,
      '0', // carrier
      ...params,
      '0',
    ];
    return BiLog.trimTab0(fields.map((field) => String(field ?? '')).join('\t'));
  },

  /** Fields at the end that say nothing are left out. */
  trimTab0(text = ''): string {
    return text.replace(/(\t0)+$/, '');
  },

  uploadClickStatLogTimely(text: string): void {
    if (text) HttpUtil.httpPost({ url: SystemInfo.biLogServer, postData: text, header });
  },

  /** An error that happens without a network is forgotten. */
  uploadLogTimely(text: string): void {
    if (!StateInfo.networkConnected) {
      LOGD('qzwx.BiLog', 'net error!');
      return;
    }
    const { errorLogServer, cloudId, intClientId } = SystemInfo;
    const url = `${errorLogServer}?cloudname=${cloudId}.${intClientId}`;
    if (text) HttpUtil.httpPost({ url, postData: text, header });
  },
};
