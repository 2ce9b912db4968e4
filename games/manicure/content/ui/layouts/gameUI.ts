import {
  button,
  embed,
  FULL,
  group,
  image,
  label,
  middle,
  point,
  pulse,
  screen,
  script,
} from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, dim, purse, room, unseen } from './parts';

export const loadSceneView = screen('script/core/LoadSceneView', [
  image('loading/loading-01.jpg', { ...FULL, var: 'bg', blocksTouch: true }),
  room(
    900,
    image('loading/plate.png', middle(0, -20)),
    image('loading/hand.png', middle(0, 262)),
    image('loading/floor.png', { left: -100, right: -100, bottom: -100, height: 620 }),
    image('loading/logo.png', { ...middle(0, 0), centerY: undefined, top: 130, anchorY: 0 }),
    image('loading/loading-02.png', { x: 71, bottom: 260 }),
    image(
      'loading/loading-03.png',
      { var: 'progressBar', x: 77, bottom: 270, width: 0 },
      image('loading/brush.png', { name: 'brush', right: -102, centerY: 6, anchorX: 0.5, anchorY: 0.5 }),
    ),
    label('加载中...50%', {
      name: 'loadTxt',
      var: 'loadTxt',
      centerX: 0,
      bottom: 310,
      width: 260,
      height: 44,
      align: 'center',
      valign: 'middle',
      fontSize: 33,
      bold: true,
      color: '#ffffff',
      stroke: 7,
      strokeColor: '#7a2458',
    }),
    embed('sdkPref/privacy/ageBtn', { name: 'agBtn', x: 612, y: 114 }),
  ),
]);

const look = (number: number): LayoutNode =>
  image('', { var: `lockImg${number}`, ...middle(0, number * 105 - 175), width: 76, height: 99 });

const dish = (index: number): LayoutNode =>
  button(
    'home/dish.png',
    { var: `m${index}`, name: `m${index}`, ...middle((index - 1) * 118, 0) },
    image('', { name: 'tool', ...middle(0, 0), width: 96, height: 96 }),
    unseen(`imgT${index + 1}`),
  );

export const gameStartView = screen(
  'script/core/GameStartView',
  [
    group({ ...FULL, var: 'touch', name: 'touch', blocksTouch: true }),
    image('home/floor.png', { left: 0, right: 0, bottom: 0, height: 420, mouseEnabled: false }),
    clearRoom(
      1090,
      purse(),
      unseen('txtCoins'),
      unseen('addBtn'),
      group(
        { var: 'unlockBg', ...middle(-296, 0), width: 100, height: 418, mouseEnabled: false },
        image('home/next.png', middle(0, 0)),
        look(1),
        look(2),
        look(3),
        label('', { var: 'lockText' }),
      ),
      group({ var: 'level', name: 'level', mouseEnabled: false }, label('', { var: 'textLevel' })),
      unseen('taskbg', image('', { var: 'taskimg' })),
      button('home/gear.png', { var: 'btnSetting', ...point(552, 118) }),
      embed('sdkPref/fastModule/fastWebSubReturnBtn', { name: 'fastWebSubReturnBtn', x: 656, y: 118 }),
      button('home/sign.png', { var: 'btnSign', ...middle(292, -74) }),
      button('home/shop.png', { var: 'btnShop', ...middle(292, 80), visible: false }),
      group(
        { var: 'toolUI', centerX: 0, bottom: 236, width: 370, height: 0 },
        image('home/tray.png', { ...middle(0, 0), mouseEnabled: false }),
        dish(0),
        dish(1),
        dish(2),
      ),
      button('home/play.png', { var: 'btnPlayer', centerX: 0, bottom: 12, anchorX: 0.5, anchorY: 0.5 }),
      embed('sdkPref/privacy/ageBtn', { name: 'agBtn', x: 612, y: 190 }),
    ),
  ],
  { ani1: pulse('btnSign') },
);

const agreementButton = (x: number, type: number): LayoutNode =>
  embed('sdkPref/privacy/xyBtn', { name: 'xyBtn', x, y: 325 }, script('SDK/res/privacy/xyBtn', { type }));

/** Places in the panel count from its upper left corner. */
export const settingView = screen('script/core/SettingView', [
  dim({ name: 'mengban' }),
  clearRoom(
    800,
    image(
      'com/common_box_01.png',
      { var: 'bg', name: 'bg', ...middle(0, -100) },
      // Its band begins here; the ribbon's tails hang out on both sides.
      image('com/common_text_01.png', { name: 'title', x: 181, y: 14, pivotX: 75, pivotY: 70 }),
      image('com/sound.png', { name: 'sound', var: 'sound', x: 100, y: 170 }),
      image('com/shake.png', { name: 'shake', var: 'shake', x: 256, y: 170 }),
      image('com/music.png', { name: 'music', var: 'music', x: 413, y: 170 }),
      button('common/game-40.png', { name: 'closeBtn', var: 'closeBtn', right: -24, bottom: 338 }),
      agreementButton(202, 0),
      agreementButton(358, 1),
    ),
  ),
]);
