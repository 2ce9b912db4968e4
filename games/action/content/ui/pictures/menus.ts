/*
 * Draws the buttons, panels, titles and cards of the screens around play: home, level choice,
 * suits, settings and free coins. Each screen has its own record, and the three exports at the end
 * join them into groups that are packed together. Most entries are one call to a shared drawing
 * function inside `picture`; `go`, `title`, `words` and `link` already return a finished Picture.
 * Texts are painted into the images, so changing a word or an amount means drawing the picture
 * again. `glass` here comes from the HUD parts and takes a position first, unlike the function of
 * that name used for the offers.
 */
import {
  at,
  blur,
  box,
  caption,
  cell,
  checkBox,
  checkTick,
  coin,
  coins,
  disc,
  doneTick,
  down,
  glow,
  group,
  heart,
  icon,
  iconButton,
  line,
  logo,
  note,
  type Picture,
  padlock,
  panel,
  picture,
  rays,
  ribbon,
  slab,
  TONES,
  type ToneName,
  videoMark,
} from '#content/picture';
import { glass, NIGHT, tag } from '../drawing/hudParts';
import { go, link, sheet, title, words } from '../drawing/menuParts';
import { type SignName, sign } from '../drawing/signs';

/**
 * The mark in leaf colours, for the green claim button. The purple button in `skin` calls
 * `videoMark` without a tone instead.
 */
const video = (): string => videoMark(TONES.leaf);

/** Title of the game, shared by the start page and the home screen. */
const gameTitle = (size: number): Picture =>
  picture(
    size * 5.7,
    size * 2.3,
    logo(0, -size * 0.3, size, '小鹿闹翻天') +
      at(
        0,
        size * 0.62,
        box(0, 0, size * 2.1, size * 0.42, size * 0.21, {
          fill: down('#ff8db4', '#e0447c'),
          stroke: '#841543',
          strokeWidth: 5,
        }) + caption(0, 0, size * 0.25, '大闹小镇', { ink: '#841543', spacing: size * 0.06 }),
      ),
  );

/** Only as wide as its corners: screens make it wider. */
const frame = (height: number, tone: ToneName, radius = 52, edge = 17): Picture =>
  picture(320, height + 110, panel(220, height, tone, radius, edge), [0, 150, 0, 150]);

/** What several screens share. */
const common: Record<string, Picture> = {
  'menu/back.png': picture(116, 116, iconButton(92, 'sky', 'back')),
  'menu/close.png': picture(116, 116, iconButton(92, 'coral', 'close')),
  'menu/home.png': picture(146, 146, iconButton(122, 'sky', 'home', { radius: 44 })),
  'menu/again.png': picture(146, 146, iconButton(122, 'berry', 'again', { radius: 44 })),
  'menu/gear.png': picture(112, 112, iconButton(88, 'night', 'gear', { radius: 32 })),
  'menu/left.png': picture(124, 124, iconButton(100, 'milk', 'back')),
  'menu/right.png': picture(124, 124, iconButton(100, 'milk', 'forward')),
  'menu/purse.png': picture(244, 76, glass(0, 0, 236, 60, 30, 0.62) + at(-94, 0, coin(), 1.08)),
  'menu/more.png': picture(
    76,
    76,
    slab(58, 58, TONES.leaf, { radius: 20, lip: 6 }) +
      at(0, -3, '<path d="M-13 0H13M0-13V13" stroke="#fff" stroke-width="8" stroke-linecap="round"/>'),
  ),
  'menu/video.png': picture(76, 64, at(0, 0, videoMark(), 0.95)),
  'menu/lock.png': picture(
    76,
    76,
    disc(0, 0, 32, { fill: NIGHT, stroke: '#fff', strokeWidth: 3 }) + at(0, -1, padlock(), 0.66),
  ),
  'menu/panel.png': frame(560, 'sky'),
  'menu/smallPanel.png': frame(480, 'grape'),
  'menu/check.png': picture(56, 56, checkBox(44)),
  'menu/tick.png': picture(56, 56, checkTick(46)),
};

/**
 * `free` and `freeOpen` differ in tone alone; size and text are the same, so one can take the
 * other's place without moving the layout. The tag keeps two wide spaces between its characters, a
 * gap that the picture itself leaves unfilled.
 */
const home: Record<string, Picture> = {
  'home/title.png': gameTitle(112),
  'home/levels.png': go(392, 136, 'sun', '闯关', { icon: 'play', size: 66 }),
  'home/tag.png': picture(150, 52, tag(0, 0, '第　　关', 25, '#8f3d04')),
  'home/free.png': go(288, 112, 'night', '自由破坏', { size: 42 }),
  'home/freeOpen.png': go(288, 112, 'coral', '自由破坏', { size: 42 }),
  'home/newMode.png': picture(300, 62, tag(0, 0, '新玩法解锁啦！', 30, '#c22c68')),
};

/**
 * Open, current and locked cards share a sheet of 232 by 372. The current one has a picture 20
 * larger both ways, to hold a blurred yellow box that stands out 9 on every side, so cards line up
 * by their middles and not by their corners. `shade` repeats the 206 by 212 box with radius 26 of
 * the level pictures in the icons, and has to change along with them. The number plates run from 1
 * to 11.
 */
