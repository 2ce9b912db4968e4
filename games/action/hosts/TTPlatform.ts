import { type Answer, ask, listen } from '#sdk';
import { type CallBack, EPlatformType } from '../framework/platforms/IPlatform';
import type { ShareInfo } from '../framework/platforms/ShareManager';
import { TTDevice } from './TTDevice';
import { TTRecordManager } from './TTRecordManager';
import { NEW_BANNER_AFTER, WXPlatform } from './WXPlatform';

/** Other games open from this version of the app on, and never on an iPhone. */
const JUMPS_SINCE = [1, 33] as const;

function canJump({ platform, SDKVersion = '' }: Answer): boolean {
  const [major = 0, minor = 0] = String(SDKVersion).split('.').map(Number);
  const [least, leastMinor] = JUMPS_SINCE;
  return platform !== 'ios' && (major > least || (major === least && minor >= leastMinor));
}

/** Douyin: nobody logs in, and the play can be filmed. */
export class TTPlatform extends WXPlatform {
  override readonly platform = EPlatformType.TT;
  protected override readonly pageName = 'tt';

  protected override begin(): void {
    this._InitLauchOption();
    this._InitShareInfo();
    this._InitSystemInfo();
    this.isSupportJumpOther = canJump(this.systemInfo ?? {});
    this._CreateBannerAd();
    this._CreateVideoAd();
    this._CreateInterstitalAd();
    this.recordManager = new TTRecordManager(this.host);
    this.device = new TTDevice(this.host);
  }

  /** As wide as the app grants. */
  protected override _CreateBannerAd(): void {
    const window = this.bannerWindow();
    if (!window) return;
    const banner = this.makeBanner(
      { left: 0, top: 0, width: window.width },
      { adIntervals: NEW_BANNER_AFTER },
    );
    listen(banner, {
      resize: ({ width, height }) => {
        banner.style.top = window.height - height;
        banner.style.left = (window.width - width) / 2;
      },
    });
  }

  override RecordEvent(eventId: string, param: object | null = null): void {
    if (this.host.reportAnalytics) this.host.reportAnalytics(eventId, param ?? {});
    else console.error('reportAnalytics 方法不存在');
  }

  /** This app tells how it ended. */
  override ShareAppMessage(shareInfo: ShareInfo, onSuccess: CallBack, onFailed: CallBack): void {
    ask(this.host, 'shareAppMessage', WXPlatform._WrapShareInfo(shareInfo)).then(
      () => onSuccess?.(),
      () => onFailed?.(),
    );
  }

  override OpenGameBox(appIds: readonly string[] = []): void {
    this.host.showMoreGamesModal({ appLaunchOptions: appIds.map((appId) => ({ appId })) });
  }

  override async NavigateToApp(appId: string): Promise<boolean> {
    if (!this.isSupportJumpOther) {
      console.log('当前平台不支持小游戏跳转');
      throw false;
    }
    const game = { appId, query: 'foo=bar&baz=qux', extraData: {} };
    await ask(this.host, 'showMoreGamesModal', { appLaunchOptions: [game] }).catch(() => {
      throw false;
    });
    return true;
  }
}
