/*
 * Draws the pictures of the privacy dialog, the page on which agreements are read, and the age
 * badges. Helpers build the pieces with live differences, such as text, tone or age, and the
 * exported record ties them to their paths. The inspector for testers also uses the dimming sheet
 * and the reading page's bar, so a change to those two shows there as well.
 */
import {
  at,
  box,
  button,
  COLORS,
  caption,
  down,
  icon,
  note,
  type Picture,
  panel,
  picture,
  ribbon,
  slab,
  TONES,
} from '#content/picture';

/** A countdown stands to the right of the refusal, so its text keeps a little to the left. */
const refuse = button(228, 88, 'milk') + at(-8, -4, caption(0, 0, 36, '不同意', { fill: TONES.milk.ink }));

/** A small sheet of paper with a sign: the way to one of the agreements. */
const agreementButton = (text: string, tone: 'sky' | 'leaf'): Picture =>
  picture(
    63.7,
    70,
    slab(56, 60, TONES[tone], { radius: 18 }) +
      box(0, -10, 26, 24, 4, { fill: '#fff' }) +
      box(0, -14, 16, 3, 2, { fill: TONES[tone].bottom }) +
      box(0, -8, 16, 3, 2, { fill: TONES[tone].bottom }) +
      caption(0, 15, 17, text, { ink: TONES[tone].ink }),
  );

/**
 * Two digits need more room on the white field of 54, so ages above 9 are set in 32 instead of 36:
 * `8+` is larger than `12+`.
 */
const ageBadge = (age: number): Picture =>
  picture(
    72,
    91.5,
    slab(68, 86, TONES.sky, { radius: 14 }) +
      box(0, -14, 54, 46, 9, { fill: '#fff' }) +
      at(0, -14, caption(0, 0, age > 9 ? 32 : 36, `${age}+`, { fill: TONES.sky.ink })) +
      note(0, 24, 13.5, '适龄提示', { fill: '#ffffff' }),
  );

/**
 * Plain fills are drawn larger than their picture, for instance 24 in a picture of 16, so colour
 * runs to the very edge and no soft rim shows when they are stretched. The four numbers after a
 * drawing are the margins for stretching.
 */
export const privacy: Record<string, Picture> = {
  'sdkRes/privacy/privacyPanel/mengban.png': picture(
    16,
    16,
    box(0, 0, 24, 24, 0, { fill: COLORS.dim }),
    [6, 6, 6, 6],
  ),
  'sdkRes/privacy/privacyPanel/bg.png': picture(590, 420, at(0, -4, panel(566, 390))),
  'sdkRes/privacy/privacyPanel/box.png': picture(220, 220, at(0, -4, panel(196, 190)), [90, 90, 90, 90]),
  'sdkRes/privacy/privacyPanel/ribbon.png': picture(530, 116, at(0, -4, ribbon(400, 82))),
  'sdkRes/privacy/privacyPanel/btn_disagree.png': picture(244, 104, refuse),
  'sdkRes/privacy/privacyPanel/btn_agree.png': picture(
    260,
    104,
    button(228, 88, 'leaf', { text: '同意', textSize: 42 }),
  ),
  'sdkRes/privacy/privacyPanel/close.png': picture(
    88,
    88,
    slab(70, 70, TONES.coral, { radius: 35, lip: 6 }) + at(0, -3, icon('close', '#fff'), 0.8),
  ),
  'sdkRes/privacy/privacyPanel/btn_verify.png': picture(300, 104, button(276, 86, 'sky')),
  'sdkRes/privacy/privacyPanel/field.png': picture(
    64,
    64,
    box(0, 0, 58, 58, 18, { fill: '#ffffff', stroke: COLORS.cellEdge, strokeWidth: 4 }),
    [24, 24, 24, 24],
  ),
  // The reading page: paper above, a bar to close it below.
  'sdkRes/privacy/xy/paper.png': picture(16, 16, box(0, 0, 24, 24, 0, { fill: COLORS.cream }), [6, 6, 6, 6]),
  'sdkRes/privacy/xy/bar.png': picture(
    64,
    110,
    box(0, 0, 80, 110, 0, { fill: down(TONES.sky.top, TONES.sky.bottom) }) +
      box(0, -53, 80, 4, 0, { fill: TONES.sky.lip }) +
      box(0, -49, 80, 3, 0, { fill: TONES.sky.shine }),
    [0, 20, 0, 20],
  ),
  'sdkRes/privacy/xy/ysxy.png': agreementButton('隐私', 'sky'),
  'sdkRes/privacy/xy/yhxy.png': agreementButton('协议', 'leaf'),
  ...Object.fromEntries(
    [3, 7, 8, 12, 16, 18].map((age) => [`sdkRes/privacy/ageAppropriate/age${age}.png`, ageBadge(age)]),
  ),
};
