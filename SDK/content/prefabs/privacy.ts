import { FULL, group, image, label, middle, panel, safeArea, script } from '#content/layout';
import { COLORS } from '#content/picture';
import { publishers } from '#deployment';
import type { LayoutFile, LayoutNode } from '#engine/layout/schema';

const FOLDER = 'sdkRes/privacy/privacyPanel';
const LINK = '#1a66c9';

/** Darkens what lies under a panel. */
const shade = (alpha: number): LayoutNode =>
  image(`${FOLDER}/mengban.png`, { ...FULL, name: 'mengban', alpha });

/** A ribbon with a panel's name, over its upper edge. */
const heading = (text: string, scale = 1): LayoutNode =>
  image(
    `${FOLDER}/ribbon.png`,
    { centerX: 0, y: -42, anchorX: 0.5, scaleX: scale, scaleY: scale, name: 'ribbon' },
    label(text, {
      name: 'title',
      y: 28,
      width: 530,
      align: 'center',
      fontSize: 40,
      bold: true,
      color: '#ffffff',
      stroke: 7,
      strokeColor: '#861a48',
    }),
  );

/** Consent at the first start. */
const privacyPanel = group(
  { name: 'privacyPanel', width: 750, height: 1334 },
  shade(0.62),
  image(
    `${FOLDER}/bg.png`,
    { ...middle(0, 0), name: 'bg' },
    heading('我们保护您的隐私'),
    label('欢迎您使用本游戏，我们将严格遵守相关的法律法规和隐私政策以保护您的个人信息。', {
      color: COLORS.text,
      fontSize: 25,
      leading: 10,
      wrap: true,
      x: 50,
      y: 94,
      width: 494,
    }),
    label('请阅读并同意', { color: COLORS.quietText, fontSize: 24.5, x: 50, y: 212 }),
    // A little higher than their text, so that a finger finds them.
    label('《隐私政策》 ', {
      name: 'privacy',
      color: LINK,
      fontSize: 25,
      x: 194,
      y: 196,
      padding: '16,0,16,0',
    }),
    label('、《用户协议》', {
      name: 'user',
      color: LINK,
      fontSize: 25,
      x: 344,
      y: 196,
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
    panel({ name: 'panel', x: 36, y: 84, width: 552, height: 648 }),
    heading('适龄提示', 0.86),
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
  footerLine('isbn', `著作人:${publishers[0].name}\n登记码: `, 20, 75),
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

/** A line to write in, with its name before it. */
const field = (name: string, text: string, prompt: string, maxChars: number, y: number): LayoutNode[] => [
  label(text, { x: 44, y: y + 14, width: 130, align: 'right', fontSize: 28, bold: true, color: COLORS.text }),
  image(`${FOLDER}/field.png`, { x: 182, y, width: 420, height: 64 }),
  {
    kind: 'TextInput',
    props: {
      name,
      prompt,
      maxChars,
      x: 200,
      y: y + 4,
      width: 384,
      height: 56,
      fontSize: 26,
      color: COLORS.text,
    },
  },
];

/** Name and identity number, where players must be known. */
const verified = group(
  { name: 'verifiedPre', width: 750, height: 1334 },
  shade(0.5),
  safeArea(
    { minWidth: 690, minHeight: 770 },
    image(
      `${FOLDER}/box.png`,
      { ...middle(0, 0), name: 'panel', width: 660, height: 650 },
      heading('实名认证'),
      label(
        '根据国家新闻出版署发布《关于防止未成年 人沉迷网络游戏的通知》和《关于进一步严 格管理切实防止未成年人沉迷网络游戏的通 知》的相关要求，游戏用户需要试用有效身 份证进行实名认证。',
        { x: 72, y: 100, width: 516, wrap: true, leading: 6, fontSize: 24, color: COLORS.quietText },
      ),
      ...field('nameEditBox', '姓名：', '请输入姓名', 8, 318),
      ...field('idEditBox', '身份证：', '请输入身份证号', 18, 402),
      image(
        `${FOLDER}/btn_verify.png`,
        { ...middle(0, 206), name: 'btn' },
        label('认证', {
          name: 'text',
          y: 22,
          width: 300,
          align: 'center',
          fontSize: 40,
          bold: true,
          color: '#ffffff',
          stroke: 6,
          strokeColor: '#123f8c',
        }),
      ),
    ),
  ),
  script('SDK/res/privacy/verified'),
);

export const privacyPrefabs: Record<string, LayoutFile> = {
  'privacy/privacyPanel': privacyPanel,
  'privacy/verifiedPre': verified,
  'privacy/xieyiView': xieyiView,
  'privacy/vorlek_ageAppropriate': ageNotice,
  'privacy/fastISBN': fastISBN,
  'privacy/ageBtn': ageBtn,
  'privacy/xyBtn': xyBtn,
};
