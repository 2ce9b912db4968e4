import { at, disc, type Picture, picture } from '#content/picture';
import { bigCoin, EDGE, main, pearl, porcelain, sheet, video } from './parts';

/** What several screens share. */
export const common: Record<string, Picture> = {
  /** The coin counter: its coin, and the porcelain that its number stands on. */
  'prefab/1-03.png': picture(56, 56, bigCoin()),
  'prefab/1-04.png': picture(90 + 2 * EDGE, 52 + 2 * EDGE, porcelain(90, 52), [20, 50, 20, 50]),
  /** Flies at 0.8 of its size, and then covers the counter's coin. */
  'common/tips-09.png': picture(70, 70, at(0, 0, bigCoin(), 1.25)),
  'common/ring.png': picture(120, 120, disc(0, 0, 53, { fill: 'none', stroke: '#fff', strokeWidth: 6 })),
  'common/game-40.png': pearl('close'),
  /** The frame of every pop-up, as large as it is needed. */
  'common/panel.png': picture(200, 220, sheet(200, 220), [90, 90, 90, 90]),
  'common/double.png': main(400, '双倍领取', { thing: video() }),
};
