import { FULL, group, image, label, middle, panel, script } from '#content/layout';
import { COLORS } from '#content/picture';
import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const FOLDER = 'sdkRes/privacy/privacyPanel';
const LINK = '#1a66c9';

/** Darkens what lies under a panel. */
const shade = (alpha: number): LayoutNode =>
  image(`${FOLDER}/mengban.png`, { ...FULL, name: 'mengban', alpha });

const centered = (text: string, fontSize: number, props: LayoutProps): LayoutNode =>
  label(text, { color: COLORS.text, align: 'center', fontSize, ...props });

/** Consent at the first start. */
const privacyPanel = group(
  { name: 'privacyPanel', width: 750, height: 1334 },
  shade(0.62),
  image(
    `${FOLDER}/bg.png`,
    { ...middle(0, 0), name: 'bg' },
    centered('我们保护您的隐私', 40, { name: 'title', bold: true, x: 0, y: 42, width: 590 }),
    label('欢迎您使用本游戏，我们将严格遵守相关的法律法规和隐私政策以保护您的个人信息。', {
      color: COLORS.text,
      fontSize: 25,
      leading: 10,
      wrap: true,
      x: 50,
      y: 104,
      width: 494,
    }),
    label('请阅读并同意', { color: COLORS.quietText, fontSize: 24.5, x: 50, y: 218 }),
    // A little higher than their text, so that a finger finds them.
    label('《隐私政策》 ', {
      name: 'privacy',
      color: LINK,
      fontSize: 25,
      x: 194,
      y: 202,
      padding: '16,0,16,0',
    }),
    label('、《用户协议》', {
      name: 'user',
      color: LINK,
      fontSize: 25,
      x: 344,
      y: 202,
      padding: '16,0,16,0',
    }),
    image(
      `${FOLDER}/btn_disagree.png`,
      { ...middle(-122, 104), name: 'ret' },
      label('', { name: 'time', color: '#4a3f7a', fontSize: 24, x: 166, y: 33 }),
    ),
    image(`${FOLDER}/btn_agree.png`, { ...middle(122, 104), name: 'ok' }),
  ),
  script('SDK/res/privacy/privacyPanel'),
);

/** The privacy policy or the user agreement, to read. */
const xieyiView = group(
  { width: 750, height: 1334 },
  image(
    'sdkRes/privacy/xy/paper.png',
    { ...FULL, name: 'bg' },
    panel({ name: 'panel', left: 0, right: 0, top: 0, bottom: 110 }),
    image(
      'sdkRes/privacy/xy/bar.png',
      { name: 'closeBtn', left: 0, right: 0, bottom: 0 },
      label('×', { ...middle(0, -4), fontSize: 90, color: '#ffffff' }),
    ),
  ),
  script('SDK/res/privacy/xieyiView'),
);

/** For which age the game is made. */
const ageNotice = group(
  { width: 750, height: 1334 },
  shade(0.6),
  image(
    `${FOLDER}/box.png`,
    { ...middle(0, 0), name: 'bg', width: 624, height: 780 },
    panel({ name: 'panel', x: 36, y: 104, width: 552, height: 628 }),
    centered('适龄提示', 45, { bold: true, x: 212, y: 38, width: 200 }),
    image(`${FOLDER}/close.png`, { name: 'closeBtn', x: 548, y: -12 }),
  ),
  script('SDK/res/privacy/vorlek_AgeAppropriate'),
);

/** White text over whatever the first screen shows. */
const footerLine = (name: string, text: string, fontSize: number, bottom: number): LayoutNode =>
  label(text, {
    name,
    fontSize,
    bottom,
    centerX: 0,
    width: 710,
    wrap: true,
    align: 'center',
    leading: -5,
    color: '#ffffff',
  });

/** Health-gaming notice, owner and age along the bottom of a first screen. */
const fastISBN = group(
  { name: 'fastISBN', width: 750, height: 253 },
  shade(0.45),
  footerLine('title', '《健康游戏忠告》', 34, 200),
  footerLine(
    'tip',
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。 \n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
    23,
    128.5,
  ),
  footerLine('isbn', '', 20, 75),
  footerLine('ageTip', '本游戏使用于年满8周岁及以上的用户\n建议未成年在家长监护下使用该游戏产品', 20, 15),
  script('SDK/res/privacy/fastISBN'),
);

const ageBtn = image(
  'sdkRes/privacy/ageAppropriate/age8.png',
  { name: 'agBtn', width: 72, height: 91.5 },
  script('SDK/res/privacy/ageBtn'),
);

const xyBtn = image(
  'sdkRes/privacy/xy/ysxy.png',
  { name: 'xyBtn', width: 63.7, height: 70 },
  script('SDK/res/privacy/xyBtn', { type: 1 }),
);

export const privacyPrefabs: Record<string, LayoutFile> = {
  'privacy/privacyPanel': privacyPanel,
  'privacy/xieyiView': xieyiView,
  'privacy/vorlek_ageAppropriate': ageNotice,
  'privacy/fastISBN': fastISBN,
  'privacy/ageBtn': ageBtn,
  'privacy/xyBtn': xyBtn,
};
