/*
 * Draws the pictures for the end of a level and for newly freed looks, keyed by the path under
 * which they are asked for. Shapes are placed around 0, 0 in the middle of their picture, and what
 * is added later lies on top.
 */
import { at, blur, disc, down, outwards, type Picture, picture, rays, shape } from '#content/picture';
import { bigCoin, GOLD, headline, link, main, PLUM, twinkle, video, words } from './parts';

/** What the customer says; the tail points right, to her. */
const speech = (text: string): Picture => {
  const bubble = 'M-82-36H66Q98-36 101-8L122 10L98 14Q90 34 66 34H-82Q-117 34-117-1Q-117-36-82-36Z';
  // The canvas is fixed and does not grow with the text. The tail's tip at 122 is just inside the
  // half width of 125, and the shadow goes first so that the bubble covers it.
  return picture(
    250,
    120,
    at(0, 5, shape(bubble, { fill: PLUM, opacity: 0.28, filter: blur(5) })) +
      shape(bubble, { fill: down('#ffffff', '#fff1f6'), stroke: GOLD, strokeWidth: 2 }) +
      words(-4, -1, 33, text),
  );
};

/** After the work: the show, the coins, the looks that are now free. */
export const end: Record<string, Picture> = {
  'com/common_text_03.png': headline('美甲完成'),
  'common/end-25.png': picture(60, 60, bigCoin()),
  'com/common_btn_03.png': main(400, '三倍领取', { thing: video(), height: 98, size: 50 }),
  'end/thanks.png': speech('谢谢你！'),
  'end/love.png': speech('好喜欢呀！'),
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
