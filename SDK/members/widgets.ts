import type { Node, Point } from '#engine';
import { SdkUser } from '../ads/SdkUser';
import { createFromPrefab } from '../core/prefab';
import { facade } from '../facade';
import { AdProbabilisticBtn } from '../res/sdk/AdProbabilisticBtn';
import { AdReceiveCheckBox } from '../res/sdk/AdReceiveCheckBox';
import { canOfferVideo } from '../res/sdk/adGate';
import { AdGridChest } from '../res/sdk/adGridChest/AdGridChest';
import type { AdGridChestItemData } from '../res/sdk/adGridChest/AdGridChestItem';
import { type EndWheelOptions, endWheel } from '../res/sdk/endWheel';

const CHESTS = 9;
const lastPress: Record<string, object> = {};

/** Reward widgets that games place on their screens. */
export const widgetMembers = {
  /** A check box beside two claim buttons: ticked, the claim goes through a video. */
  async showAdReceiveCheckBox(
    parent: Node,
    btn1: Node,
    btn2: Node,
    tips = '',
    boxPos?: Point,
    adPos?: Point,
  ): Promise<Node | null> {
    const node = await createFromPrefab('sdkPref/sdk/AdReceiveCheckBox.json');
    if (!node) return null;
    node.name = 'adReceiveCheckBox';
    parent.add(node);
    Object.assign(node.child('checkBox') ?? {}, boxPos);
    Object.assign(node.child('ad') ?? {}, adPos);
    node.getScript(AdReceiveCheckBox)?.init(btn1, btn2, tips);
    return node;
  },

  /** The multiplier: a wheel (type 0) or a bar. */
  async showEndDuobei(
    parent: Node,
    options: EndWheelOptions,
    type = 0,
    preUrl: string | null = null,
  ): Promise<Node | null> {
    const own = `sdkPref/sdk/${type === 0 ? 'endWheel' : 'endRectangles'}.json`;
    const node = await createFromPrefab(preUrl ?? own);
    if (!node) return null;
    parent.add(node);
    Object.assign(node, present(options.centerPos), present(options.pos));
    void node.getScript(endWheel)?.initEndDuobei(options);
    return node;
  },

  // The gate: now and then a button that only closes a screen plays a video first.

  createAdProbabilisticBtn(tag: string, node: Node): void {
    if (tag) AdProbabilisticBtn.create(tag, node);
    else console.error('adProbabilisticBtn tag错误: ', tag);
  },
  resetAdProbabilisticBtn(tag: string): void {
    AdProbabilisticBtn.reset(tag);
  },
  removeAdProbabilisticBtn(tag: string): void {
    AdProbabilisticBtn.remove(tag);
  },
  /** Yes counts as a video, which the caller must then show. */
  getAdProbabilisticBtnState(tag: string): boolean {
    return AdProbabilisticBtn.canShowVideo(tag);
  },
  /** Plays the video if the gate opens; settles when the button may do its own work. */
  async getAdProbabilisticBtnShowVideoState(tag: string): Promise<boolean> {
    const press = {};
    lastPress[tag] = press;
    if (!AdProbabilisticBtn.canShowVideo(tag)) return false;
    facade.logInfo('===播放概率视频===');
    return new Promise((resolve) => {
      facade.showVideo(() => {
        // Pressed again meanwhile, because the phone took too long: that press has done the button's work.
        if (lastPress[tag] === press) resolve(true);
      });
    });
  },

  /**
   * Nine chests with the game's prizes; `callback` grants each one that was opened. Settles when the grid has closed, at
   * once when it may not show.
   */
  async showAdGridChest(
    config: AdGridChestItemData[],
    callback: (prize: AdGridChestItemData) => void,
  ): Promise<void> {
    const { showGridChest = true, showCount = 0 } = facade.adGridChest;
    const isOffered = canOfferVideo();
    if (config.length < CHESTS) {
      console.error('showAdGridChest config lenth 小于9, length:', config.length);
      return;
    }
    if (!isOffered || !showGridChest) return;
    facade.callAdGridChestCount++;
    if (!showCount || facade.callAdGridChestCount % showCount !== 0) return;

    facade.showBlockNode();
    const node = await createFromPrefab('sdkPref/sdk/AdGridChest.json');
    const grid = node?.getScript(AdGridChest);
    if (facade._block) facade._block.visible = false;
    if (!node || !grid || !facade.sdkRoot) return;
    await new Promise<void>((resolve) => {
      Object.assign(grid, { data: config, callback, resolve });
      facade.sdkRoot?.add(node);
      grid.init();
    });
  },

  /** A game's own button that clears everything, if it brings one. */
  async addClearDataBtn(parent: Node): Promise<void> {
    const button = await createFromPrefab('prefab/clearDataBtn.json');
    if (button && !parent.destroyed) parent.add(button);
  },

  showChestDialog(): void {
    if (!SdkUser.isPromoteUser() && !facade.adControlsShow)
      facade.logInfo('非广告用户, adControlsShow: ', facade.adControlsShow);
  },
};

/** Without the fields that are there but say nothing: they must not unset a place. */
const present = (place: object = {}): object =>
  Object.fromEntries(Object.entries(place).filter(([, value]) => value !== undefined));
