import { button, digits, group, image, middle, popIn, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { backdrop, closeButton, frame, popUpWithCoins } from './parts';

const WIDTH = 655;
const HEIGHT = 1074;
/** Only the sign-in gives this one. */
const GIFT = 4;

function item(skin: number): LayoutNode {
  const column = (skin - 1) % 3;
  const row = Math.floor((skin - 1) / 3);
  const free = skin === GIFT;
  return group(
    { name: `Item0${skin}`, ...middle((column - 1) * 200, 76 + row * 282), width: 212, height: 280 },
    image('UIRes/shop/slot.png'),
    group(
      { name: 'yiShiYong', width: 212, height: 280, visible: false },
      image('UIRes/shop/Image_shop_04.png'),
      image('UIRes/shop/Image_shop_03.png', middle(0, 86)),
    ),
    image(`UIRes/shop/Image_shop_${String(skin + 4).padStart(2, '0')}.png`, {
      name: 'icon',
      ...middle(0, -36),
    }),
    button(
      'UIRes/shop/Button_shop_02.png',
      { name: 'buyBtn', ...middle(0, 84) },
      image('UIRes/shop/coin.png', { ...middle(-48, -3), visible: !free }),
      digits('1000', 'font04', { name: 'gold', ...middle(18, -3), fontSize: 32, visible: !free }),
      image('common/text_3.png', { ...middle(0, -3), visible: free }),
    ),
    button(
      'UIRes/shop/Button_shop_03.png',
      { name: 'useBtn', ...middle(0, 84), visible: false },
      image('UIRes/shop/Image_shop_01.png', middle(0, -3)),
    ),
  );
}

export const shop = screen(
  'script/PanelShop',
  [
    backdrop(),
    ...popUpWithCoins(
      1150,
      group(
        { name: 'panel', ...middle(0, 22), width: 720, height: 1200 },
        ...frame(0, WIDTH, HEIGHT, 'UIRes/shop/Image_shop_02.png'),
        image('UIRes/tuisong/Image_tuisong_01.png', middle(0, -276)),
        group({ var: 'roleRender', ...middle(0, -286), width: 650, height: 606, scaleX: 0.5, scaleY: 0.5 }),
        ...[1, 2, 3, 4, 5, 6].map(item),
        closeButton(0, WIDTH, HEIGHT, { var: 'closeBtn' }),
      ),
    ),
  ],
  { ani1: popIn('panel') },
);
