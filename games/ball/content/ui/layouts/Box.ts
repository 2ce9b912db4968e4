import { button, digits, group, image, middle, popIn, scale, screen, timeline } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { backdrop, frame, popUpWithCoins } from './parts';

const WIDTH = 600;
const HEIGHT = 800;
const BOXES = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** A closed and an open face, one of which shows. */
const chest = (number: number): LayoutNode =>
  group(
    {
      name: `BoxBtn${number}`,
      ...middle((((number - 1) % 3) - 1) * 170, -92 + Math.floor((number - 1) / 3) * 164),
      width: 136,
      height: 136,
    },
    image(
      'UIRes/baoxiang/open.png',
      { name: 'open', visible: false },
      image('UIRes/repeat/Image_repeat_04.png', { name: 'Coin', ...middle(0, -18), width: 74, height: 74 }),
      digits(number === 1 ? '100' : '150', 'font02', { name: 'num', ...middle(0, 36), fontSize: 34 }),
    ),
    image(
      'UIRes/baoxiang/close.png',
      { name: 'close', ...middle(0, 0), var: `lid${number}` },
      group({ name: 'ad', ...middle(42, -42), width: 64, height: 52 }, image('common/video.png')),
    ),
  );

/** Closed boxes stir, one row after the other, while there are keys. */
const stir = BOXES.map((number) => {
  const start = Math.floor((number - 1) / 3) * 4;
  return scale(`lid${number}`, { 0: 1, [start + 1]: 1, [start + 5]: 1.05, [start + 9]: 1, 36: 1 });
});

export const box = screen(
  'script/PanelBaoXiang',
  [
    backdrop('BG'),
    ...popUpWithCoins(
      1040,
      group(
        { name: 'Frame_BG', ...middle(0, 0), width: 720, height: 1280 },
        ...frame(-44, WIDTH, HEIGHT, 'UIRes/baoxiang/title.png'),
        image('UIRes/repeat/text.png', { var: 'img_chance', ...middle(-70, -270) }),
        image('UIRes/shop/Image_shop_05.png', {
          var: 'img_ball',
          ...middle(170, -264),
          width: 150,
          height: 150,
        }),
        ...BOXES.map(chest),
        image(
          'UIRes/baoxiang/keys.png',
          { var: 'keys', ...middle(0, 440) },
          ...[1, 2, 3].map((number) =>
            image('UIRes/baoxiang/key.png', { name: `key${number}`, ...middle((number - 2) * 92, 0) }),
          ),
        ),
        button(
          'common/btn_red.png',
          { var: 'btn_AD', ...middle(130, 440) },
          image('UIRes/baoxiang/Image_baoxiang_03.png', { name: 'AD', ...middle(0, -6) }),
        ),
        button(
          'common/btn_blue.png',
          { var: 'btn_close', ...middle(-200, 440) },
          image('UIRes/add/Image_add_05.png', middle(0, -5)),
        ),
      ),
    ),
  ],
  { ani1: popIn('Frame_BG'), ani_close: timeline('wait', ...stir) },
);
