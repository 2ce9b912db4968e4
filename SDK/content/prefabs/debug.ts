/*
 * Lays out two tools for testers: a developer menu with two lists of switches and actions, and an
 * inspector with log lines and a detail page. Small helpers build buttons, switches and lists from
 * names and texts, and the two trees at the end put them together. Behaviour is not described
 * here; each tree names the script that belongs to it. The menu, its opening icon, the ticks and
 * the detail page start out invisible.
 */
import { FULL, group, image, label, middle, panel, point, script } from '#content/layout';
import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const INK = '#4a3f7a';
/**
 * One frame for items 140, 200 and 300 wide; its side margins of 24 keep the round ends in shape
 * when it is stretched.
 */
const ITEM = 'sdkRes/sdk/debug/item.png';
/**
 * Background of both the menu and the inspector, so a change shows in both.
 */
const GLASS = 'sdkRes/sdk/debug/glass.png';

/** A button made of live text on a stretched frame. */
const item = (
  name: string,
  text: string,
  width: number,
  fontSize = 22,
  ...more: LayoutNode[]
): LayoutNode => ({
  kind: 'Button',
  props: { name, skin: ITEM, width, height: 40, text, fontSize, color: INK },
  children: more,
});

/** A switch: its tick shows the state. */
const toggle = (name: string, text: string): LayoutNode =>
  item(
    name,
    text,
    300,
    19,
    image('sdkRes/sdk/cir_2.png', { ...point(276, 19), name: 'box', width: 28, height: 28 }),
    label('√', { name: 'check', visible: false, x: 264, y: 4, fontSize: 26, bold: true, color: '#1d8c43' }),
  );

/** One of the lists that lie side by side. */
const list = (name: string, title: string, x: number, ...items: LayoutNode[]): LayoutNode =>
  group(
    { name, x, width: 300, height: 480 },
    label(title, {
      name: 'title',
      y: 20,
      width: 300,
      align: 'center',
      fontSize: 32,
      bold: true,
      color: '#ffffff',
    }),
    panel(
      { name: 'box', y: 80, width: 300, height: 370 },
      group({ name: 'content', width: 300, height: 370 }, ...items),
    ),
  );

/**
 * As wide as the narrow items, so that it can share a row with one of them.
 */
const versions = group(
  { name: 'versionInfo', width: 140, height: 40 },
  label('v0.0.1', { name: 'v1', width: 140, align: 'center', fontSize: 17, color: '#ffffff' }),
  label('游戏版本', { name: 'v2', y: 21, width: 140, align: 'center', fontSize: 17, color: '#ffffff' }),
);

/**
 * Switches take the full width of 300. The narrow entries stand in pairs, and 140 + 140 still fits
 * into that width, so keep the pairs together when adding entries.
 */
const mainList = list(
  'scroll0',
  '主菜单',
  0,
  toggle('fackAd', '打开模拟广告'),
  toggle('saveConfig', '存储调试设置+审核模式'),
  item('consoleInfo', '内置调试信息', 140),
  versions,
  toggle('noVideo', '免视频'),
  toggle('videoFail', '模拟视频失败'),
  toggle('strengthen', '加强模式'),
  toggle('adUser', '模拟广告用户'),
  item('noVerify', '反实名认证', 140),
  item('clear', '清理存档', 140),
);

/**
 * Keys become node names and values the visible text. Items come out in the order in which the
 * keys are written.
 */
const texts = (all: Record<string, string>): LayoutNode[] =>
  Object.entries(all).map(([name, text]) => item(name, text, 200));

/**
 * Gives each item a fixed row of 60 by copying its props and adding y. The first lies at 0 and the
 * eleventh at 600; with its height of 40 it ends at 640, exactly the height of the group that
 * holds them. A further item needs a taller group.
 */
const groupItems = texts({
  showSysBanner: '系统banner',
  showNativeBanner: '原生banner',
  showSysSpot: '系统插屏',
  showNativeSpot: '原生插屏',
  showSCustom0: '底部小图',
  showSCustom1: '居中小图',
  showMCustom0: '底部中图',
  showMCustom1: '居中中图',
  showLCustom0: '底部大图',
  showLCustom1: '居中大图',
  showCustomFast: '模板广告 套',
}).map((one, row) => ({ ...one, props: { ...one.props, y: row * 60 } }));

