import { FULL, group, image, label, middle, point, safeArea, script } from '#content/layout';
import { COLORS } from '#content/picture';
import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const ART = 'sdkRes/sdk/Shortcut';

/** Empty places on a game's layout; their scripts fill them where the host has something to offer. */
const place = (name: string, props: LayoutProps = {}): LayoutNode =>
  image(
    '',
    { name, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 },
    script(`SDK/fastModule/script/${name}`, props),
  );

const desktopIcon = image(
  'sdkRes/sdk/shortcut.png',
  { name: 'Shortcut', anchorX: 0.5, anchorY: 0.5 },
  image('sdkRes/sdk/heartBg.png', { ...point(63.5, 48), name: 'heartBg' }),
  image('sdkRes/sdk/heart.png', { ...point(63.5, 48), name: 'heart' }),
  image('sdkRes/sdk/figer.png', { x: 63.5, y: 114, anchorX: 0.5, name: 'figer' }),
  script('SDK/res/sdk/Shortcut'),
);

const recorder = group(
  { name: 'LuPingBtn', width: 100, height: 100 },
  image('sdkRes/sdk/luping_start0.png', { ...point(50, 50), name: 'start' }),
  image(
    'sdkRes/sdk/luping_stop0.png',
    { ...point(50, 50), name: 'stop', visible: false },
    image('sdkRes/sdk/luping_rec.png', { ...point(42, 2), name: 'rec' }),
  ),
  script('SDK/res/sdk/LuPingBtn'),
);

const sideBarButton = image(
  '',
  { name: 'sliderBarBtn', width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 },
  image(`${ART}/sliderIcon1.png`, { ...point(50, 50), name: 'icon' }),
  image(`${ART}/tips.png`, { ...point(85, 15), name: 'tips', width: 30, height: 30 }),
  script('SDK/res/sdk/sliderBar/SliderBarBtn', { icon: '@icon', tipNode: '@tips' }),
);

const STEP_WIDTH = 484;
const words = (text: string, props: LayoutProps): LayoutNode =>
  label(text, { x: 60, y: 14, fontSize: 25, bold: true, color: COLORS.text, ...props });
const step = (number: number, y: number, badge: LayoutNode, ...children: LayoutNode[]): LayoutNode =>
  group(
    { name: String(number), x: 0, y },
    image(`${ART}/${number}.png`, { name: String(number) }, badge),
    ...children,
  );

const button = (name: string, picture: string, ...children: LayoutNode[]): LayoutNode =>
  image(`${ART}/${picture}.png`, { ...middle(0, 0), name, visible: false }, ...children);

/** How to come back from the host's side bar, in three steps; the third is the reward. */
const sideBarPage = group(
  { name: 'sliderBarPage', width: 720, height: 1280 },
  image('sdkRes/privacy/privacyPanel/mengban.png', { ...FULL, name: 'mengban', alpha: 0.7 }),
  safeArea(
    { minWidth: 640, minHeight: 1190 },
    image(
      `${ART}/reward_box.png`,
      { ...middle(0, -80), name: 'box', width: 530, height: 900 },
      image(`${ART}/title1.png`, { centerX: 0, y: -50, anchorX: 0.5, name: 'title' }),
      group(
        { name: 'info', x: 23, y: 72, width: STEP_WIDTH },
        image(
          `${ART}/reward_box2.png`,
          { name: 'tips' },
          label('下次按以下步骤进入可领取', {
            name: 'label',
            y: 14,
            width: STEP_WIDTH,
            align: 'center',
            fontSize: 26,
            bold: true,
            color: '#a85a06',
          }),
          image(`${ART}/punct.png`, { ...point(34, 30), name: 'punct' }),
        ),
        step(
          1,
          74,
          words('点击侧边栏图标', { name: 'info' }),
          image(
            `${ART}/tt/list_1.png`,
            { name: 'list_1', y: 58 },
            image(`${ART}/hand.png`, { x: 30, y: 30, scaleX: 0.6, scaleY: 0.6, name: 'hand' }),
          ),
        ),
        step(
          2,
          222,
          words('点击', { name: 'name' }),
          image(`${ART}/tt/list_2.png`, { name: 'list_2', y: 58 }),
          image('', { ...point(60, 152), name: 'icon', width: 60, height: 60 }),
          label('', {
            ...words('name', { name: 'name', x: 16, y: 186 }).props,
            fontSize: 18,
            width: 110,
            bold: false,
          }),
          image(`${ART}/hand.png`, { x: 78, y: 146, scaleX: 0.6, scaleY: 0.6, name: 'hand' }),
        ),
        step(
          3,
          446,
          words('领取奖励', { name: 'info' }),
          image(`${ART}/list_3.png`, { name: 'list_3', y: 58 }),
          image(`${ART}/gold.png`, { ...point(182, 134), name: 'icon', width: 100, height: 90 }),
          label('100', {
            name: 'num',
            x: 256,
            y: 110,
            fontSize: 44,
            bold: true,
            color: '#ffffff',
            stroke: 7,
            strokeColor: '#8f3d04',
          }),
        ),
      ),
      image(`${ART}/btn_close.png`, { name: 'close', x: 474, y: -36 }),
      group(
        { name: 'btn', centerX: 0, bottom: 28, width: 100, height: 100, anchorX: 0.5 },
        button('jump', 'btn_sidebar'),
        button('ok', 'btn_ok'),
        button('get', 'btn_claim'),
        image(
          `${ART}/btn_claimx2.png`,
          { ...middle(0, 142), name: 'video', visible: false },
          image(`${ART}/num/2.png`, { ...point(238, 50), name: 'num' }),
        ),
      ),
    ),
  ),
  script('SDK/res/sdk/sliderBar/SliderBar', {
    closeBtn: '@close',
    jumpBtn: '@jump',
    okBtn: '@ok',
    getBtn: '@get',
    videoBtn: '@video',
    rewardNode: '@3',
  }),
);

const RECOM = 'sdkRes/recom';

const moreGames = group(
  { name: 'MoreGameBox', width: 586, height: 306, centerX: 0, bottom: 130, anchorX: 0.5 },
  image(`${RECOM}/texture0/bg_mid.png`, { name: 'bg' }),
  group(
    { name: 'scroll', x: 32, y: 30, width: 522, height: 224 },
    {
      kind: 'Panel',
      props: { name: 'view', width: 522, height: 224 },
      children: [group({ name: 'content', width: 522, height: 224 })],
    },
  ),
);

const moreGamesIcon = group(
  { name: 'MoreGameIcon', width: 130, height: 130 },
  group(
    { name: 'mask', width: 130, height: 130 },
    image(`${RECOM}/mask.png`, { name: 'icon', width: 130, height: 130 }),
    image(`${RECOM}/texture0/bg_icon.png`, { name: 'bgIcon' }),
    image(`${RECOM}/red.png`, { ...point(119, 11), name: 'red' }),
  ),
);

export const entryPrefabs: Record<string, LayoutFile> = {
  'fastModule/btn_fast_shortcut': place('btn_fast_shortcut'),
  'fastModule/btn_fast_sliderBar': place('btn_fast_sliderBar', { hasReward: false }),
  'sdk/Shortcut': desktopIcon,
  'sdk/LuPingBtn': recorder,
  'sdk/sliderBar/sliderBarBtn': sideBarButton,
  'sdk/sliderBar/sliderBarPage': sideBarPage,
  'recom/MoreGameBox': moreGames,
  'recom/MoreGameIcon': moreGamesIcon,
};
