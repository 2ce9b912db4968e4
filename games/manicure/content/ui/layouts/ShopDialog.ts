import { button, digits, group, image, list, middle, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, purse } from './parts';

const tab = (number: number): LayoutNode =>
  image(
    'game/shoptab2.png',
    {
      var: `tabBtn${number}`,
      name: `tabBtn${number}`,
      centerX: (number - 2) * 222,
      top: 0,
    },
    image(`shop/level_tabitem_0${number}_2.png`, { name: 'label', ...middle(0, -2) }),
  );

const tool = group(
  { width: 222, height: 220 },
  image('shop/cell.png', middle(0, 2)),
  image('', { name: 'icon', ...middle(0, 0), width: 184, height: 184 }),
  image('shop/lock.png', { name: 'unlock', ...middle(66, 62) }),
  image('shop/chosen.png', { name: 'selectImg', ...middle(0, 0), visible: false }),
);

export const shopDialog = screen('script/core/ShopDialog', [
  clearRoom(
    1130,
    purse(),
    group(
      { var: 'showLayer', name: 'showLayer', left: 0, right: 0, bottom: 0, height: 742, blocksTouch: true },
      image('shop/shade.png', { left: 0, right: 0, top: 40, mouseEnabled: false }),
      tab(1),
      tab(2),
      tab(3),
      image('shop/drawer.png', { left: 0, right: 0, top: 84, bottom: -240, mouseEnabled: false }),
      list({ var: 'list', name: 'list', centerX: 5, top: 98, width: 676, height: 456, columns: 3 }, tool),
      button(
        'shop/buy.png',
        {
          var: 'selectBtn',
          name: 'selectBtn',
          centerX: -130,
          bottom: 14,
          visible: false,
        },
        image('shop/coin.png', middle(-92, -6)),
        digits('1000', 'price', { name: 'txt', ...middle(36, -6) }),
      ),
      image('shop/using.png', { var: 'inUse', name: 'inUse', centerX: 0, bottom: 36, mouseEnabled: false }),
      button('shop/free.png', {
        var: 'videoBtn',
        name: 'videoBtn',
        centerX: 200,
        bottom: 14,
        visible: false,
      }),
      button('common/game-40.png', {
        var: 'closeBtn',
        name: 'closeBtn',
        right: 8,
        y: -64,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
  ),
]);
