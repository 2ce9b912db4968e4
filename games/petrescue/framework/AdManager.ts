import { type Point, timer } from '#engine';
import { type AdInfo, AdNode, AdType, AnimType } from './AdNode';
import { EventType } from './EventType';
import { onHost } from './host';
import { NotificationCenter } from './NotificationCenter';
import { SystemInfo } from './records';
import { gameMark, getConfigSignStr, signedAddress } from './signature';

const TRIES = 3;
const LOCATION = 'api/iploc5/search/city';
/** Seconds between two choices, unless the list says otherwise. */
const INTERVAL = 10;

/** Ads of one kind: what the service sent, and what of it is meant for the player's region. */
class AdList {
  raw: AdInfo[] = [];
  all: AdInfo[] = [];
  readonly nodes: AdNode[] = [];

  constructor(
    private readonly type: number,
    private readonly act: string,
    private readonly news: string,
  ) {}

  request(tries = TRIES): void {
    onHost('AdManager.requestADInfo', (host) => {
      const again = (): void => {
        if (tries > 1) this.request(tries - 1);
      };
      host.request({
        url: signedAddress({ act: this.act, time: Date.now(), game_mark: gameMark() }),
        method: 'GET',
        success: ({ statusCode, data }) => {
          if (statusCode !== 200) {
            again();
            return;
          }
          this.all = [];
          if (!data?.retmsg) return;
          this.raw = data.retmsg;
          AdManager.processRawConfigInfo();
          NotificationCenter.trigger(this.news);
        },
        fail: again,
      });
    });
  }

  /** Without a known region only ads for everywhere are left. */
  filter(region: string | undefined): void {
    for (const ad of this.raw) {
      if (region) ad.icon_weight = 10;
      else if (!(Math.trunc(Number(ad.icon_weight)) > 0)) ad.icon_weight = 0;
    }
    this.all = this.raw.filter(({ province }) => {
      const anywhere = !Array.isArray(province) || province.length === 0;
      return anywhere || (!!region && province.some((name) => name.includes(region)));
    });
  }

  show(position: Point | undefined, tag = ''): void {
    const node = new AdNode(this.type, structuredClone(this.all), tag);
    node.createAdNode(position);
    this.nodes.push(node);
  }

  byTag(tag: string): AdNode | null {
    return (tag && this.nodes.find((node) => node.adTag === String(tag))) || null;
  }

  /** Chooses anew again and again. */
  startFresh(): void {
    const told = this.all.find((ad) => ad.icon_interval)?.icon_interval;
    const seconds = Math.trunc(Number(told));
    timer.loop((seconds > 0 ? seconds : INTERVAL) * 1000, this, this.fresh);
  }

  fresh(): void {
    for (const node of this.nodes) node.resetBtnIcon();
  }
}

const icons = new AdList(AdType.icon, 'api.getCrossConfig', EventType.GET_ADMANAGER_ICON_INFO_SUCCESS);
const banners = new AdList(AdType.banner, 'api.getBannerConfig', EventType.GET_ADMANAGER_BANNER_INFO_SUCCESS);
let ipLocInfo: { loc?: string[] } | null = null;

/** Advertises other mini-games of the same maker. */
export const AdManager = {
  AnimType,
  getConfigSignStr,

  init(): void {
    AdManager.requestLocalIPInfo();
    AdManager.requestADInfo();
    AdManager.requestBannerInfo();
  },

  requestLocalIPInfo(): void {
    onHost('AdManager.requestLocalIPInfo', (host) => {
      host.request({
        url: SystemInfo.locationUrl + LOCATION,
        method: 'GET',
        success({ statusCode, data }) {
          if (statusCode !== 200) return;
          if (data?.loc) ipLocInfo = data;
          AdManager.processRawConfigInfo();
        },
      });
    });
  },
  requestADInfo: (): void => icons.request(),
  requestBannerInfo: (): void => banners.request(),
  processRawConfigInfo(): void {
    const region = ipLocInfo?.loc?.[1];
    icons.filter(region);
    banners.filter(region);
  },

  showAd: (position?: Point, tag?: string): void => icons.show(position, tag),
  showBanner: (position?: Point, tag?: string): void => banners.show(position, tag),

  getAdInfoList: (): AdInfo[] => icons.all,
  getBannerInfoList: (): AdInfo[] => banners.all,
  getAdNodeList: (): AdNode[] => icons.nodes,
  getBannerNodeList: (): AdNode[] => banners.nodes,
  getAdNodeByTag: (tag: string): AdNode | null => icons.byTag(tag),
  getBannerNodeByTag: (tag: string): AdNode | null => banners.byTag(tag),

  freshAdIconByTime: (): void => icons.fresh(),
  freshAdBannerByTime: (): void => banners.fresh(),
  startFreshAdIcon(): void {
    icons.startFresh();
    banners.startFresh();
  },

  onForeGround(): void {
    AdManager.freshAdIconByTime();
    AdManager.freshAdBannerByTime();
    AdManager.startFreshAdIcon();
  },
};
