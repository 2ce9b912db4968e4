import {
  button,
  digits,
  embed,
  FULL,
  group,
  image,
  middle,
  panel,
  point,
  screen,
  script,
  timeline,
  track,
} from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { loadingCover } from './Frist';
import { coinBox, runArea } from './parts';

/** Buttons stand in two columns, clear of the ball and of the phone's own buttons at the top right. */
const LEFT = 85;
const RIGHT = 630;

/** The spare balls lie in a row beside the coins, above where the road may lead. The last two slots are never shown. */
const LIVES = { x: 462, y: 92 };
const SLOTS = [-52, 0, 52, 104, 156];

const slot = (x: number, i: number): LayoutNode =>
  image(
    'UIRes/game/Image_game_05.png',
    { name: `blood${i + 1}`, ...point(x, 0), width: 50, height: 50, visible: i < 3 },
    image('UIRes/game/empty.png', { name: 'qiu', width: 50, height: 50 }),
  );

const dot = (i: number): LayoutNode =>
  image(
    `set&main/icon_${(i % 3) + 2}.png`,
    { name: `${i}`, ...point(40 + (i - 1) * 100, 38) },
    digits(`${i}`, 'font05', { name: 'levelNum', ...middle(0, -3) }),
  );

const feature = (name: string, x: number, top: number): LayoutProps => ({ var: name, x: x - 60, top });

const startView = group(
  { ...FULL, var: 'MainPanel', mouseThrough: true },
  embed('sdkPref/fastModule/fastWebSubReturnBtn', { name: 'fastWebSubReturnBtn', x: LEFT, y: 280 }),
  group(
    { var: 'guideTip', centerX: 0, bottom: 110, width: 480, height: 420, mouseEnabled: false },
    // The hint counts its heights from here. Between the ball and the buttons: none of them is meant.
    group(
      { x: 355, y: 100 },
      image('common/tail.png', { var: 'tail', anchorX: 0.5, y: 64 }),
      image('common/hand.png', { var: 'hand', pivotX: 34, pivotY: 10, y: 90 }),
    ),
    image('UIRes/game/hint.png', { centerX: 0, bottom: 0 }),
  ),
);

const guide = group(
  { ...FULL, var: 'GamePanel', visible: false, mouseEnabled: false },
  group(
    { ...FULL, var: 'gameGuide', visible: false },
    // Beside the ball, however tall the screen.
    group(
      { left: 0, right: 0, centerY: 0, height: 1280 },
      image('UIRes/game/chevrons.png', { ...point(540, 790) }),
      image('common/hand.png', { name: 'guideHand', x: 540, y: 966, pivotX: 34, pivotY: 10 }),
    ),
    image('UIRes/game/guide.png', { centerX: -20, top: 325 }),
  ),
);

export const gameRun = screen(
  'script/PanelGameRun',
  [
    group({ ...FULL, var: 'bj' }),
    image('UIRes/game/shade.png', { left: 0, right: 0, top: 0, mouseEnabled: false }),

    runArea(
      coinBox(),
      group(
        { ...LIVES, var: 'blood', mouseEnabled: false },
        image('UIRes/game/lives.png', point(0, 0)),
        ...SLOTS.map(slot),
      ),

      startView,
      group(
        { var: 'levelBox', centerX: -20, top: 140, width: 480, height: 76, mouseEnabled: false },
        image('set&main/line.png', middle(0, -1)),
        ...[1, 2, 3, 4, 5].map(dot),
      ),
      button(
        'set&main/btn_coin.png',
        feature('freeCoinBtn', LEFT, 500),
        digits('300', 'font01', { ...middle(0, 42), fontSize: 30 }),
      ),
      button('set&main/btn_level.png', feature('levelBtn', LEFT, 360)),
      button('set&main/btn_shop.png', feature('shopBtn', RIGHT, 460)),
      button('set&main/btn_sign.png', feature('signBtn', RIGHT, 600)),

      guide,
      image(
        'UIRes/game/bar.png',
        { var: 'jindutiao', centerX: 0, top: 157, visible: false, mouseEnabled: false },
        panel(
          { var: 'jinduNum', x: 32, y: 7, width: 1, height: 28, direction: 'none' },
          image('UIRes/game/bar_fill.png'),
        ),
        image('UIRes/game/goal.png', middle(149, 0)),
      ),
      image(
        'UIRes/game/badge.png',
        { var: 'guanFa', centerX: -152, top: 130, visible: false, mouseEnabled: false },
        digits('1', 'font04', { var: 'guanQiajinDuNum', ...middle(0, -3) }),
      ),
      button(
        'set&main/btn_skip.png',
        { ...feature('jumpBtn', RIGHT, 124), visible: false },
        image(
          'common/video.png',
          { name: 'ad', ...middle(34, -50), scaleX: 0.62, scaleY: 0.62 },
          script('SDK/fastModule/script/fast_videoAd_icon'),
        ),
      ),

      button('set&main/btn_set.png', { var: 'setBtn', x: LEFT - 54, top: 38 }),
    ),
    group({ ...FULL, var: 'loadPanel', blocksTouch: true }, ...loadingCover(20)),
  ],
  {
    ani2: timeline('loop', track('guideHand', 'y', { 0: 966, 15: 811 })),
    ani3: timeline('loop', track('loadingImg', 'width', { 0: 20, 15: 493 })),
  },
);
