import { at, disc, down, gift, type Picture, picture } from '#content/picture';
import { EDGE, feature, GOLD, main, pearl, plainIcon, porcelain, salonSign } from './parts';

/** The hub: the customer sits in the middle, everything to press lies on her table or beside her. */
export const home: Record<string, Picture> = {
  'home/play.png': main(440, '开始美甲', { height: 132, size: 68 }),
  'home/gear.png': pearl('gear'),
  'home/sign.png': feature(96, 'pink', plainIcon('calendar'), '签到'),
  'home/shop.png': feature(96, 'pink', salonSign('shop'), '工具'),
  'home/tray.png': picture(370 + 2 * EDGE, 122 + 2 * EDGE, porcelain(370, 122)),
  'home/dish.png': picture(
    112,
    112,
    disc(0, 3, 48, { fill: '#eebfd0' }) +
      disc(0, 0, 48, { fill: down('#fff', '#ffeef4'), stroke: GOLD, strokeOpacity: 0.5, strokeWidth: 2 }),
  ),
  /** The three looks that the next gift will free. */
  'home/next.png': picture(
    100 + 2 * EDGE,
    418 + 2 * EDGE,
    porcelain(100, 418, 50, 0.9) + at(0, -160, gift(), 0.96),
  ),
};