/**
 * Starts 400 to the right of the main list. In the content, which itself begins at 100, the lists
 * cover 100 to 400 and 500 to 800, so the panel of width 500 shows one at a time, and moving by
 * 400 puts the second where the first was.
 */
const adList = list(
  'scroll1',
  '广告测试',
  400,
  ...texts({
    showBanner: 'banner',
    showSpot: '插屏',
    showSpot1: '插屏 页面',
    showSpot2: '插屏 结算',
    showVideoAd: '激励视频',
    showGridAd: '互推盒子/网格广告',
    showGameBanner: '互推Banner',
    showGameDrawer: '互推抽屉',
    showCustomAd0: '模板组banner',
    showCustomAd1: '模板组插屏',
    hideBanner: '隐藏banner',
    hideAllAd: '清理所有广告',
    moreAd: '独立广告菜单',
  }),
  group({ name: 'group', visible: false, width: 200, height: 640 }, ...groupItems),
);

/**
 * The caller's props come last and may override the height set here; they must supply the side,
 * `left` or `right`. Raising it by 30 brings it close to the middle of the list panel, which is
 * shorter than the menu.
 */
const arrow = (name: string, text: string, props: LayoutProps): LayoutNode =>
  image(
    'sdkRes/sdk/debug/arrow.png',
    { name, centerY: -30, ...props },
    label(text, { ...middle(0, 0), fontSize: 28, bold: true, color: '#ffffff' }),
  );

/** The hidden developer menu. */
const developerMenu = group(
  { width: 750, height: 1334 },
  group(
    { ...point(60, 60), name: 'btn', width: 120, height: 120 },
    image('sdkRes/sdk/set_up.png', { name: 'set', visible: false }),
  ),
  group(
    { ...middle(0, 0), name: 'menu', visible: false, width: 500, height: 550 },
    image(GLASS, { ...FULL, name: 'bg' }),
    panel(
      { name: 'panel', width: 500, height: 480, direction: 'none' },
      group({ name: 'content', x: 100, width: 1500, height: 480 }, mainList, adList),
    ),
    arrow('btn_prev', '《', { left: 8 }),
    arrow('btn_next', '》', { right: 8 }),
    label('关闭', { name: 'close', x: 100, y: 482, fontSize: 36, color: '#ffffff' }),
    label('隐藏', { name: 'hide', x: 328, y: 482, fontSize: 36, color: '#ffffff' }),
  ),
  script('SDK/res/sdk/SdkDebugDev'),
);

/** Log lines and parameters, for testers. */
const inspector = group(
  { name: 'SdkDebug' },
  group(
    { name: 'info', x: 20, y: 20, width: 300, height: 450 },
    image(GLASS, { ...FULL, name: 'bg', alpha: 0.75 }),
    panel({ name: 'panel', width: 300, height: 380 }),
    label('查看参数', { name: 'check', right: 12, y: 380, fontSize: 30, color: '#ffffff' }),
    label('清除', { name: 'clear', right: 88, y: 414, fontSize: 30, color: '#ffffff' }),
    label('关闭', { name: 'close', right: 12, y: 414, fontSize: 30, color: '#ffffff' }),
    label('', { name: 'version', x: 12, bottom: 8, fontSize: 18, color: '#ffffff' }),
  ),
  group(
    { name: 'detail', visible: false, left: 0, right: 0, top: 0, bottom: 0 },
    image(
      'sdkRes/privacy/xy/bar.png',
      { name: 'close', left: 0, right: 0, top: 0, height: 100 },
      label('×', { ...middle(0, -4), fontSize: 90, color: '#ffffff' }),
    ),
    image('sdkRes/privacy/privacyPanel/mengban.png', {
      name: 'bg',
      left: 0,
      right: 0,
      top: 100,
      bottom: 0,
      alpha: 0.9,
    }),
    panel(
      { name: 'page', left: 0, right: 0, top: 100, bottom: 0 },
      label('', { name: 'detailTxt', width: 720, wrap: true, padding: 20, fontSize: 30, color: '#ffffff' }),
    ),
  ),
  script('SDK/res/sdk/SdkDebug'),
);

/**
 * The keys are paths below the folder that the prefab writer puts in front.
 */
export const debugPrefabs: Record<string, LayoutFile> = {
  'sdk/SdkDebugDev': developerMenu,
  'sdk/SdkDebug': inspector,
};
