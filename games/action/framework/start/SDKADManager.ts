import { stage } from '#engine';
import { CommonEventId } from './CommonEventId';

/** Another game that is recommended. */
export interface PromotedGame {
  ad_id: string;
  ad_appid: string;
  ad_path: string;
  ad_name: string;
  ad_img: string;
  /** 1 = with a red dot. */
  ad_dot?: number | string;
  /** How many play it. */
  ad_count?: number | string;
}

/** Which games are recommended at which place. */
export class SDKADManager {
  private readonly lists = new Map<number, readonly PromotedGame[]>();

  InitADs(locationId: number, adList: readonly PromotedGame[]): void {
    this.lists.set(locationId, adList);
    console.log('广告位置信息初始化完成,位置ID:', locationId, '广告信息:', adList);
    stage.emit(CommonEventId.SELF_AD_INITED, locationId);
  }

  GetADListByLocationId(locationId: number): readonly PromotedGame[] | undefined {
    return this.lists.get(locationId);
  }

  /** Hooks for an SDK with a back end that counts clicks and impressions; the local one counts nothing. */
  HandleClickAd(_adInfo: PromotedGame): void {}
  RecordShow(..._adInfos: PromotedGame[]): void {}
}
