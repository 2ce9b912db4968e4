import { SdkConfig } from '../../ads/SdkConfig';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';
import { type HostAd, type HostFunctions, listen, succeeds } from './hostCalls';

/** The rewarded videos with which a launch begins that an advertisement has bought. They earn nothing. */
export class kuaishouLaunchVideo {
  videoADs?: HostAd;
  /** Settles after the last video; there only when there is something to show. */
  launchVideoPromise?: Promise<void>;
  private _videoResolver?: () => void;

  constructor(private readonly host: HostFunctions | undefined) {}

  async ShowLaunchVideo(): Promise<void> {
    const options = this.host?.getLaunchOptionsSync?.();
    if (!options) return;
    const asked = options.query?.launchVideo;
    const stored = SdkConfig.getLocalQueryData().launchVideo;
    if (!(options.from === 'dsp' && asked) && !stored) return;
    this.loadVideoADs();
    const wait = SdkUtils.withResolvers();
    if (this.videoADs) this.launchVideoPromise = wait.promise;
    for (let i = 0; i < Number(asked || stored); i++) await this.showVideoADs(i);
    wait.resolve();
  }

  loadVideoADs(): void {
    const id = globalThis.quvoAd?.kuaishou?.awardid?.[0];
    if (this.videoADs || !id || !this.host?.createRewardedVideoAd) return;
    const ad: HostAd | undefined = this.host.createRewardedVideoAd({ adUnitId: id });
    if (!ad) return;
    listen(ad, { close: () => this.videoResolver(), error: () => this.videoResolver() });
    this.videoADs = ad;
  }

  /** Over when it is closed or fails, watched or not. */
  async showVideoADs(index: number): Promise<void> {
    const ad = this.videoADs;
    if (!ad) return;
    facade.logInfo('launch video', index);
    await new Promise<void>((release) => {
      this._videoResolver = release;
      void succeeds(() => ad.show());
    });
  }

  videoResolver(): void {
    this._videoResolver?.();
    this._videoResolver = undefined;
  }
}