const levels: Record<string, Picture> = {
  'levels/title.png': title('选择关卡', 60, '#1d2a6b'),
  'levels/card.png': picture(264, 408, sheet(232, 372, TONES.milk)),
  'levels/now.png': picture(
    284,
    428,
    box(0, 0, 250, 390, 46, { fill: '#ffd84a', opacity: 0.9, filter: blur(9) }) + sheet(232, 372, TONES.sun),
  ),
  'levels/done.png': picture(60, 60, doneTick(50)),
  'levels/locked.png': picture(264, 408, sheet(232, 372, TONES.stone)),
  'levels/lock.png': picture(
    116,
    116,
    disc(0, 0, 50, { fill: NIGHT, fillOpacity: 0.72, stroke: '#fff', strokeWidth: 3 }) +
      at(0, -1, padlock(), 1.1),
  ),
  'levels/shade.png': picture(212, 218, box(0, 0, 206, 212, 26, { fill: '#5c6690', fillOpacity: 0.5 })),
  'levels/reward.png': picture(200, 52, box(0, 0, 196, 48, 24, { fill: '#2a2f5c', fillOpacity: 0.1 })),
  ...Object.fromEntries(
    Array.from({ length: 11 }, (_, i) => [
      `levels/${i + 1}.png`,
      picture(
        80,
        76,
        slab(62, 56, TONES.sky, { radius: 20, lip: 5 }) +
          caption(0, -3, 36, `${i + 1}`, { ink: TONES.sky.ink }),
      ),
    ]),
  ),
};

/**
 * `frame(430)` gives a picture of 320 by 540, of which 150 on either side stays fixed and 20 in
 * the middle stretches. The panel is 220 wide, so the fixed part covers 50 of margin and 100 of
 * panel, well past the rounded corner of 46. `missing` and `owned` share one size, so a part can
 * change state in place.
 */
const skin: Record<string, Picture> = {
  'skin/panel.png': frame(430, 'grape', 46, 13),
  'skin/parts.png': words('套装部件', 33),
  'skin/missing.png': picture(176, 134, cell(156, 112, 'plain', 26)),
  'skin/owned.png': picture(176, 134, cell(156, 112, 'chosen', 26)),
  'skin/tick.png': picture(48, 48, doneTick(40)),
  'skin/plus.png': picture(
    58,
    58,
    slab(44, 44, TONES.sun, { radius: 16, lip: 5 }) +
      at(0, -2, '<path d="M-9 0H9M0-9V9" stroke="#fff" stroke-width="6.5" stroke-linecap="round"/>'),
  ),
  'skin/buff.png': picture(126, 54, box(0, 0, 122, 50, 25, { fill: '#6a4bd0', fillOpacity: 0.12 })),
  'skin/start.png': go(308, 112, 'sun', '出发', { icon: 'play', size: 54 }),
  'skin/name.png': picture(400, 100, ribbon(270, 68, '', 'berry')),
  'skin/stand.png': picture(
    470,
    130,
    '<ellipse cy="14" rx="230" ry="46" fill="#3a1c86" opacity=".35"/><ellipse cy="4" rx="216" ry="42" fill="#8458f2"/><ellipse cy="-4" rx="216" ry="42" fill="#d6c2ff"/><ellipse cy="-4" rx="186" ry="33" fill="#f1e8ff"/>',
  ),
  'skin/whole.png': picture(176, 272, glass(0, -6, 164, 252, 30, 0.5)),
  'skin/wholeTag.png': picture(150, 44, tag(0, 0, '整套效果', 25, '#8f3d04')),
  'skin/part.png': picture(250, 250, cell(220, 220, 'special', 40)),
  'skin/ribbon.png': picture(420, 120, ribbon(290, 84, '', 'berry')),
  'skin/gain.png': picture(348, 88, box(0, 0, 344, 84, 28, { fill: '#e5f9d3' })),
  'skin/price.png': picture(304, 136, slab(276, 108, TONES.sun) + at(-80, -6, coin(), 1)),
  'skin/video.png': go(276, 108, 'grape', '免费', { thing: videoMark(), size: 48 }),
};

/**
 * These names go straight to `icon`, and each has an on and an off picture in `settings`. Both
 * pictures use the same slab and canvas, so toggling does not move the button.
 */
type Switch = 'music' | 'sound' | 'shake';
/**
 * The icon is drawn in ink first and then in white 4 higher, so the ink shows below as a shadow.
 * The slab's bottom colour is passed as the icon's second colour, to go with the ground it lies
 * on.
 */
const switchOn = (name: Switch, tone: ToneName): Picture =>
  picture(
    136,
    136,
    slab(112, 108, TONES[tone], { radius: 36, lip: 9 }) +
      at(0, -1, icon(name, TONES[tone].ink, TONES[tone].ink), 1.24) +
      at(0, -5, icon(name, '#fff', TONES[tone].bottom), 1.24),
  );
