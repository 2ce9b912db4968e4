/*
 * Draws the pictures for the ways into the game from a host, the recorder, the tapping hand, other
 * games and self-drawn native ads. Each exported record maps a resource path to a picture, and the
 * atlas index groups these records into sheets and also merges them into one stock, where a
 * repeated path would be replaced by the later one. Shapes are placed around the middle of their
 * picture, with y growing downwards. Joined pieces paint in the order in which they are written,
 * so backgrounds must come before marks and captions.
 */
import {
  at,
  box,
  button,
  COLORS,
  CONFETTI,
  caption,
  cell,
  coins,
  confetti,
  disc,
  down,
  gift,
  group,
  hand,
  heart,
  icon,
  inside,
  line,
  note,
  type Picture,
  panel,
  picture,
  ribbon,
  type Svg,
  shape,
  slab,
  TONES,
  type ToneName,
  videoMark,
} from '#content/picture';

/**
 * Prefix of the side bar pictures' paths, host folders and digits included: `hostPictures('tt',
 * …)` gives `sdkRes/sdk/Shortcut/tt/list_1.png`. Layouts find pictures by these paths, so a change
 * here must be made there too.
 */
const SHORTCUT = 'sdkRes/sdk/Shortcut';

/** A step's number on its badge; the words beside it are live text. */
const step = (number: number, tone: ToneName): Picture =>
  picture(
    484,
    56,
    box(0, 0, 476, 46, 23, { fill: TONES[tone].top, opacity: 0.28 }) +
      at(-214, 0, slab(46, 46, TONES[tone], { radius: 23, lip: 4, shadow: false })) +
      caption(-214, -2, 28, String(number), { ink: TONES[tone].ink }),
  );

/** A host's own screen, seen small: what lies on it is drawn by the host's part. */
const screen = (height: number, content: Svg, tone: string): Svg =>
  box(0, 0, 476, height - 8, 18, { fill: '#ffffff', stroke: tone, strokeWidth: 4 }) +
  group(content, { clip: inside(box(0, 0, 470, height - 14, 15, {})) });

/**
 * Takes the left edge as x but the middle as y, so bars of different lengths line up on the left.
 * With x -218 and width 34 the box is centred at -201 and reaches to -184. The radius of half the
 * height gives round ends.
 */
const bar = (x: number, y: number, width: number, height = 12, fill = '#dfe3ee'): Svg =>
  box(x + width / 2, y, width, height, height / 2, { fill });

/** Step 1: the entry in the corner of the host's first page. Step 2: the side bar with the game in it. */
const hostPictures = (name: string, color: string): Record<string, Picture> => ({
  [`${SHORTCUT}/${name}/list_1.png`]: picture(
    484,
    80,
    screen(
      80,
      box(0, 0, 480, 80, 0, { fill: '#f5f7fc' }) +
        [-12, 0, 12].map((y) => bar(-218, y, 34, 6, color)).join('') +
        [-120, -10, 100].map((x, i) => bar(x, 0, 78, 16, i === 1 ? color : '#d5daea')).join('') +
        disc(212, 0, 15, { fill: 'none', stroke: '#b9c0dc', strokeWidth: 5 }),
      color,
    ),
  ),
  [`${SHORTCUT}/${name}/list_2.png`]: picture(
    484,
    155,
    screen(
      155,
      box(0, 0, 480, 155, 0, { fill: '#c9cee0' }) +
        box(-74, 0, 330, 155, 0, { fill: '#ffffff' }) +
        bar(-218, -50, 120, 14, color) +
        box(-182, 16, 74, 74, 16, { fill: '#f0f2fa', stroke: color, strokeWidth: 4 }) +
        [-88, -2].map((x) => box(x, 16, 62, 62, 14, { fill: '#e6e9f4' })).join(''),
      color,
    ),
  ),
});

/**
 * Leaves 12 free at either side of the button, since 276 lies centred in 300. A mark must bring
 * its own position; its mere presence moves the caption 30 to the right to make room, while the
 * empty default keeps the caption in the middle.
 */
const claim = (text: string, tone: ToneName, mark = ''): Picture =>
  picture(
    300,
    112,
    button(276, 92, tone) + mark + caption(mark ? 30 : 0, -5, 42, text, { ink: TONES[tone].ink }),
  );

