import { BiLog } from './BiLog';
import { clickStatEventType as clicks } from './clickStatEventType';
import { EncodeDecode } from './EncodeDecode';
import { EventType } from './EventType';
import { LOGD, onHost } from './host';
import { NotificationCenter } from './NotificationCenter';
import { StateInfo, SystemInfo } from './records';
import { Timer } from './Timer';

const GONE = 'sendSocketMessage:fail taskID not exist';

interface Message {
  cmd: string;
  [field: string]: unknown;
}

/** The line to the game server, kept by the host. Once open it comes back by itself. */
export const TCPClient = {
  TAG: 'TCP client',
  CONNECT_STATUS_FAIL: 0,
  CONNECT_STATUS_OK: 1,
  CONNECT_STATUS_OPENING: 2,
  CONNECT_STATUS_CLOSING: 3,
  connectStatus: 0,
  isTimerInited: false,
  tickCount: 0,
  /** Too frequent for the log. */
  filterCmds: ['heart_beat'],

  connect(url: string): void {
    BiLog.clickStat(clicks.clickStatEventTypeTCPStart, [url]);
    if (
      TCPClient.connectStatus === TCPClient.CONNECT_STATUS_OPENING ||
      TCPClient.connectStatus === TCPClient.CONNECT_STATUS_OK
    )
      return;
    TCPClient.connectStatus = TCPClient.CONNECT_STATUS_OPENING;
    TCPClient.doWechatConnect(url);
  },

  doWechatConnect(url: string): void {
    onHost('TCPClient.doWechatConnect', (host) => {
      host.connectSocket({ url });
      host.onSocketOpen(() => {
        LOGD(TCPClient.TAG, 'TCP webSocket opened...');
        TCPClient.connectStatus = TCPClient.CONNECT_STATUS_OK;
        NotificationCenter.trigger(EventType.TCP_OPENED);
        BiLog.clickStat(clicks.clickStatEventTypeTCPSuccess, [url]);
        if (!TCPClient.isTimerInited) TCPClient.startCheckTimer();
      });
      host.onSocketError(() => {
        LOGD(TCPClient.TAG, 'TCP webSocket error...');
        BiLog.clickStat(clicks.clickStatEventTypeTCPFailed, [url]);
        TCPClient.connectStatus = TCPClient.CONNECT_STATUS_FAIL;
        NotificationCenter.trigger(EventType.TCP_ERROR);
      });
      host.onSocketClose(() => {
        LOGD(TCPClient.TAG, 'WebSocket 已关闭！');
        TCPClient.connectStatus = TCPClient.CONNECT_STATUS_FAIL;
        NotificationCenter.trigger(EventType.TCP_CLOSE);
      });
      host.onSocketMessage(({ data }) => receive(data));
    });
  },

  /** Texts are packed and masked with the four bytes that they begin with. */
  decodeMessage(data: string | ArrayBuffer): string {
    if (typeof data !== 'string') {
      return [...new Uint8Array(data)].map((byte) => String.fromCharCode(byte)).join('');
    }
    const bytes = EncodeDecode.base64Decode(data);
    const mask = bytes.slice(0, 4);
    return EncodeDecode.utf8Decode(bytes.slice(4).map((byte, i) => byte ^ mask[i % 4]));
  },

  sendMsg(message: Message): void {
    if (TCPClient.connectStatus !== TCPClient.CONNECT_STATUS_OK) return;
    const data = JSON.stringify(message);
    if (!TCPClient.filterCmds.includes(message.cmd)) LOGD(TCPClient.TAG, `TCP sendMsg:${data}`);
    onHost('TCPClient.sendMsg', (host) => {
      host.sendSocketMessage({
        data,
        success: (answer) => LOGD(TCPClient.TAG, `TCP sendMsg success:${JSON.stringify(answer)}`),
        fail(failure) {
          LOGD(TCPClient.TAG, `TCP sendMsg fail:${JSON.stringify(failure)}`);
          if (failure?.errMsg !== GONE) return;
          host.closeSocket();
          TCPClient.connectStatus = TCPClient.CONNECT_STATUS_FAIL;
        },
      });
    });
  },

  close(): void {
    TCPClient.connectStatus = TCPClient.CONNECT_STATUS_CLOSING;
    onHost('TCPClient.close', (host) => host.closeSocket());
    TCPClient.stopCheckTimer();
    LOGD(TCPClient.TAG, 'TCP close..............');
  },

  startCheckTimer(): void {
    TCPClient.isTimerInited = true;
    Timer.setTimer(TCPClient, TCPClient.timerSchedule, 1);
  },

  stopCheckTimer(): void {
    TCPClient.isTimerInited = false;
    Timer.cancelTimer(TCPClient, TCPClient.timerSchedule);
  },

  timerSchedule(): void {
    TCPClient.tickCount = (TCPClient.tickCount + 1) % 3;
    if (TCPClient.tickCount === 2 && TCPClient.connectStatus === TCPClient.CONNECT_STATUS_OK) {
      NotificationCenter.trigger(EventType.SEND_HEART_BEAT);
    }
    TCPClient.reconnet();
  },

  reconnet(): void {
    if (!StateInfo.isOnForeground || TCPClient.connectStatus !== TCPClient.CONNECT_STATUS_FAIL) return;
    NotificationCenter.trigger(EventType.TCP_RECONNECT);
    TCPClient.connect(SystemInfo.webSocketUrl);
  },
};

function receive(data: string | ArrayBuffer): void {
  if (!StateInfo.isOnForeground) return;
  const text = TCPClient.decodeMessage(data);
  if (!text || text === '0000') return;
  const message = parseMessage(text);
  if (!message) {
    LOGD(TCPClient.TAG, 'a message that is no JSON object was dropped');
    return;
  }
  if (!TCPClient.filterCmds.includes(message.cmd)) {
    LOGD(TCPClient.TAG, `[Receive TCP Msg]: ${JSON.stringify(message)}`);
  }
  NotificationCenter.trigger(EventType.TCP_RECEIVE, message);
}

function parseMessage(text: string): Message | null {
  try {
    const parsed = JSON.parse(text);
    return typeof parsed === 'object' && !Array.isArray(parsed) ? parsed : null;
  } catch {
    return null;
  }
}
