import {
  at,
  box,
  button,
  COLORS,
  caption,
  checkBox,
  checkTick,
  down,
  glass,
  iconButton,
  type Picture,
  picture,
  TONES,
  videoMark,
} from '#content/picture';

/** A video mark without its edge room: 54 × 40, as widgets expect it. */
const mark = at(0, 0, videoMark(TONES.leaf), 0.92);

/** Developer menu, home button and check boxes. */
export const sdk: Record<string, Picture> = {
  'sdkRes/sdk/icon_home.png': picture(90, 90, iconButton(82, 'sun', 'home')),
  'sdkRes/sdk/set_up.png': picture(120, 120, iconButton(96, 'grape', 'gear')),
  'sdkRes/sdk/videoAd.png': picture(54, 40, mark),
  'sdkRes/sdk/video.png': picture(27, 29, at(0, 0, videoMark(TONES.leaf), 0.48)),
  'sdkRes/sdk/cir_2.png': picture(34, 34, checkBox(30)),
  'sdkRes/sdk/cir_1.png': picture(34, 34, checkTick(30)),

  // Under the developer menu and the inspector; all are stretched to size.
  'sdkRes/sdk/debug/glass.png': picture(80, 80, glass(76, 76, 0.86, 24), [30, 30, 30, 30]),
  'sdkRes/sdk/debug/item.png': picture(96, 44, button(92, 40, 'milk', { shadow: false }), [0, 24, 0, 24]),
  'sdkRes/sdk/debug/arrow.png': picture(
    44,
    84,
    box(0, 0, 40, 80, 14, {
      fill: down(TONES.night.top, TONES.night.bottom),
      stroke: COLORS.shadow,
      strokeWidth: 3,
    }),
  ),
};

/** The check box of a claim, with its buttons as texts. */
const claimText = (text: string): Picture =>
  picture(
    300,
    64,
    caption(0, 0, 36, text, { ink: COLORS.text }) +
      box(0, 27, 36 * text.length, 3, 2, { fill: '#fff', opacity: 0.7 }),
  );

export const fastCheckBox: Record<string, Picture> = {
  'sdkRes/fastModule/fastCheckBox/btn_fxk_1.png': picture(28, 28, checkBox(24)),
  'sdkRes/fastModule/fastCheckBox/btn_fxk_2.png': picture(28, 28, checkTick(24)),
  'sdkRes/fastModule/fastCheckBox/text_fxk_1_sy.png': picture(
    160,
    30,
    caption(0, 0, 21, '看视频领双倍', { ink: COLORS.text }),
  ),
  'sdkRes/fastModule/fastCheckBox/text_fxk_3_sy.png': claimText('双倍领取'),
  'sdkRes/fastModule/fastCheckBox/text_fxk_2_nhk.png': claimText('普通领取'),
};