/** Steps into the game from the host's side bar. */
export const sliderBar: Record<string, Picture> = {
  [`${SHORTCUT}/reward_box.png`]: picture(
    180,
    190,
    at(0, -4, panel(168, 172, 'sky', 44, 9)),
    [64, 64, 72, 64],
  ),
  [`${SHORTCUT}/reward_box2.png`]: picture(
    484,
    60,
    box(0, 0, 472, 52, 26, { fill: '#fff1c9', stroke: '#f5d58a', strokeWidth: 3 }),
  ),
  [`${SHORTCUT}/title1.png`]: picture(420, 112, at(0, -4, ribbon(290, 78, '每日有礼', 'berry'))),
  [`${SHORTCUT}/title2.png`]: picture(420, 112, at(0, -4, ribbon(290, 78, '快速进入', 'berry'))),
  [`${SHORTCUT}/1.png`]: step(1, 'sky'),
  [`${SHORTCUT}/2.png`]: step(2, 'leaf'),
  [`${SHORTCUT}/3.png`]: step(3, 'sun'),
  [`${SHORTCUT}/list_3.png`]: picture(
    484,
    155,
    at(0, 0, cell(468, 138, 'today', 24)) +
      group(confetti(26, 440, 110, 9), { clip: inside(box(0, -2, 456, 124, 20, {})), opacity: 0.7 }) +
      disc(-60, -2, 56, { fill: CONFETTI[5], opacity: 0.75 }),
  ),
  [`${SHORTCUT}/hand.png`]: picture(90, 104, at(6, 2, hand(), 0.72)),
  [`${SHORTCUT}/gold.png`]: picture(100, 90, at(0, 2, coins(3), 0.92)),
  [`${SHORTCUT}/punct.png`]: picture(
    34,
    34,
    disc(0, 0, 14, { fill: '#ffb321' }) + caption(0, 0, 22, '!', {}),
  ),
  [`${SHORTCUT}/btn_close.png`]: picture(
    88,
    88,
    slab(70, 70, TONES.coral, { radius: 35, lip: 6 }) + at(0, -3, icon('close', '#fff'), 0.8),
  ),
  [`${SHORTCUT}/btn_sidebar.png`]: claim('去侧边栏', 'sun'),
  [`${SHORTCUT}/btn_ok.png`]: claim('知道了', 'sky'),
  [`${SHORTCUT}/btn_claim.png`]: claim('领取', 'sky'),
  [`${SHORTCUT}/btn_claimx2.png`]: picture(
    300,
    112,
    button(276, 92, 'leaf') +
      at(-96, -5, videoMark(TONES.leaf), 0.95) +
      caption(-8, -5, 42, '领取x', { ink: TONES.leaf.ink }),
  ),
  [`${SHORTCUT}/sliderIcon1.png`]: picture(
    100,
    100,
    slab(84, 84, TONES.sun, { radius: 28 }) + at(0, -6, gift(), 0.95),
  ),
  [`${SHORTCUT}/sliderIcon2.png`]: picture(
    100,
    100,
    slab(84, 84, TONES.sky, { radius: 28 }) + at(0, -4, icon('list', '#fff', TONES.sky.bottom), 1.1),
  ),
  [`${SHORTCUT}/tips.png`]: picture(
    34,
    34,
    disc(0, 0, 13, { fill: down('#ff7466', '#ee2f3b'), stroke: '#fff', strokeWidth: 3.5 }),
  ),
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, digit) => [
      `${SHORTCUT}/num/${digit}.png`,
      picture(40, 60, caption(0, 0, 46, String(digit), { ink: TONES.leaf.ink })),
    ]),
  ),
  ...hostPictures('tt', '#22243a'),
  ...hostPictures('kuaishou', '#ff6a1f'),
};

/**
 * A round key, because the radius 37 is half of 74. The caller has to choose a sign that stands
 * out from the tone: white on coral, the coral shade on milk.
 */
const recorder = (tone: ToneName, sign: Svg): Picture =>
  picture(84, 84, slab(74, 74, TONES[tone], { radius: 37 }) + at(0, -4, sign));
/**
 * A filled disc inside a ring. The ring's stroke covers radius 19 to 23, so a gap of 5 remains
 * around the disc of radius 14 and the two stay distinct.
 */
const dot = (color: string): Svg =>
  disc(0, 0, 14, { fill: color }) + disc(0, 0, 21, { fill: 'none', stroke: color, strokeWidth: 4 });
/**
 * Two upright strokes, 9 wide and centred at -8 and 8. Their inner edges lie at -3.5 and 3.5,
 * which leaves a gap of 7 between them.
 */
const bars = (color: string): Svg => line('M-8-12V12M8-12V12', color, 9);

