import {
  at,
  blur,
  box,
  checkBox,
  checkTick,
  coin,
  down,
  group,
  hand,
  iconButton,
  type Picture,
  panel,
  picture,
  ribbon,
  TONES,
  videoMark,
} from '#content/picture';
import { body, checkWords, link, words } from './words';

/** What several screens share. */
export const common: Record<string, Picture> = {
  'common/btn_red.png': body(360, 120, 'berry'),
  'common/btn_blue.png': body(240, 104, 'sky'),
  'common/btn_close.png': picture(100, 100, iconButton(80, 'coral', 'close')),
  'common/hand.png': picture(120, 130, at(-4, -2, hand(), 1, -8)),
  'common/tail.png': picture(
    44,
    120,
    // A dark edge, or it would be lost on a light road.
    group(
      box(0, 0, 36, 112, 18, { fill: down(['#2b2153', 0.75, 0], ['#2b2153', 0.6, 0.75], ['#2b2153', 0, 1]) }),
      {
        filter: blur(2),
      },
    ) + box(0, 0, 22, 100, 11, { fill: down(['#ffd84a', 1, 0], ['#ffd84a', 1, 0.75], ['#ffd84a', 0, 1]) }),
  ),
  'common/text_1.png': words('继续', 'sky'),
  'common/text_3.png': words('签到得', 'sun', 34),
  'common/check.png': picture(48, 48, checkBox(38)),
  'common/tick.png': picture(48, 48, checkTick(40)),
  'common/video.png': picture(64, 52, videoMark(TONES.grape)),
  /** The frame of every pop-up, as large as it is needed. */
  'common/panel.png': picture(320, 350, panel(240, 260), [120, 120, 130, 120]),
  'UIRes/repeat/Image_repeat_04.png': picture(100, 100, at(0, 0, coin(), 1.4)),
  'endWheel_0/text_ptlingqu.png': link('普通领取'),
  'modify/coin/text_lingqu.png': link('看视频领取'),
  'modify/jump/text_thx.png': link('不用了，谢谢'),
  'modify/coin/text_thx.png': link('不用了，谢谢'),
  'modify/tryskin/text_thx.png': link('不用了，谢谢'),
  'modify/coin/text.png': checkWords('看视频领取金币'),
  'modify/sign/text.png': checkWords('看视频双倍领取'),
};

/** A pop-up's title. */
export const title = (text: string, width = 330): Picture =>
  picture(width + 150, 150, ribbon(width, 100, text));
