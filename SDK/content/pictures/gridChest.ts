/*
 * Draws the grid of nine chests and the light behind it. A chest comes as separate body, mouth,
 * lid and lock pictures, so that its parts can be laid over one another and moved apart. The lid
 * is drawn upwards from its hinge and then shifted down by 34 to fit its picture: at height 62 it
 * reaches from -28 to 34. The light has a record of its own because its atlas name ends in
 * `Light`, which makes the atlas writer keep all colours.
 */
import {
  at,
  box,
  button,
  COLORS,
  disc,
  down,
  glass,
  glow,
  line,
  outwards,
  oval,
  type Picture,
  picture,
  rays,
  ribbon,
  type Svg,
  shape,
  TONES,
  videoMark,
} from '#content/picture';

/**
 * Berry colours the chest and sun its fittings. The dark inside of the mouth and the glow in it
 * have fixed colours and do not follow a change here.
 */
const { berry, sun } = TONES;
/**
 * Shared by body, lid and mouth, so their outlines match where the parts meet.
 */
const edge = { stroke: berry.ink, strokeWidth: 5 };

/** The chest's lower half, its back wall behind the light that comes out. */
const body =
  oval(0, 58, 74, 12, { fill: COLORS.shadow, opacity: 0.35 }) +
  box(0, 22, 124, 62, 12, { fill: down(berry.bottom, berry.lip), ...edge }) +
  [-38, 38].map((x) => box(x, 22, 18, 62, 2, { fill: sun.bottom, stroke: sun.ink, strokeWidth: 3 })).join('');

/**
 * The slot reaches from 2 to 14 and the disc down to 5, so they overlap and read as one keyhole.
 */
const lock =
  box(0, 4, 34, 38, 10, { fill: down(sun.shine, sun.bottom), stroke: sun.ink, strokeWidth: 4 }) +
  disc(0, 0, 5, { fill: sun.ink }) +
  box(0, 8, 5, 12, 2, { fill: sun.ink });

/** Its hinge is at the lower edge. */
const lid = (height: number): Svg =>
  shape(
    `M-66 0V${-height * 0.4}C-66 ${-height * 0.9}-48 ${-height}-32 ${-height}H32C48 ${-height} 66 ${-height * 0.9} 66 ${-height * 0.4}V0Z`,
    {
      fill: down(berry.top, berry.bottom),
      ...edge,
    },
  ) +
  [-38, 38]
    .map((x) => box(x, -height / 2, 18, height, 2, { fill: sun.bottom, stroke: sun.ink, strokeWidth: 3 }))
    .join('') +
  line(`M-52 ${-height * 0.5}C-51 ${-height * 0.8}-42 ${-height * 0.86}-30 ${-height * 0.86}H24`, '#fff', 5, {
    opacity: 0.5,
  }) +
  box(0, -4, 134, 12, 5, { fill: sun.top, stroke: sun.ink, strokeWidth: 3 });

/** The inside, full of light. */
const mouth =
  box(0, -6, 122, 30, 10, { fill: '#5b1433', ...edge }) +
  oval(0, -2, 52, 13, { fill: outwards('#fffbe0', ['#ffd23d', 0.9, 0.6], ['#ffa51f', 0, 1]) });

/** What shines behind the grid of nine chests: soft changes that need all their colours. */
export const gridChestLight: Record<string, Picture> = {
  'sdkRes/sdk/gridChest/bg_1.png': picture(
    16,
    256,
    box(0, 0, 24, 270, 0, { fill: down('#3b2a7c', '#5a3bb0', '#2a1d63') }),
  ),
  'sdkRes/sdk/gridChest/bg_2.png': picture(
    720,
    720,
    rays(350, 16, '#b9a2ff', 0.4) + glow(340, '#c9b6ff', 0.45),
  ),
  'sdkRes/sdk/gridChest/cir.png': picture(
    222,
    224,
    rays(110, 12, '#fff2b8', 0.75) +
      glow(86, '#fff2b8', 0.9) +
      disc(0, 0, 56, { fill: down('#fffdf2', '#ffe9a8'), stroke: sun.bottom, strokeWidth: 6 }),
  ),
};

/** The grid of nine chests. */
export const gridChest: Record<string, Picture> = {
  'sdkRes/sdk/gridChest/title.png': picture(750, 170, at(0, -4, ribbon(400, 100, '神秘宝箱', 'berry'))),
  'sdkRes/sdk/gridChest/box.png': picture(230, 64, glass(222, 56, 0.55)),
  'sdkRes/sdk/gridChest/btn.png': picture(296, 125, button(272, 100, 'leaf')),
  'sdkRes/sdk/gridChest/shadow.png': picture(
    180,
    40,
    oval(0, 0, 84, 15, { fill: COLORS.shadow, opacity: 0.35 }),
  ),
  'sdkRes/sdk/ad2.png': picture(61, 46, videoMark(TONES.grape)),
  'sdkRes/sdk/chest/img/body.png': picture(150, 140, body),
  'sdkRes/sdk/chest/img/mouth.png': picture(150, 60, mouth),
  'sdkRes/sdk/chest/img/lid.png': picture(150, 84, at(0, 34, lid(62))),
  'sdkRes/sdk/chest/img/lock.png': picture(48, 52, at(0, -3, lock)),
};
