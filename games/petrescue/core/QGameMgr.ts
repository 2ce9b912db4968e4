import { timer } from '#engine';
import { AD_CONFIG } from '../data/adConfig';
import { QGameConfig } from '../data/QGameConfig';
import { QGamePlay } from '../run/QGamePlay';
import { QSceneMgr } from '../scenery/QSceneMgr';
import { QDebug } from '../util/QDebug';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QResMgr } from './QResMgr';
import { QSoundMgr } from './QSoundMgr';
import { QUIMgr, UI } from './QUIMgr';

/** Versions of the game for which offers may be paid for by sharing, too. */
const ONLINE = { openShareMaxVersion: 10038, openShareOtherVersions: [] as number[] };

/** What a service says: a text that holds JSON, or the record itself. */
interface Answer {
  state: number;
  data?: unknown;
  msg?: unknown;
}

const SHARE_CONFIG_RETRY_MS = 3000;

/** Leads from the first file to the main screen. */
export class QGameMgr {
  private static own: QGameMgr | null = null;
  static get instance(): QGameMgr {
    QGameMgr.own ??= new QGameMgr();
    return QGameMgr.own;
  }

  /** Nothing that is loaded afterwards leads on any more. */
  static destroy(): void {
    const { own } = QGameMgr;
    if (own) QEventMgr.instance.unregister(QEventType.RES_LOAD_FINISHED, own.resLoadFinishedHandler, own);
    QGameMgr.own = null;
  }

  private constructor() {
    QEventMgr.instance.register(QEventType.RES_LOAD_FINISHED, this.resLoadFinishedHandler, this);
  }

  init(): void {
    QGameData.instance.initData();
    this.getConfigData();
    void QResMgr.instance.loadLoadingRes();
  }

  private getConfigData(): void {
    this.getOnlineConfig();
    this.getGameConfig();
  }

  private getOnlineConfig(): void {
    const { openShareMaxVersion, openShareOtherVersions } = ONLINE;
    const version = QGameConfig.GameVersion;
    QGameData.instance.openShare = version <= openShareMaxVersion || openShareOtherVersions.includes(version);
    QDebug.log(`=====open: ${QGameData.instance.openShare}`);
    QGameConfig.initData();
  }

  private getGameConfig(): void {
    QGameData.instance.jcdlAdConfig = AD_CONFIG;
    QEventMgr.instance.sendEvent(QEventType.GET_AD_CONFIG_SUCCESS);
  }

  /** Limits from a service take the place of the game's own. */
  getOnlineGameConfigSuccess(answer: Answer): void {
    const limits = { ...AD_CONFIG, ...recordOf(answer) };
    for (const name of Object.keys(AD_CONFIG) as (keyof typeof AD_CONFIG)[]) {
      if (typeof limits[name] === typeof AD_CONFIG[name])
        Object.assign(QGameData.instance, { [name]: limits[name] });
    }
  }

  /** `again` asks once more when the service had nothing to say. */
  getShareConfigSuccess(answer: Answer, again: () => void): void {
    const config = recordOf(answer);
    if (config) QGameData.instance.shareConfig = config;
    else {
      QDebug.log(`getShareConfig failed: ${answer.msg}`);
      timer.once(SHARE_CONFIG_RETRY_MS, this, again);
    }
  }

  getWxLoginCodeSuccess(answer: Answer): void {
    const { session_key, openid } = recordOf(answer) ?? {};
    if (typeof session_key === 'string') QGameData.instance.userSessionKey = session_key;
    if (typeof openid === 'string') QGameData.instance.userOpenId = openid;
  }

  private resLoadFinishedHandler(stage: number): void {
    QDebug.log(`初始化加载数据---》${stage}`);
    if (stage === 1) {
      QUIMgr.instance.createUI(UI.UI_Loading);
      void QResMgr.instance.loadRes();
    } else if (stage === 3) this.begin();
  }

  /** What is shown first lies lowest: the sky, the 3D world, the screens. */
  private begin(): void {
    QUIMgr.instance.removeUI(UI.UI_Loading);
    QUIMgr.instance.createUI(UI.UI_Bg);
    QGamePlay.instance.init();
    QUIMgr.instance.createUI(UI.UI_Main);
    QSoundMgr.instance.fetch();
    void QSceneMgr.instance.fetchJourney().then(() => QGamePlay.instance.dressAgain());
  }
}

function recordOf({ state, data }: Answer): Record<string, unknown> | null {
  if (state !== 200) return null;
  try {
    const record = typeof data === 'string' ? JSON.parse(data) : data;
    return typeof record === 'object' ? record : null;
  } catch {
    return null;
  }
}