/** The offer of a desktop icon, and the recorder. */
export const hostEntries: Record<string, Picture> = {
  'sdkRes/sdk/shortcut.png': picture(
    127,
    124,
    at(0, 0, slab(112, 108, TONES.milk, { radius: 30 })) + note(0, 36, 18, '添加到桌面', { font: 'heavy' }),
  ),
  'sdkRes/sdk/heartBg.png': picture(
    70,
    64,
    at(
      0,
      0,
      shape('M0 24C-34 2-30-24-13-24C-5-24 0-18 0-15C0-18 5-24 13-24C30-24 34 2 0 24Z', { fill: '#ff8aa0' }),
    ),
  ),
  'sdkRes/sdk/heart.png': picture(74, 70, at(0, 0, heart())),
  'sdkRes/sdk/figer.png': picture(60, 80, at(4, 4, hand(), 0.55)),
  'sdkRes/sdk/luping_start0.png': recorder('coral', dot('#fff')),
  'sdkRes/sdk/luping_start1.png': recorder('milk', dot(TONES.coral.bottom)),
  'sdkRes/sdk/luping_stop0.png': recorder('coral', bars('#fff')),
  'sdkRes/sdk/luping_stop1.png': recorder('milk', bars(TONES.coral.bottom)),
  'sdkRes/sdk/luping_rec.png': picture(
    64,
    22,
    box(0, 0, 60, 20, 10, { fill: '#ee2f3b', stroke: '#fff', strokeWidth: 2 }) + caption(0, 0, 13, 'REC', {}),
  ),
};

/** A hand that taps, as four pictures. */
export const tappingHand: Record<string, Picture> = Object.fromEntries(
  [0, 6, 12, 6].map((drop, i) => [
    `sdkRes/sdk/hand/img_hand_${i + 1}.png`,
    picture(120, 150, at(6, drop, hand(), 1 - drop / 120)),
  ]),
);

/** Of other games. */
export const recom: Record<string, Picture> = {
  'sdkRes/recom/mask.png': picture(130, 130, box(0, 0, 118, 118, 28, { fill: '#fff' })),
  'sdkRes/recom/red.png': picture(
    22,
    22,
    disc(0, 0, 9, { fill: '#ee2f3b', stroke: '#fff', strokeWidth: 2.5 }),
  ),
  'sdkRes/recom/texture0/bg_icon.png': picture(
    130,
    130,
    box(0, 0, 120, 120, 30, { fill: 'none', stroke: '#fff', strokeWidth: 8 }) +
      box(0, 0, 126, 126, 33, { fill: 'none', stroke: TONES.sky.bottom, strokeWidth: 3 }),
  ),
  'sdkRes/recom/texture0/bg_mid.png': picture(586, 306, at(0, -4, panel(562, 276, 'sky', 44, 14))),
};

/**
 * The label that marks a picture as an advertisement. Its plate is 24 high whatever the width; at
 * width 46 it leaves 1 free on each side of its 48 by 26 picture.
 */
const adSign = (width: number): Svg =>
  box(0, 0, width, 24, 7, { fill: COLORS.shadow, opacity: 0.55 }) +
  note(0, 0, 15, '广告', { fill: '#ffffff' });
/**
 * Takes the side of its square picture and keeps the disc 1 inside the edge, so the rim is not
 * cut: 35 gives radius 16.5. The cross scales with the same size, here to about 0.53, and so keeps
 * its proportion to the disc.
 */
const closeMark = (size: number): Svg =>
  disc(0, 0, size / 2 - 1, { fill: COLORS.shadow, opacity: 0.6 }) +
  at(0, 0, icon('close', '#fff'), size / 66);
/**
 * The order fixes the file numbers: the first entry becomes `text_1.png`, the eighth `text_8.png`.
 * Even indexes get the leaf button and odd ones the sun button, so moving an entry can change both
 * words and colour under a path that layouts already use. Add new words at the end.
 */
const AD_WORDS = [
  '点击查看',
  '立即查看',
  '查看详情',
  '立即打开',
  '去看看',
  '了解更多',
  '马上体验',
  '立即领取',
];

/** Self-drawn native ads. */
export const native: Record<string, Picture> = {
  'sdkRes/native/spot_bg.png': picture(650, 500, at(0, -4, panel(626, 470, 'sky', 44, 14))),
  'sdkRes/native/banner_bg.png': picture(720, 115, box(0, 0, 720, 115, 0, { fill: COLORS.cream })),
  'sdkRes/native/box_bg.png': picture(160, 160, at(0, -3, panel(144, 140, 'sky', 36, 10)), [56, 56, 56, 56]),
  'sdkRes/native/touch.png': picture(354, 117, button(326, 94, 'leaf')),
  'sdkRes/native/com_btn.png': picture(180, 70, button(164, 56, 'leaf')),
  'sdkRes/native/close.png': picture(35, 35, closeMark(35)),
  'sdkRes/native/com_close.png': picture(35, 35, closeMark(35)),
  'sdkRes/native/nativeClose.png': picture(35, 35, closeMark(35)),
  'sdkRes/native/com_ad.png': picture(48, 26, adSign(46)),
  ...Object.fromEntries(
    AD_WORDS.map((words, i) => [
      `sdkRes/native/adBtnImg/text_${i + 1}.png`,
      picture(354, 117, button(326, 94, i % 2 ? 'sun' : 'leaf', { text: words, textSize: 46 })),
    ]),
  ),
};
