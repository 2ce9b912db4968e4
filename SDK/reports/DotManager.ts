import { PlatformFlags } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { SdkNativeUtils } from '../core/SdkNativeUtils';
import { SdkUtils } from '../core/SdkUtils';
import { facade } from '../facade';

const nowInSeconds = (): number => Math.floor(Date.now() / 1000);
const isShell = (): boolean =>
  facade.isPlatform(PlatformFlags.ios) || facade.isPlatform(PlatformFlags.android);

/** Events, and how long levels and checkpoints took, without the time spent in the background. */
export class DotManager {
  /** Switches of `setadtrack` and `setLevelTrack`. */
  static adtrack = true;
  static leveltrack = true;
  static readonly timeMax = 2 ** 31 - 1;
  /** All levels share one clock. */
  static readonly _levelTag = '$$level$$';
  static _eventBegin: Record<string, number> = {};
  static _eventBackstage: Record<string, number> = {};
  static _hideTime = 0;

  static init(options: { adtrack?: boolean; leveltrack?: boolean } = {}): void {
    DotManager.adtrack = options.adtrack ?? DotManager.adtrack;
    DotManager.leveltrack = options.leveltrack ?? DotManager.leveltrack;
    facade.onShow(DotManager.onShow);
    facade.onHide(DotManager.onHide);
  }

  static gameCustomEvents(action = '0'): void {
    if (isShell()) {
      facade.logInfo(`========native gameEvent =  action = ${action}`);
      SdkNativeUtils.callShell(['gameEvent:', `${action} -1`], ['gameEvent', `${action} -1`]);
    } else SdkUtils.post('/events/customEvents', { action, gameVersion: facade.getVersion(), type: '' });
  }

  /** The player went on to another game of the maker. */
  static setadtrack(adid: string, location: string, targetUniqueGame = ''): void {
    if (!DotManager.adtrack) return;
    SdkUtils.post('/events/extendRecord', {
      adid,
      gameVersion: facade.getVersion(),
      location,
      targetUniqueGame,
    });
  }

  static setLevelTrack(level: number, mode: string, action: number): void {
    if (isShell()) {
      facade.logInfo(`========native jniLevel =  mode = ${mode} level = ${level} action = ${action}`);
      SdkNativeUtils.callShell(
        ['callLevel:level:action:', mode, level, action],
        ['callLevel', mode, level, action],
      );
    } else if (DotManager.getLevelTrack() === 1 && DotManager.leveltrack) {
      SdkUtils.post('/events/levelRecord', {
        gameVersion: facade.getVersion(),
        level,
        model: mode || '0',
        time: measure(DotManager._levelTag, action),
        type: action,
      });
    }
  }

  static gameMain(): void {
    DotManager.setGameEvent('MainScene', -1);
  }

  static gameEventBegin(event: string): void {
    DotManager.setGameEvent(event, 0);
  }

  static gameEventFinish(event: string): void {
    DotManager.setGameEvent(event, 1);
  }

  static setGameEvent(event: string, action = -1): void {
    if (isShell()) {
      const text = `${event} ${action}`;
      SdkNativeUtils.callShell(['gameEvent:', text], ['gameEvent', '(Ljava/lang/String;)V', text]);
      return;
    }
    SdkUtils.post('/events/customCheckpointRecord', {
      event,
      gameVersion: facade.getVersion(),
      time: measure(event, action),
      type: action,
    });
  }

  /** Are this player's levels reported? 1 yes, 2 no; drawn once, in the first run of the SDK; 0 while not drawn. */
  static getLevelTrack(): number {
    const decision = SdkCache.getItem(SdkCache.DOT_HAVE_TRACK, 0);
    if (decision || !facade.trackNum) return decision;
    const drawn = facade.newPlayer && Math.random() * 100 <= facade.trackNum ? 1 : 2;
    SdkCache.setItem(SdkCache.DOT_HAVE_TRACK, drawn);
    return drawn;
  }

  static onHide(): void {
    DotManager._hideTime = nowInSeconds();
  }

  static onShow(): void {
    const away = nowInSeconds() - DotManager._hideTime;
    for (const key of Object.keys(DotManager._eventBackstage)) DotManager._eventBackstage[key] += away;
  }
}

/** Seconds since the key's begin; a later result measures from the same begin. */
function measure(key: string, action: number): number {
  const now = nowInSeconds();
  if (action === 0) {
    DotManager._eventBegin[key] = now;
    DotManager._eventBackstage[key] = 0;
    return 0;
  }
  const begin = DotManager._eventBegin[key];
  if (!begin) return 0;
  const time = now - begin - DotManager._eventBackstage[key];
  return time > 0 && time < DotManager.timeMax ? time : 0;
}
