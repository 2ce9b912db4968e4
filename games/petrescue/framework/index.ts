/** Joins the game to a mini-game host, where there is one. To be called once, before anything else. */
import { onShareAppMessageInit } from './ShareInterface';
import { WechatInterfaceInit } from './WechatInterfaceInit';

export function startFramework(): void {
  console.log('NotificationCenter loaded');
  onShareAppMessageInit();
  console.log('ZanduSDK loaded');
  WechatInterfaceInit();
}
