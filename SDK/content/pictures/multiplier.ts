/*
 * Draws two displays of reward multipliers, a half-dial with its hand and a straight bar, along
 * with the buttons, check boxes and texts for claiming. Both displays take their rates and tones
 * from one table, so they show the same values in the same order. The two exported records become
 * separate atlases.
 */
import {
  at,
  box,
  button,
  COLORS,
  caption,
  checkBox,
  checkTick,
  coin,
  disc,
  down,
  group,
  inside,
  type Picture,
  picture,
  round,
  type Svg,
  shape,
  slab,
  softShadow,
  TONES,
  type ToneName,
  videoMark,
} from '#content/picture';

/**
 * The index sets the place, from left to right. Four entries exactly fill the half-dial (4 × 45
 * degrees) and the bar (4 × 74), so another entry needs new geometry in both.
 */
const RATES: [rate: number, tone: ToneName][] = [
  [2, 'sky'],
  [3, 'leaf'],
  [4, 'grape'],
  [5, 'berry'],
];

/** The dial's middle lies here in its picture. */
const RADIUS = 122;

/** A half-dial with four sectors of 45 degrees, x2 on the left to x5 on the right. */
function dial(): Svg {
  const sector = ([rate, tone]: (typeof RATES)[number], i: number): Svg => {
    // A point on the dial, counted in steps of 45 degrees from the left end over the top. With
    // reach 122, turn 0 is (-122, 0) and turn 2 is (0, -122).
    const edge = (turn: number, reach: number) =>
      `${round(-Math.cos((turn * Math.PI) / 4) * reach)} ${round(-Math.sin((turn * Math.PI) / 4) * reach)}`;
    const { top, bottom, ink } = TONES[tone];
    // Out along one side, clockwise along the outer arc, then back in; the inner end is closed by
    // a straight line, not an arc.
    const path = `M${edge(i, 40)}L${edge(i, RADIUS)}A${RADIUS} ${RADIUS} 0 0 1 ${edge(i + 1, RADIUS)}L${edge(i + 1, 40)}Z`;
    // The extra half step aims at the middle of the sector. For x2 that is 22.5 degrees, and its
    // caption is turned by 22.5 - 90 = -67.5, so its head points outwards.
    const angle = ((i + 0.5) * Math.PI) / 4;
    return (
      shape(path, { fill: down(top, bottom), stroke: '#fff', strokeWidth: 4 }) +
      at(
        -Math.cos(angle) * 84,
        -Math.sin(angle) * 84,
        caption(0, 0, 36, `x${rate}`, { ink }),
        1,
        (angle * 180) / Math.PI - 90,
      )
    );
  };
  const { shine, top, bottom, lip, ink } = TONES.sun;
  // A half circle on a flat foot whose lower corners are rounded over 12 sideways and 10 upwards.
  // `base` is how far the foot reaches below the dial's middle.
  const half = (reach: number, base: number) =>
    `M${-reach} 0A${reach} ${reach} 0 0 1 ${reach} 0V${base - 10}Q${reach} ${base} ${reach - 12} ${base}H${12 - reach}Q${-reach} ${base} ${-reach} ${base - 10}Z`;
  // Nine lamps make eight gaps of 22.5 degrees, so both ends of the arc carry one. Reach 134 lies
  // midway between the sectors' edge at 122 and the rim at 146.
  const lamps = Array.from({ length: 9 }, (_, i) => {
    const angle = (i * Math.PI) / 8;
    return disc(-Math.cos(angle) * 134, -Math.sin(angle) * 134, 4.5, {
      fill: i % 2 ? TONES.berry.top : '#fff',
      stroke: ink,
      strokeWidth: 2,
    });
  });
  // Painted from back to front. The second shape ends at 34 and the first at 42, so a strip of 8
  // stays visible as the lip.
  return (
    shape(half(146, 42), { fill: lip, stroke: ink, strokeWidth: 5 }) +
    shape(half(146, 34), { fill: down(top, bottom) }) +
    shape(half(141, 28), { fill: 'none', stroke: down([shine, 1, 0], [shine, 0, 0.7]), strokeWidth: 4 }) +
    RATES.map(sector).join('') +
    lamps.join('')
  );
}

/**
 * Points upwards from its origin, which lies just below its foot; the picture moves that origin 38
 * below its middle.
 */
const arrow = shape('M0-72L15-4H-15Z', {
  fill: down('#ffffff', TONES.milk.bottom),
  stroke: TONES.grape.ink,
  strokeWidth: 5,
});

