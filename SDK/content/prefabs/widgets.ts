import { group, image, label, middle, point, script } from '#content/layout';
import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const homeButton = image(
  'sdkRes/sdk/icon_home.png',
  { name: 'fastWebSubReturnBtn', width: 90, height: 90, anchorX: 0.5, anchorY: 0.5 },
  script('SDK/fastModule/script/fastWebSubReturnBtn'),
);

/** A check box with its hint to the right; the tick lies over the box. */
const tickBox = (frame: string, box: string, tick: string, hint: string, props: LayoutProps): LayoutNode =>
  group(
    { name: 'checkBox', width: 196, height: 34, ...props },
    image(box, { name: frame }),
    image(tick, { name: 'checkMark' }),
    image(hint, { name: 'tips', x: 36, y: 2 }),
  );

const WHEEL = 'sdkRes/sdk/endWheel';

/** The multiplier: a pointer swings over a half-dial until the player claims. */
const endWheel = group(
  { name: 'endWheel', width: 316, height: 330 },
  image(`${WHEEL}/icon_zhuanpan.png`, { name: 'wheel', y: -1 }),
  group(
    { ...point(157, 159), name: 'pointer', width: 67, height: 67 },
    image(`${WHEEL}/icon_zhizhen2.png`, { ...point(33.5, -4), name: 'arrow' }),
    image(`${WHEEL}/icon_zhizhen.png`, { ...point(33.5, 33.5), name: 'cir' }),
  ),
  image(`${WHEEL}/video.png`, { ...middle(0, 0), name: 'ad', visible: false }),
  image(
    `${WHEEL}/btn_duobeilingqu.png`,
    { ...point(158, 250), name: 'btn_duobeilingqu' },
    image(`${WHEEL}/video.png`, { ...point(72, 48), name: 'ad', scaleX: 0.95, scaleY: 0.95 }),
  ),
  image(`${WHEEL}/text_lingqu.png`, { ...point(158, 330), name: 'btn_lingqu' }),
  image(`${WHEEL}/text_putonglingqu.png`, { ...point(158, 330), name: 'btn_putonglingqu' }),
  tickBox('di', `${WHEEL}/frame_box.png`, `${WHEEL}/frame.png`, `${WHEEL}/text_fuxuankuang.png`, {
    x: 60,
    y: -44,
  }),
  label('+150', {
    ...point(158, -84),
    name: 'itemNum',
    width: 200,
    height: 60,
    align: 'center',
    valign: 'middle',
    fontSize: 45,
    bold: true,
    color: '#ffffff',
    stroke: 6,
    strokeColor: '#8f3d04',
  }),
  script('SDK/res/sdk/endWheel'),
);

const BAR = 'sdkRes/sdk/endRectangles';

/** The same as a bar with a sliding marker. */
const endRectangles = group(
  { name: 'endRectangles', width: 295, height: 300 },
  image(
    `${BAR}/icon_tiao.png`,
    { ...point(147.5, 38), name: 'img_tiao' },
    image(`${BAR}/icon_zb.png`, { ...middle(74, -2), name: 'img_zb' }),
  ),
  tickBox('cir', `${BAR}/btn_fxk_1.png`, `${BAR}/btn_fxk_2.png`, `${BAR}/text_gxk_1.png`, { x: 50, y: 103 }),
  image(
    `${BAR}/btn_green.png`,
    { ...point(147.5, 200), name: 'btn_duobeilingqu' },
    image(`${BAR}/video.png`, { ...point(72, 48), name: 'ad', scaleX: 0.95, scaleY: 0.95 }),
    image(`${BAR}/text_claimxn.png`, { ...point(182, 48), name: 'text' }),
  ),
  image(`${BAR}/text_gxk_2.png`, { ...point(147.5, 282), name: 'btn_lingqu' }),
  image(`${BAR}/text_gxk_3.png`, { ...point(147.5, 282), name: 'btn_putonglingqu' }),
  script('SDK/res/sdk/endRectangles'),
);

/** A check box for a game's own claim buttons. */
const receiveBox = group(
  { name: 'AdReceiveCheckBox', width: 272, height: 34 },
  group(
    { name: 'checkBox', width: 272, height: 34 },
    image(
      'sdkRes/sdk/cir_2.png',
      { name: 'box' },
      image('sdkRes/sdk/cir_1.png', { ...middle(0, 0), name: 'checkmark' }),
    ),
    label('观看视频获得道具', {
      name: 'tips',
      x: 40,
      y: 1,
      fontSize: 28,
      color: '#ffffff',
      stroke: 4,
      strokeColor: '#43366f',
    }),
  ),
  image('sdkRes/sdk/videoAd.png', { ...point(25, 99), name: 'ad' }),
  script('SDK/res/sdk/AdReceiveCheckBox'),
);

const FAST = 'sdkRes/fastModule/fastCheckBox';

/** A check box with its own pair of claims, which stand in one place. */
const fastCheckBox = group(
  { name: 'fastCheckBox', width: 300, height: 30 },
  group(
    { name: 'checkBox', width: 194, height: 30, centerX: 0 },
    image(`${FAST}/btn_fxk_1.png`, { name: 'cir' }),
    image(`${FAST}/btn_fxk_2.png`, { name: 'checkMark' }),
    image(`${FAST}/text_fxk_1_sy.png`, { name: 'tips', x: 32 }),
  ),
  image(`${FAST}/text_fxk_3_sy.png`, { ...point(150, 120), name: 'btn_ad' }),
  image(`${FAST}/text_fxk_2_nhk.png`, { ...point(150, 120), name: 'btn_normal' }),
  script('SDK/fastModule/script/fastCheckBox', {
    checkBox: '@checkBox',
    checkMark: '@checkMark',
    btn_ad: '@btn_ad',
    btn_normal: '@btn_normal',
  }),
);

export const widgetPrefabs: Record<string, LayoutFile> = {
  'fastModule/fastWebSubReturnBtn': homeButton,
  'fastModule/fastCheckBox': fastCheckBox,
  'sdk/endWheel': endWheel,
  'sdk/endRectangles': endRectangles,
  'sdk/AdReceiveCheckBox': receiveBox,
};
