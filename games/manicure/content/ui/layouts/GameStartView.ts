import { button, embed, FULL, group, image, label, middle, pulse, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, purse, unseen } from './parts';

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
        {
          var: 'unlockBg',
          centerY: 0,
          left: 14,
          width: 100,
          height: 418,
          mouseEnabled: false,
        },
        image('home/next.png', middle(0, 0)),
        look(1),
        look(2),
        look(3),
        label('', { var: 'lockText' }),
      ),
      group({ var: 'level', name: 'level', mouseEnabled: false }, label('', { var: 'textLevel' })),
      unseen('taskbg', image('', { var: 'taskimg' })),
      button('home/gear.png', { var: 'btnSetting', right: 112, top: 62 }),
      embed('sdkPref/fastModule/fastWebSubReturnBtn', { name: 'fastWebSubReturnBtn', right: 19, top: 73 }),
      button('home/sign.png', { var: 'btnSign', centerY: -74, right: 8, anchorX: 0.5, anchorY: 0.5 }),
      button('home/shop.png', {
        var: 'btnShop',
        centerY: 80,
        right: 8,
        visible: false,
      }),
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
  { ani1: { ...pulse('btnSign'), start: 'wait' } },
);
