import { AdManager } from './AdManager';
import { BiLog } from './BiLog';
import { clickStatEventType as clicks } from './clickStatEventType';
import { EventType } from './EventType';
import { LOGE, onHost } from './host';
import { NotificationCenter } from './NotificationCenter';
import { LastShow, StateInfo, UserInfo } from './records';
import { TCPClient } from './TCPClient';
import { Util } from './Util';
import { ZanduSDK } from './ZanduSDK';

interface ShowOptions {
  scene: number;
  query: Record<string, string>;
  path?: string;
}

/** Follows what the host does with the game. */
export function WechatInterfaceInit(): void {
  onHost('WechatInterfaceInit', (host) => {
    host.onShow(onShow);
    host.onHide(onHide);
    host.getNetworkType({ success: onNetwork });
    host.onNetworkStatusChange(onNetwork);
    host.onError(({ message }) => BiLog.uploadLogTimely(`userId:${UserInfo.userId}time:${now()};${message}`));
  });
}

function onShow(options: ShowOptions): void {
  const { scene, query = {} } = options;
  LOGE('', `+++++++++++++++++onShow+++++++++++++++++${JSON.stringify(options)}`);
  Object.assign(LastShow, { showScene: scene, showQuery: query });
  Object.assign(UserInfo, {
    scene_id: scene,
    scene_param: query.from ?? '',
    invite_id: query.inviteCode ?? 0,
  });
  StateInfo.isOnForeground = true;
  NotificationCenter.trigger(EventType.GAME_SHOW, options);
  const known = Util.checkLocalUUID() ? 1 : 0;
  BiLog.clickStat(clicks.clickStatEventTypeUserFrom, [...sourceOf(options), known]);
  BiLog.clickStat(clicks.clickStatEventTypeOnShowTimeStampSubmit);
  ZanduSDK.login();
  AdManager.onForeGround();
}

/** What led the player here: an ad, a friend's card, a QR code, or something else. */
function sourceOf({ scene, query = {}, path = '' }: ShowOptions): unknown[] {
  if (query.gdt_vid && query.weixinadinfo) {
    UserInfo.scene_param = `gdt.${query.weixinadinfo}`;
    return [scene, UserInfo.scene_param];
  }
  if (query.sourceCode) return [scene, query.inviteCode, query.sourceCode, query.imageType, 'CardActive'];
  if (!Util.isSceneQrCode(scene)) return [scene, query.from];
  UserInfo.scene_param = decoded((query.scene ?? path).replace('.html', ''));
  return [scene, UserInfo.scene_param];
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function onHide(): void {
  LOGE('', '+++++++++++++++++onHide+++++++++++++++++');
  BiLog.clickStat(clicks.clickStatEventTypeOnHideTimeStampSubmit);
  UserInfo.scene_id = 0;
  StateInfo.isOnForeground = false;
  NotificationCenter.trigger(EventType.GAME_HIDE);
  TCPClient.close();
}

function onNetwork(answer: { networkType: string }): void {
  StateInfo.networkConnected = answer.networkType !== 'none';
  StateInfo.networkType = answer.networkType;
  console.log(`=====66========getNetSuccess: ${JSON.stringify(answer)} : ${StateInfo.networkConnected}`);
}

const now = (): string => {
  const date = new Date();
  return `${date.toDateString()} ${date.toTimeString()}`;
};
