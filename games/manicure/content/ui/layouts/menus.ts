/*
 * Builds the node trees of three pop-up screens, each registered under a script path, with the
 * pictures, buttons and counters addressed by their var and name strings. Each puts its content in
 * clearRoom, so it shrinks when the room above the banner is too low. The offer and sign-in
 * screens lay dim before clearRoom, at the top level, so the shade also covers the banner's strip;
 * the shop has no shade and blocks touches only on its own drawer.
 */
import { button, digits, group, image, list, middle, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, closeButton, dim, frame, purse } from './parts';

/**
 * The size 620 by 860 stands three times, for the group, frame and closeButton, and must change in
 * all of them, since the last two work out their places from it. passBtn starts hidden and sits at
 * 498, 68 below the frame's edge at 430.
 */
export const tryUseDialog = screen('script/core/TryUseDialog', [
  dim(),
  clearRoom(
    1090,
    group(
      { var: 'tryBg', name: 'tryBg', ...middle(0, -20), width: 620, height: 860 },
      ...frame(620, 860, 'offer/title.png'),
      image('offer/stage.png', { var: 'spAdd', ...middle(0, -108) }),
      image('', { var: 'icon', name: 'icon', ...middle(0, -96), width: 520, height: 381 }),
      image('offer/words.png', { var: 'tool2', ...middle(0, 168) }),
      button('offer/try.png', { var: 'videoBtn', ...middle(0, 286) }),
      closeButton('Btn_OPClose', 620, 860),
      button('offer/skip.png', { var: 'passBtn', ...middle(0, 498), visible: false }),
    ),
  ),
]);

/**
 * Together with COINS this covers days 1 to 7 without overlap. A day in neither would ask for the
 * picture sign/coins_undefined.png.
 */
const TOOL_DAYS = [2, 3, 7];
const COINS: Record<number, number> = { 1: 1, 4: 2, 5: 3, 6: 3 };

function day(number: number): LayoutNode {
  const last = number === 7;
  const tool = TOOL_DAYS.includes(number);
  const [width, height] = last ? [570, 186] : [178, 214];
  const ending = last ? '_7.png' : '.png';
  // Days 1 to 6 fill two rows of three: day 6 gives column 5 % 3 - 1 = 1 and row 1, so x 196 and y
  // 48. Cards of 178 at steps of 196 leave gaps of 18, and day 7's 570 spans exactly such a row.
  const [x, y] = last
    ? [0, 268]
    : [(((number - 1) % 3) - 1) * 196, -184 + Math.floor((number - 1) / 3) * 232];
  const size = last ? 166 : 122;
  return group(
    { name: `item${number}`, var: `item${number}`, ...middle(x, y), width, height },
    image(`sign/card${ending}`, middle(0, 2)),
    image(`sign/day_${number}.png`, { name: 'day', ...(last ? middle(-206, -56) : middle(0, -75)) }),
    image(tool ? '' : `sign/coins_${COINS[number]}.png`, {
      name: 'goldIcon',
      ...middle(last ? 10 : 0, last ? 0 : tool ? 16 : 4),
      ...(tool && { width: size, height: size }),
    }),
    digits('', 'plum', { name: 'gold', fontSize: 31, ...middle(0, 75) }),
    image(`sign/veil${ending}`, { name: 'sign_mask', ...middle(0, 0), visible: false }),
    image(`sign/today${ending}`, { name: 'today', ...middle(0, 0), visible: false }),
    image('sign/done.png', { name: 'gou', ...middle(width / 2 - 34, height / 2 - 34), visible: false }),
  );
}

/**
 * map also hands day the index and the array, which it ignores; a second parameter on day would
 * receive the index.
 */
export const uiSign = screen('script/core/UISign', [
  dim({ var: 'bg', name: 'bg' }),
  clearRoom(
    1320,
    purse(),
    group(
      { var: 'frame', name: 'frame', ...middle(0, -60), width: 640, height: 806 },
      ...frame(640, 806, 'sign/title.png'),
      ...[1, 2, 3, 4, 5, 6, 7].map(day),
      closeButton('closeBtn', 640, 806),
      button('common/double.png', { var: 'getMoreBtn', ...middle(0, 503) }),
      button('sign/plain.png', { var: 'getBtn', ...middle(0, 609) }),
      image('common/tips-25.png', { name: 'sign-day-1', ...middle(0, 535), visible: false }),
    ),
  ),
]);

/**
 * Tab 2 is centred, its neighbours 222 to each side. The undefined centerY must follow the spread
 * to cancel the one from middle, so that top places the tab.
 */
const tab = (number: number): LayoutNode =>
  image(
    'game/shoptab2.png',
    {
      var: `tabBtn${number}`,
      name: `tabBtn${number}`,
      ...middle((number - 2) * 222, 0),
      centerY: undefined,
      top: 0,
      anchorY: 0,
    },
    image(`shop/level_tabitem_0${number}_2.png`, { name: 'label', ...middle(0, -2) }),
  );

/**
 * Three of these at 222 take 666 of the list's 676.
 */
const tool = group(
  { width: 222, height: 220 },
  image('shop/cell.png', middle(0, 2)),
  image('', { name: 'icon', ...middle(0, 0), width: 184, height: 184 }),
  image('shop/lock.png', { name: 'unlock', ...middle(66, 62) }),
  image('shop/chosen.png', { name: 'selectImg', ...middle(0, 0), visible: false }),
);

/**
 * The drawer reaches 240 below its layer, which ends 96 above the lower edge, so no gap opens
 * under it.
 */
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
          ...middle(-130, 0),
          centerY: undefined,
          bottom: 14,
          visible: false,
        },
        image('shop/coin.png', middle(-92, -6)),
        digits('1000', 'price', { name: 'txt', ...middle(36, -6) }),
      ),
      button('shop/free.png', {
        var: 'videoBtn',
        name: 'videoBtn',
        ...middle(200, 0),
        centerY: undefined,
        bottom: 14,
        visible: false,
      }),
      button('common/game-40.png', {
        var: 'closeBtn',
        name: 'closeBtn',
        x: 656,
        y: -64,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
    ),
  ),
]);
