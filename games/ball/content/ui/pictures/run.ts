import {
  at,
  barFill,
  barTrack,
  caption,
  coin,
  disc,
  glass,
  type IconName,
  icon,
  iconButton,
  line,
  type Picture,
  picture,
  type Svg,
  slab,
  TONES,
  type ToneName,
  videoMark,
} from '#content/picture';

const INK = '#2b2153';

/** A round-cornered button with its name below. */
const feature = (tone: ToneName, name: IconName, text: string): Picture =>
  picture(
    120,
    132,
    at(0, -14, iconButton(88, tone, name, { radius: 31 })) +
      caption(0, 42, 27, text, { ink: INK, edge: 0.2 }),
  );

/** A bead of the level row; the number is live. */
const bead = (tone: ToneName, sign: Svg = ''): Picture =>
  picture(72, 76, slab(56, 58, TONES[tone], { radius: 28, lip: 5 }) + at(0, -2, sign));

const tip = (sign: Svg, text: string, ink: string): Picture =>
  picture(260, 84, at(-84, 0, sign) + caption(-50, 0, 46, text, { ink, align: 'left' }));

/** An arrow head that points up. */
const chevron = (y: number, opacity: number): Svg =>
  line(`M-34 ${y}L0 ${y - 26}L34 ${y}`, INK, 25, { opacity }) +
  line(`M-34 ${y}L0 ${y - 26}L34 ${y}`, '#ffd84a', 14, { opacity });

/** Everything over the game itself. */
export const run: Record<string, Picture> = {
  'set&main/icon_1.png': bead('leaf', at(0, 0, icon('check', '#fff'), 0.72)),
  'set&main/icon_2.png': bead('sun'),
  'set&main/icon_3.png': bead('sky'),
  'set&main/icon_4.png': bead('grape'),
  'set&main/line.png': picture(404, 30, glass(400, 24, 0.5)),
  'set&main/btn_set.png': picture(108, 108, iconButton(84, 'grape', 'gear', { radius: 30 })),
  'set&main/btn_shop.png': feature('berry', 'shirt', '皮肤'),
  'set&main/btn_sign.png': feature('sky', 'calendar', '签到'),
  'set&main/btn_level.png': feature('leaf', 'flag', '关卡'),
  'set&main/btn_coin.png': picture(
    120,
    132,
    at(0, -14, slab(88, 88, TONES.mint, { radius: 31 }) + at(0, -12, coin(), 0.86)) +
      at(34, -50, videoMark(TONES.grape), 0.62),
  ),
  'set&main/btn_skip.png': feature('grape', 'skip', '跳过'),
  'UIRes/game/coin_box.png': picture(220, 68, glass(196, 56)),
  'UIRes/game/coin.png': picture(76, 76, at(0, 0, coin(), 1.08)),
  'UIRes/game/lives.png': picture(190, 76, glass(176, 62)),
  /** Lies over the ball of a slot that is empty. */
  'UIRes/game/empty.png': picture(
    56,
    56,
    disc(0, 0, 27, { fill: '#8d97c4' }) +
      disc(0, 0, 24, { fill: '#4d5a94', stroke: '#c3caea', strokeWidth: 3, dash: '7 6' }),
  ),
  /** Longer than its fill: the badge lies over its left end. */
  'UIRes/game/bar.png': picture(295, 42, barTrack(291, 36)),
  'UIRes/game/bar_fill.png': picture(257, 28, barFill(257, 28, 'leaf')),
  'UIRes/game/badge.png': picture(92, 96, slab(76, 78, TONES.sun, { radius: 38, lip: 6 })),
  'UIRes/game/goal.png': picture(
    60,
    64,
    slab(48, 50, TONES.berry, { radius: 24, lip: 4 }) + at(0, -2, icon('flag', '#fff'), 0.56),
  ),
  'UIRes/game/hint.png': picture(
    480,
    80,
    caption(0, 0, 50, '向前滑动开始游戏', { ink: '#35267f', edge: 0.19, spacing: 2 }),
  ),
  'UIRes/game/guide.png': picture(
    560,
    80,
    caption(0, 0, 46, '手指滑动，球就往哪滚', { ink: '#35267f', edge: 0.19, spacing: 1 }),
  ),
  'UIRes/game/chevrons.png': picture(120, 150, chevron(-26, 1) + chevron(14, 0.72) + chevron(54, 0.44)),
  'UIRes/game/Image_game_06.png': tip(at(0, 0, coin(), 0.9), '+10', TONES.berry.ink),
  'UIRes/game/Image_game_07.png': tip(
    at(0, 0, icon('flag', TONES.sky.ink), 1.1) + icon('flag', TONES.sun.top),
    '复活点',
    TONES.sky.ink,
  ),
};
