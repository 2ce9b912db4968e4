import {
  at,
  blur,
  caption,
  coin,
  disc,
  down,
  glass,
  line,
  type Picture,
  picture,
  round,
  type Svg,
  shape,
  slab,
  TONES,
  videoMark,
} from '#content/picture';
import { title } from './common';
import { body, checkWords, link, words } from './words';

const OUTER = 252;
const INNER = 84;
const FIELDS = [
  { text: 'x2', tone: TONES.sky },
  { text: 'x3', tone: TONES.leaf },
  { text: 'x4', tone: TONES.grape },
  { text: 'x5', tone: TONES.berry },
];
const { sun } = TONES;

/** A place on the dial: 0 degrees is its left end, 180 its right. */
function place(radius: number, angle: number): [number, number] {
  const turn = (angle * Math.PI) / 180;
  return [round(-Math.cos(turn) * radius), round(-Math.sin(turn) * radius)];
}

const half = (radius: number): string => `M${-radius} 0A${radius} ${radius} 0 0 1 ${radius} 0`;

const ringPiece = (outer: number, inner: number, from: number, to: number): string =>
  `M${place(outer, from)}A${outer} ${outer} 0 0 1 ${place(outer, to)}` +
  `L${place(inner, to)}A${inner} ${inner} 0 0 0 ${place(inner, from)}Z`;

function field({ text, tone }: (typeof FIELDS)[number], index: number): Svg {
  const from = index * 45;
  const [x, y] = place((OUTER + INNER) / 2 + 12, from + 22.5);
  return (
    shape(ringPiece(OUTER, INNER, from, from + 45), {
      fill: down(tone.top, tone.bottom),
      stroke: '#fff',
      strokeWidth: 5,
    }) +
    shape(ringPiece(OUTER - 5, OUTER - 38, from + 1.3, from + 43.7), { fill: '#fff', opacity: 0.2 }) +
    at(x, y, caption(0, 0, text === 'x5' ? 84 : 70, text, { ink: tone.ink }), 1, from + 22.5 - 90)
  );
}

/** The half dial with its golden frame; the pointer turns about 0, 0. */
function dial(): Svg {
  const rim = OUTER + 28;
  const foot = `V34Q${rim} 56 ${rim - 24} 56H${24 - rim}Q${-rim} 56 ${-rim} 34Z`;
  const frame = half(rim) + foot;
  const lamps = Array.from({ length: 13 }, (_, i) =>
    disc(...place(OUTER + 16, i * 15), 7.5, {
      fill: i % 2 ? '#ff7fa8' : '#fff',
      stroke: sun.ink,
      strokeWidth: 2.5,
    }),
  );
  return (
    at(0, 16, shape(frame, { fill: '#150a45', opacity: 0.45, filter: blur(10) })) +
    at(0, 10, shape(frame, { fill: sun.lip, stroke: sun.ink, strokeWidth: 7 })) +
    shape(frame, { fill: down([sun.shine, 1, 0], [sun.top, 1, 0.25], [sun.bottom, 1, 1]) }) +
    line(half(rim - 6), '#fff8cf', 5, { opacity: 0.9 }) +
    shape(`${half(OUTER + 6)}Z`, { fill: sun.ink }) +
    shape(`${half(INNER + 4)}Z`, { fill: '#ffe9a8' }) +
    FIELDS.map(field).join('') +
    lamps.join('')
  );
}

/** The multiplier wheel of the win screen. */
export const wheel: Record<string, Picture> = {
  'UIRes/win/Image_win_01.png': title('闯关成功', 400),
  'endWheel_0/wheel.png': picture(600, 380, at(0, 120, dial())),
  'endWheel_0/arrow.png': picture(
    67,
    150,
    shape('M0 -64L23 62H-23Z', { fill: '#ffffff', stroke: TONES.grape.ink, strokeWidth: 7 }) +
      shape('M0 -48L17 58H0Z', { fill: '#d3cdee' }),
  ),
  'endWheel_0/cir.png': picture(
    124,
    124,
    slab(104, 104, TONES.grape, { radius: 52, lip: 8 }) + at(0, -4, coin(), 1.05),
  ),
  'endWheel_0/amount.png': picture(340, 80, glass(320, 68, 0.72)),
  'endWheel_0/coin.png': picture(64, 64, at(0, 0, coin(), 0.95)),
  'endWheel_0/btn.png': body(400, 120, 'berry'),
  'endWheel_0/ad.png': picture(80, 64, videoMark(TONES.berry)),
  'endWheel_0/text_duobei.png': words('翻倍领取', 'berry', 56),
  'endWheel_0/text_lingqu.png': link('看视频翻倍领取'),
  'endWheel_0/text_fuxuankuang.png': checkWords('看视频翻倍领取'),
};
