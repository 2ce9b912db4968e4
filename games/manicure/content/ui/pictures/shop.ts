/*
 * Draws the shop's drawer, tabs, cells and buttons. The tabs are boxes taller than their canvas,
 * so only the upper corners show as round. The white tab starts at the canvas's upper edge (27 -
 * 75 = -48), the pink one 10 lower, so the white one stands higher. Coin and price are separate
 * nodes that the layout lays on the buy button.
 */
import {
  at,
  blur,
  box,
  coin,
  disc,
  doneTick,
  down,
  note,
  type Picture,
  padlock,
  picture,
  TONES,
} from '#content/picture';
import { cell, main, PLUM, quiet, quietVideo, salonSign, words } from './parts';
import type { SignName } from './signs';

/**
 * Labels ending in _1 are the open state, for the white tab; those ending in _2 suit the pink one,
 * and all tabs start with these. The second colour fills the holes in the sign, so it has to be
 * close to the tab behind it.
 */
const label = (name: SignName, text: string, open: boolean): Picture => {
  const color = open ? TONES.berry.bottom : '#fff';
  return picture(
    180,
    56,
    at(-42, 0, salonSign(name)(color, open ? '#fff' : '#f08fb2'), 0.78) +
      note(30, 0, 32, text, { fill: open ? PLUM : '#fff', font: 'heavy' }),
  );
};

/**
 * The cell's canvas adds 16 to the height, giving 220, the height of the list's item in the
 * layout. The chosen frame adds 40 each way for its glow and so overhangs the item.
 */
const SIZE = [208, 204] as const;

/** The tool turns above; what is sold lies in the drawer, within the thumb's reach. */
export const shop: Record<string, Picture> = {
  'shop/shade.png': picture(720, 60, box(0, 50, 740, 60, 30, { fill: PLUM, opacity: 0.4, filter: blur(14) })),
  'shop/drawer.png': picture(8, 400, box(0, 0, 10, 400, 0, { fill: down('#ffffff', '#ffe6ee') })),
  'game/shoptab1.png': picture(214, 96, box(0, 27, 214, 150, 40, { fill: '#fff' })),
  'game/shoptab2.png': picture(
    214,
    96,
    box(0, 32, 206, 140, 36, {
      fill: down('#f79abb', '#ee7fa6'),
      stroke: '#fff',
      strokeOpacity: 0.5,
      strokeWidth: 2.5,
    }),
  ),
  'shop/level_tabitem_01_1.png': label('polisher', '打磨', true),
  'shop/level_tabitem_01_2.png': label('polisher', '打磨', false),
  'shop/level_tabitem_02_1.png': label('samples', '色卡', true),
  'shop/level_tabitem_02_2.png': label('samples', '色卡', false),
  'shop/level_tabitem_03_1.png': label('file', '甲锉', true),
  'shop/level_tabitem_03_2.png': label('file', '甲锉', false),
  'shop/cell.png': picture(SIZE[0] + 8, SIZE[1] + 16, cell(...SIZE, { radius: 36 })),
  'shop/chosen.png': picture(
    SIZE[0] + 40,
    SIZE[1] + 40,
    box(0, 0, SIZE[0] + 4, SIZE[1] + 4, 38, {
      fill: 'none',
      stroke: '#ff5c93',
      strokeWidth: 14,
      opacity: 0.5,
      filter: blur(6),
    }) + box(0, 0, ...SIZE, 36, { fill: 'none', stroke: TONES.berry.bottom, strokeWidth: 7 }),
  ),
  'shop/lock.png': picture(
    64,
    64,
    disc(0, 0, 28, { fill: '#fff', stroke: '#f3c6d7', strokeWidth: 2.5 }) + at(0, -2, padlock(), 0.72),
  ),
  /** The price is written on it. */
  'shop/buy.png': main(372, '', { height: 112 }),
  'shop/coin.png': picture(70, 70, at(0, 0, coin(), 1.06)),
  /** In the buttons' place once there is nothing to buy. */
  'shop/using.png': picture(260, 80, at(-76, 0, doneTick(50)) + words(26, 0, 36, '使用中')),
  'shop/free.png': quiet(244, 112, '免费', quietVideo()),
};
