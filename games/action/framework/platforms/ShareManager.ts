import { MathEx } from '../utils/MathEx';
import { ZNPlatform } from './ZNPlatform';

export interface ShareInfo {
  shareId?: string;
  shareTitle?: string;
  shareImg?: string;
  /** "page?key=value&key=value": what the friend's game is started with. */
  sharePath?: string;
}

/** What players may tell their friends. */
export class ShareManager {
  static readonly instance = new ShareManager();
  private readonly _shareInfoList: ShareInfo[] = [];

  /** The first one with an id stays. */
  AddShareInfo(shareInfo: ShareInfo): void {
    if (!this.find(shareInfo.shareId)) this._shareInfoList.push(shareInfo);
  }

  /** Any of them, if there is none with this id. */
  GetShareInfo(id?: string): ShareInfo {
    return (id && this.find(id)) || (MathEx.RandomFromArray(this._shareInfoList) ?? {});
  }

  ShareAppMessage(shareInfo: ShareInfo): void {
    ZNPlatform.instance?.ShareAppMessage(shareInfo, () => console.log('分享成功'), null);
  }

  private find(id?: string): ShareInfo | undefined {
    return this._shareInfoList.find(({ shareId }) => shareId === id);
  }
}
