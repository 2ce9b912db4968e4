import { disc, outwards, type Picture, picture, rays } from '#content/picture';
import { bigCoin, headline, link, main, twinkle, video } from './parts';

/** After the work: the show, the coins, the looks that are now free. */
export const end: Record<string, Picture> = {
  'com/common_text_03.png': headline('美甲完成'),
  'common/end-25.png': picture(60, 60, bigCoin()),
  'com/common_btn_03.png': main(400, '三倍领取', { thing: video(), height: 98, size: 50 }),
  'end/plain.png': link('普通领取'),

  'unlock/title.png': headline('新款式', 96),
  'unlock/halo.png': picture(
    400,
    400,
    disc(0, 0, 200, { fill: outwards(['#ff8fb8', 0.9], ['#c23a86', 0.55, 0.45], ['#5a1650', 0]) }),
  ),
  'unlock/rays.png': picture(400, 400, rays(200, 12, '#ffe9c9', 0.55)),
  'unlock/shine.png': picture(
    200,
    200,
    disc(0, 0, 100, { fill: outwards(['#ffffff', 0.6], ['#ffffff', 0.3, 0.5], ['#ffffff', 0]) }),
  ),
  'unlock/twinkle.png': picture(44, 44, twinkle(0, 0, 1, '#fff3c4')),
};
