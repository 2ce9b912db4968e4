import { Button, Image, loader, type Picture, type Point, stage, stopTweens, timer, tween } from '#engine';
import { BiLog } from './BiLog';
import { clickStatEventType as clicks } from './clickStatEventType';
import { LOGE, onHost } from './host';

export const AnimType = { STATIC: 1, SHAKE: 2, FRAME: 3 } as const;
export const AdType = { icon: 1, banner: 2 } as const;

interface WebPage {
  webpage_weight: number | string;
  config_id: string;
  webpage_url: string;
  webpage_id: string;
}

/** Another mini-game to advertise. */
export interface AdInfo {
  icon_id: string;
  icon_weight: number | string;
  icon_type: number;
  icon_url: string[];
  time_interval?: number;
  icon_interval?: number | string;
  icon_skip_type: number;
  toappid: string;
  second_toappid: string;
  togame: string;
  path?: string;
  province?: string[];
  webpages?: WebPage[];
}

/** Chooses by weight. Sometimes nobody is chosen, and whoever was there stays. */
function pickByWeight<T>(all: readonly T[], weightOf: (one: T) => number | string): T | null {
  const weights = all.map((one) => Math.trunc(Number(weightOf(one))) || 0);
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const draw = Math.floor(10000 * Math.random()) % (total + 1);
  let sum = 0;
  const found = weights.findIndex((weight) => {
    sum += weight;
    return sum - weight < draw && sum >= draw;
  });
  return all[found] ?? null;
}

async function loadFrame(url: string): Promise<Picture | null> {
  const picture = await loader.load<Picture>(url, { type: 'picture' });
  if (!picture) LOGE('error:', `Error url [${url}]: it could not be loaded`);
  return picture;
}

/** An icon on the stage that leads to one of the advertised games. */
export class AdNode {
  adIconBtn: Button | null = null;
  currentAdInfo: AdInfo | null = null;
  currentWebPage: WebPage | null = null;
  private readonly adIcon = new Image();

  constructor(
    readonly adType: number,
    readonly adInfoList: readonly AdInfo[],
    readonly adTag: string,
  ) {}

  createAdNode({ x, y }: Point = { x: 0, y: 0 }): void {
    this.genRandomFirstAdInfo();
    if (!this.currentAdInfo) return;
    if (!this.adIconBtn) {
      this.adIconBtn = stage.add(Object.assign(new Button(), { x, y }));
      this.adIconBtn.add(this.adIcon);
      this.adIconBtn.on('click', this.onClickAdIconBtn, this);
    }
    this.showAdNode();
    this.adIconNode();
  }

  genRandomFirstAdInfo(): void {
    const ad = pickByWeight(this.adInfoList, (one) => one.icon_weight);
    if (!ad || ad === this.currentAdInfo) return;
    this.currentAdInfo = ad;
    this.currentWebPage = null;
  }

  genRandomSecondAdInfo(): void {
    const pages = this.currentAdInfo?.webpages ?? [];
    this.currentWebPage = pickByWeight(pages, (page) => page.webpage_weight) ?? this.currentWebPage;
  }

  /** Draws the chosen game: still, shaking, or as a little film. */
  adIconNode(): void {
    const ad = this.currentAdInfo;
    if (!ad || !this.adIconBtn) return;
    this.rest();
    const urls = ad.icon_type === AnimType.FRAME ? ad.icon_url : ad.icon_url.slice(0, 1);
    void Promise.all(urls.map(loadFrame)).then((pictures) => {
      const frames = pictures.filter((picture) => picture !== null);
      if (ad !== this.currentAdInfo || !frames[0]) return;
      this.rest(); // the same game may have been asked for twice
      this.adIcon.setPicture(frames[0]);
      if (ad.icon_type === AnimType.SHAKE) this.shake();
      if (ad.icon_type !== AnimType.FRAME) return;
      let at = 0;
      const next = () => this.adIcon.setPicture(frames[++at % frames.length]);
      timer.loop(Number(ad.time_interval) > 0 ? Number(ad.time_interval) : 100, this, next);
    });
  }

  private rest(): void {
    timer.clearAll(this);
    stopTweens(this.adIcon);
    this.adIcon.rotation = 0;
  }

  private shake(): void {
    Object.assign(this.adIcon, { anchorX: 0.5, anchorY: 0.5 });
    const turns = [-20, 20, -20, 20, -20, 20, -20, 20, -20, 0];
    let delay = 0;
    turns.forEach((rotation, i) => {
      const ms = i === 0 || i === turns.length - 1 ? 60 : 120;
      tween(this.adIcon, { rotation }, ms, { delay });
      delay += ms;
    });
    timer.once(delay + 1000, this, this.shake);
  }

  onClickAdIconBtn(): void {
    const ad = this.currentAdInfo;
    if (!ad) return;
    this.genRandomSecondAdInfo();
    const page = this.adType === AdType.icon ? this.currentWebPage : null;
    const click = [
      ad.icon_id,
      page?.config_id ?? '0',
      page?.webpage_url ?? '',
      ad.toappid,
      ad.togame,
      page?.webpage_id ?? '0',
      this.adType,
    ];
    BiLog.clickStat(clicks.clickStatEventTypeClickAdBtn, click);
    followAd(ad, this.currentWebPage?.webpage_url, click, () => this.resetBtnIcon());
  }

  resetBtnIcon(): void {
    if (!this.adIconBtn) return;
    this.genRandomFirstAdInfo();
    this.adIconNode();
  }

  onForeGround(): void {
    this.adIconNode();
  }

  showAdNode(): void {
    if (this.adIconBtn) this.adIconBtn.visible = true;
  }

  hideAdNode(): void {
    if (this.adIconBtn) this.adIconBtn.visible = false;
  }
}

/** Opens the advertised game, or where the host cannot do that, the picture of its QR code. */
export function followAd(ad: AdInfo, codeUrl: string | undefined, click: unknown[], done?: () => void): void {
  onHost('AdManager.onClickAdIconBtn', (host) => {
    if (host.navigateToMiniProgram) {
      const appId = { 1: ad.toappid, 2: ad.second_toappid }[ad.icon_skip_type];
      if (appId === undefined) {
        LOGE('error:', 'Unsupported skip type! Please Check!');
        return;
      }
      const path = ad.path || '?from=adcross';
      host.navigateToMiniProgram({
        appId,
        path,
        envVersion: 'release',
        extraData: { from: path },
        success: () => BiLog.clickStat(clicks.clickStatEventTypeClickDirectToMiniGameSuccess, click),
        fail: () => BiLog.clickStat(clicks.clickStatEventTypeClickDirectToMiniGameFail, click),
        complete: () => done?.(),
      });
    } else if (codeUrl) {
      BiLog.clickStat(clicks.clickStatEventTypeClickShowQRCode, click);
      host.previewImage({ current: [codeUrl], urls: [codeUrl], complete: () => done?.() });
    } else done?.();
  });
}
