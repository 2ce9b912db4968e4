import { HttpUtil } from './HttpUtil';
import { LOGD } from './host';
import { StateInfo, SystemInfo, UserInfo } from './records';
import { Util } from './Util';

const PARAMETERS = 9;
const header = ['Content-Type:text/plain'];

/** What doesn't depend on the event. */
const fixedFields = (device_id: string) => ({
  cloud_id: SystemInfo.cloudId,
  rec_type: '1',
  rec_id: '0',
  receive_time: '0', // the server's to fill in
  user_id: UserInfo.userId || '0',
  game_id: SystemInfo.gameId,
  client_id: SystemInfo.clientId,
  device_id,
  ip_addr: '#IP', // the server's, too
  nettype: '0',
  phone_maker: '0',
  phone_model: UserInfo.model,
  phone_carrier: '0',
  reserved: '0',
});

/** What players do, one line of tab-separated text for each click. Only a mini-game host lets the lines out. */
export const BiLog = {
  ...fixedFields(''),

  clickStat(eventId: number, params: readonly unknown[] = []): void {
    console.log('玩家进入');
    const list = [...params, ...new Array<number>(Math.max(0, PARAMETERS - params.length)).fill(0)];
    LOGD('BI打点', `eventid= ${eventId} 描述 = ${JSON.stringify(list)}`);
    BiLog.uploadClickStatLogTimely(`${BiLog.assemblelog(eventId, list)}\n`);
  },

  getSystemInfo(): void {
    Object.assign(BiLog, fixedFields(BiLog.device_id || Util.getLocalUUID()));
  },

  assemblelog(eventId: number, params: readonly unknown[]): string {
    BiLog.getSystemInfo();
    const fields = [
      BiLog.cloud_id,
      BiLog.rec_type,
      Date.now(),
      BiLog.rec_id,
      BiLog.receive_time,
      eventId,
      BiLog.user_id,
      BiLog.game_id,
      BiLog.client_id,
      BiLog.device_id,
      BiLog.ip_addr,
      BiLog.nettype,
      BiLog.phone_maker,
      BiLog.phone_model,
      BiLog.phone_carrier,
      ...params,
      BiLog.reserved,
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
