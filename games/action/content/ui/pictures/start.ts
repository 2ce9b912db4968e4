import sharp from 'sharp';
import {
  at,
  box,
  caption,
  disc,
  down,
  logo,
  type Picture,
  photo,
  picture,
  slab,
  TONES,
  textWidth,
} from '#content/picture';
import { NIGHT } from '../drawing/hudParts';
import { heroPeeking, heroUpright } from '../drawing/portraits';
import { sign } from '../drawing/signs';

const UPRIGHT = 620;
/** Rows of the upright portrait: above and below these lies what must not stretch. */
const NECK: [from: number, to: number] = [0.488, 0.548];

/** One piece of the upright hero, so that its neck alone grows. */
const slice = (from: number, to: number): Picture => {
  const [top, bottom] = [Math.round(from * UPRIGHT), Math.round(to * UPRIGHT)];
  const width = Math.round(UPRIGHT * 0.5);
  return picture(width, bottom - top, async () => {
    const piece = await sharp(await heroUpright(UPRIGHT))
      .extract({ left: Math.round((UPRIGHT - width) / 2), top, width, height: bottom - top })
      .png()
      .toBuffer();
    return photo(piece, 0, 0, width, bottom - top);
  });
};

const HINTS = [
  '选一关玩玩',
  '选一关玩玩',
  '推动摇杆走一走',
  '滑动屏幕看看四周',
  '点一下跳起来',
  '按住！伸脖子飞上屋顶',
  '飞完按跳跃站起来',
  '变身狂暴形态',
  '用蹄子攻击',
  '跟着黄圈走，完成任务就过关',
  '先点这里下来，再学下一招',
  '先变回小鹿，才能伸脖子',
  '滑动屏幕，对准一座房子',
];

const SIZE = 38;
/** All are as wide as the longest, so that they can take each other's place. */
const WIDEST = Math.max(...HINTS.map((text) => textWidth(text, SIZE)));

const speech = (text: string): Picture =>
  picture(
    WIDEST + 104,
    108,
    slab(textWidth(text, SIZE) + 76, 82, TONES.milk, { radius: 38, lip: 8 }) +
      caption(0, -4, SIZE, text, { fill: '#43366f' }),
  );

export const start: Record<string, Picture> = {
  'load/head.png': slice(0, NECK[0]),
  'load/neck.png': slice(...NECK),
  'load/body.png': slice(NECK[1], 1),
  'load/shadow.png': picture(240, 60, '<ellipse rx="110" ry="24" fill="#2a1b5c" opacity=".28"/>'),
  'load/hoof.png': picture(
    84,
    84,
    slab(64, 64, TONES.sun, { radius: 32, lip: 6 }) + at(0, -3, sign('hoof', '#fff', '#ffb52e'), 0.62),
  ),
  ...Object.fromEntries(HINTS.map((text, i) => [`guide/${i + 1}.png`, speech(text)])),
  'guide/ring.png': picture(
    260,
    260,
    disc(0, 0, 104, { fill: 'none', stroke: '#ffd84a', strokeWidth: 8 }) +
      disc(0, 0, 121, { fill: 'none', stroke: '#ffd84a', strokeWidth: 4, opacity: 0.4 }),
  ),
  'guide/swipe.png': picture(
    430,
    100,
    [
      [NIGHT, 26, 0.5],
      ['#fff', 13, 1],
    ]
      .map(
        ([color, width, opacity]) =>
          `<path d="M-190 0H190M-160-30L-190 0L-160 30M160-30L190 0L160 30" fill="none" stroke="${color}" stroke-width="${width}" opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`,
      )
      .join(''),
  ),
};

export const splash: Record<string, Picture> = {
  'load/title.png': picture(
    830,
    330,
    logo(0, -44, 146, '小鹿闹翻天') +
      at(
        0,
        88,
        box(0, 0, 320, 62, 31, { fill: down('#ff8db4', '#e0447c'), stroke: '#841543', strokeWidth: 5 }) +
          caption(0, 0, 37, '大闹小镇', { ink: '#841543', spacing: 9 }),
      ),
  ),
  'load/hero.png': picture(620, 620, async () => photo(await heroPeeking(930), 0, 0, 620, 620)),
  'load/track.png': picture(
    60,
    48,
    box(0, 0, 56, 44, 22, { fill: NIGHT, fillOpacity: 0.72, stroke: '#fff', strokeWidth: 4 }),
    [0, 28, 0, 28],
  ),
  'load/bar.png': picture(
    60,
    32,
    box(0, 0, 56, 32, 16, { fill: down('#ffe27a', '#ffa51f') }) +
      box(0, -8, 34, 6, 3, { fill: '#fff', opacity: 0.6 }),
    [0, 28, 0, 28],
  ),
};