const hub = slab(62, 62, TONES.grape, { radius: 31, lip: 5 }) + at(0, -3, coin(), 0.62);

/**
 * `width` is the length of the underline, and the picture adds 20 on either side: 140 gives 180.
 */
const quietClaim = (text: string, width: number): Picture =>
  picture(
    width + 40,
    60,
    caption(0, -2, 34, text, { ink: COLORS.text }) + box(0, 25, width, 3, 2, { fill: '#fff', opacity: 0.75 }),
  );

const hint = (text: string): Picture => picture(160, 30, caption(0, 0, 22, text, { ink: COLORS.text }));

/** A bar of four segments, 74 each. */
function bar(): Svg {
  // Centres fall at -111, -37, 37 and 111. Each segment is 75 wide on a step of 74, and the
  // overlap of 1 hides the seams.
  const segments = RATES.map(([rate, tone], i) =>
    at(
      (i - 1.5) * 74,
      0,
      box(0, 0, 75, 56, 0, { fill: down(TONES[tone].top, TONES[tone].bottom) }) +
        caption(0, 2, 30, `x${rate}`, { ink: TONES[tone].ink }),
    ),
  );
  // The clip rounds the outer segments and leaves a frame of 5 at the sides and 6 above and below.
  return (
    softShadow(300, 64, 24, 5, 5) +
    box(0, 0, 304, 68, 26, { fill: TONES.sun.bottom, stroke: TONES.sun.ink, strokeWidth: 4 }) +
    group(segments.join(''), { clip: inside(box(0, 0, 294, 56, 20, {})) })
  );
}

export const endWheel: Record<string, Picture> = {
  'sdkRes/sdk/endWheel/icon_zhuanpan.png': picture(316, 210, at(0, 54, dial())),
  'sdkRes/sdk/endWheel/icon_zhizhen2.png': picture(40, 84, at(0, 38, arrow)),
  'sdkRes/sdk/endWheel/icon_zhizhen.png': picture(70, 70, hub),
  'sdkRes/sdk/endWheel/video.png': picture(60, 48, videoMark(TONES.leaf)),
  'sdkRes/sdk/endWheel/btn_duobeilingqu.png': picture(
    300,
    104,
    button(280, 88, 'leaf') + at(32, -4, caption(0, 0, 40, '多倍领取', { ink: TONES.leaf.ink })),
  ),
  'sdkRes/sdk/endWheel/text_lingqu.png': quietClaim('多倍领取', 140),
  'sdkRes/sdk/endWheel/text_putonglingqu.png': quietClaim('普通领取', 140),
  'sdkRes/sdk/endWheel/frame_box.png': picture(34, 34, checkBox(30)),
  'sdkRes/sdk/endWheel/frame.png': picture(34, 34, checkTick(30)),
  'sdkRes/sdk/endWheel/text_fuxuankuang.png': hint('看视频多倍领'),
};

/**
 * Repeats the check box, tick and video mark under its own paths, so the bar does not need the
 * wheel's sheet.
 */
export const endRectangles: Record<string, Picture> = {
  'sdkRes/sdk/endRectangles/icon_tiao.png': picture(316, 84, bar()),
  'sdkRes/sdk/endRectangles/icon_zb.png': picture(
    44,
    96,
    shape('M-14-40H14L0-18Z', { fill: '#fff', stroke: TONES.grape.ink, strokeWidth: 5 }) +
      box(0, 8, 8, 56, 4, { fill: '#fff', stroke: TONES.grape.ink, strokeWidth: 4 }),
  ),
  'sdkRes/sdk/endRectangles/btn_fxk_1.png': picture(34, 34, checkBox(30)),
  'sdkRes/sdk/endRectangles/btn_fxk_2.png': picture(34, 34, checkTick(30)),
  'sdkRes/sdk/endRectangles/text_gxk_1.png': hint('看视频多倍领'),
  'sdkRes/sdk/endRectangles/btn_green.png': picture(300, 104, button(280, 88, 'leaf')),
  'sdkRes/sdk/endRectangles/video.png': picture(60, 48, videoMark(TONES.leaf)),
  'sdkRes/sdk/endRectangles/text_claimxn.png': picture(
    180,
    60,
    caption(0, 0, 40, '多倍领取', { ink: TONES.leaf.ink }),
  ),
  'sdkRes/sdk/endRectangles/text_gxk_2.png': quietClaim('多倍领取', 140),
  'sdkRes/sdk/endRectangles/text_gxk_3.png': quietClaim('普通领取', 140),
};
