import { facade } from '../facade';
import { bridge, callBridge, sendToPhone } from '../platform/bridge';
import { variant } from '../variant';

/** The switches that the phone's game hall keeps for all its games. */
export interface AudioInfo {
  music: boolean;
  sound: boolean;
  vibrate: boolean;
}

const LOOK_MS = 500;

/** The way to the phone's hall: its switches, and back to it. */
export const hallMembers = {
  /** The hall's switches, or null. Waits as long as it takes for the bridge, so no screen may wait for it. */
  async getStatusInfo(): Promise<AudioInfo | null | undefined> {
    if (!facade.isWebsub) return undefined;
    console.log('h5-获取大厅信息');
    await untilBridge();
    if (!bridge.getStatusInfo) return null;
    return new Promise((resolve) => {
      callBridge('getStatusInfo', (text) => {
        facade.logInfo('h5-获取大厅信息结果: ', text);
        resolve(readInfo(text));
      });
    });
  },

  /** Tells the hall, as soon as there is a way to it. */
  async updateStatusInfo(text: string): Promise<void> {
    if (!facade.isWebsub) return;
    console.log('h5-更新大厅信息');
    await untilBridge();
    if (!bridge.updateStatusInfo) return;
    facade.logInfo('h5-更新大厅信息: ', text);
    callBridge('updateStatusInfo', text);
  },

  /** Leaves the game for the hall. */
  h5back(): void {
    if (!facade.isWebsub) return;
    if (variant.keepsBridge) facade.logInfo('h5-返回大厅');
    if (!bridge.h5back) return;
    if (variant.keepsBridge) facade.logInfo('h5-调用h5back');
    else {
      facade.logInfo('h5-返回大厅');
      bridge.h5back = goBack;
    }
    callBridge('h5back');
  },
};

/** One look-out for all who wait. */
let bridgeArrival: Promise<void> | undefined;

function untilBridge(): Promise<void> {
  bridgeArrival ??= lookForBridge();
  return bridgeArrival;
}

async function lookForBridge(): Promise<void> {
  while (!isBridgeThere()) {
    await new Promise((done) => setTimeout(done, LOOK_MS));
    console.log('h5-获取大厅信息');
  }
}

/** The library and the bridge script come in any order, and the start-up goes on without a script that never comes. */
function isBridgeThere(): boolean {
  return facade.h5BridgeLoaded && (facade._loggedIn || !!bridge.getStatusInfo);
}

function goBack(): void {
  sendToPhone('goBack', [], {
    success: (value) => facade.logInfo(`h5-h5back-Success: ${value}`),
    error: (reason) => facade.logInfo(`h5-h5back-Error: ${reason}`),
  });
}

/** null unless the text holds a JSON object. */
function readInfo(text: string): AudioInfo | null {
  try {
    const info = JSON.parse(text);
    return typeof info === 'object' && !Array.isArray(info) ? info : null;
  } catch {
    return null;
  }
}