/** Off is a shape, not only a colour. */
const switchOff = (name: Switch): Picture =>
  picture(
    136,
    136,
    slab(112, 108, TONES.stone, { radius: 36, lip: 9 }) +
      group(at(0, -5, icon(name, '#fff', '#9aa2b8'), 1.24), { opacity: 0.85 }) +
      line('M-30 24L30-34', '#5c667d', 9) +
      line('M-30 24L30-34', '#fff', 4),
  );

/**
 * The line has a fixed length of 104, which fits exactly four full-width characters at size 26.
 * Both present texts have four; a longer or shorter one needs another path.
 */
const underlined = (text: string): Picture =>
  picture(200, 92, note(0, 0, 26, text, { fill: '#1a66c9' }) + line('M-52 20H52', '#1a66c9', 2));

/**
 * The sign has a fixed place and the text starts at -32, aligned left, so names of different
 * length begin at the same x. Three characters at size 36 end near 76, inside the half width of
 * 100.
 */
const sliderName = (name: SignName, text: string): Picture =>
  picture(
    200,
    64,
    at(-68, 0, sign(name, '#6a4bd0', '#fff9ee'), 0.8) +
      caption(-32, 0, 36, text, { fill: '#6a4bd0', align: 'left' }),
  );

/**
 * `track` and `bar` have the same size and the same fixed ends of 20, so the filled part lies
 * exactly over the empty one; their middle 20 stretches. The knob is round because its radius of
 * 31 is half of its 62. In `stops` the three words stand at -199, 0 and 199, each under its tick;
 * the outer ones reach about 212 of the 225 available, so wider spacing needs a wider picture.
 */
const settings: Record<string, Picture> = {
  'set/panel.png': frame(372, 'sky'),
  'set/title.png': picture(400, 120, ribbon(230, 84, '设置')),
  'set/pause.png': picture(400, 120, ribbon(230, 84, '暂停')),
  'set/music.png': switchOn('music', 'berry'),
  'set/sound.png': switchOn('sound', 'leaf'),
  'set/shake.png': switchOn('shake', 'grape'),
  'set/musicOff.png': switchOff('music'),
  'set/soundOff.png': switchOff('sound'),
  'set/shakeOff.png': switchOff('shake'),
  'set/track.png': picture(60, 24, box(0, 0, 56, 20, 10, { fill: '#d9d3ea' }), [0, 20, 0, 20]),
  'set/bar.png': picture(60, 24, box(0, 0, 56, 20, 10, { fill: down('#5fd0ff', '#2f9bf7') }), [0, 20, 0, 20]),
  'set/knob.png': picture(78, 78, slab(62, 62, TONES.milk, { radius: 31, lip: 6 })),
  'set/turn.png': sliderName('swipe', '灵敏度'),
  'set/view.png': sliderName('eye', '视距'),
  'set/stops.png': picture(
    450,
    92,
    ['近', '中', '远']
      .map(
        (word, i) =>
          line(`M${(i - 1) * 199}-24V-10`, '#b3a8d8', 5) +
          note((i - 1) * 199, 18, 26, word, { fill: '#6a4bd0' }),
      )
      .join(''),
  ),
  'set/go.png': go(356, 124, 'sun', '继续', { icon: 'play', size: 58 }),
  'set/privacy.png': underlined('隐私政策'),
  'set/terms.png': underlined('用户协议'),
};

/**
 * In `sum` the order is glow, rays, coins, then the amount, so the number stays readable on top.
 * The amount is part of the image: a different reward needs a new text here. It starts at -12 and
 * grows to the right, away from the coins centred at -116.
 */
const coinsPage: Record<string, Picture> = {
  'coins/title.png': picture(440, 120, ribbon(290, 84, '免费金币')),
  'coins/sum.png': picture(
    440,
    260,
    glow(170, '#ffe08a', 0.95) +
      rays(180, 14, '#ffd23d', 0.42) +
      at(-116, 4, coins(3), 1.75) +
      caption(-12, 0, 92, '+500', { ink: '#8f3d04', fill: down('#fff6b8', '#ffb52e'), align: 'left' }),
  ),
  'coins/claim.png': go(400, 120, 'leaf', '领取', { thing: video(), size: 58 }),
  'coins/watch.png': picture(270, 44, note(0, 0, 28, '看视频领取金币')),
  'coins/no.png': link('不用了，谢谢'),
  'coins/heart.png': picture(76, 76, heart()),
};

/**
 * Later spreads win over earlier ones, but the prefixes `menu/` and `set/` keep these two apart.
 * The soft shades also use `menu/`, for `dim` and `night`; reusing either name here would replace
 * that shade once all sheets are merged.
 */
export const menus: Record<string, Picture> = { ...common, ...settings };
/**
 * Free coins are packed with the home screen, and their prefixes keep the names from clashing.
 */
export const lobby: Record<string, Picture> = { ...home, ...coinsPage };
/**
 * Level cards and suits share a sheet. The cards' own scenes are not here but among the icons,
 * under their table names.
 */
export const choices: Record<string, Picture> = { ...levels, ...skin };
