import {
  at,
  disc,
  down,
  line,
  type Picture,
  picture,
  ribbon,
  round,
  type Svg,
  shape,
  slab,
  TONES,
} from '#content/picture';
import { body, videoWords } from './style';

const SIZE = 545;
const RIM = 262;
const SLICES = ['#ffe08a', '#ffc9da', '#d3f5b4', '#ffe08a', '#ffc9da', '#d3f5b4'];

const onCircle = (degrees: number, radius: number): string => {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return `${round(Math.cos(angle) * radius)} ${round(Math.sin(angle) * radius)}`;
};

/** Six slices, the first one at the top. */
const slices = (radius: number): Svg =>
  SLICES.map((fill, i) =>
    shape(
      `M0 0L${onCircle(i * 60 - 30, radius)}A${radius} ${radius} 0 0 1 ${onCircle(i * 60 + 30, radius)}Z`,
      {
        fill,
        stroke: '#fff',
        strokeWidth: 6,
      },
    ),
  ).join('');

/** The standing part: a wooden ring with lamps, a hub, and the pointer at the top. */
function frame(): Svg {
  const { wood, coral, sun } = TONES;
  const ring = (radius: number, width: number, stroke: string): Svg =>
    disc(0, 0, radius, { fill: 'none', stroke, strokeWidth: width });
  const lamps = Array.from({ length: 18 }, (_, i) => {
    const [x, y] = onCircle(i * 20 + 10, RIM + 10)
      .split(' ')
      .map(Number) as [number, number];
    return disc(x, y, 8, { fill: i % 2 ? '#fff' : sun.shine, stroke: wood.lip, strokeWidth: 3 });
  }).join('');
  return (
    at(0, 8, ring(RIM + 10, 48, wood.ink)) +
    ring(RIM + 10, 48, wood.ink) +
    ring(RIM + 10, 40, down(wood.top, wood.bottom)) +
    ring(RIM + 27, 3, wood.shine) +
    lamps +
    at(0, 0, slab(104, 104, sun, { radius: 52, lip: 8 })) +
    at(
      0,
      -4,
      shape('M0-18L5-6L18-5L8 4L11 17L0 10L-11 17L-8 4L-18-5L-5-6Z', {
        fill: '#fff',
        stroke: '#fff',
        strokeWidth: 5,
      }),
    ) +
    at(
      0,
      -RIM - 6,
      shape('M-32-40C-32-62 32-62 32-40C32-14 8 4 0 34C-8 4-32-14-32-40Z', {
        fill: down(coral.top, coral.bottom),
        stroke: coral.ink,
        strokeWidth: 6,
      }) +
        disc(0, -34, 12, { fill: '#fff', stroke: coral.ink, strokeWidth: 4 }) +
        line('M-20-40C-19-47-14-50-8-51', '#fff', 5, { opacity: 0.8 }),
    )
  );
}

export const wheel: Record<string, Picture> = {
  'uiTwo/dialBgF.png': picture(SIZE, SIZE, slices(RIM)),
  'uiTwo/dialBg.png': picture(640, 680, at(0, 20, frame())),
  'uiTwo/dialTitle.png': picture(560, 150, ribbon(390, 96, '幸运转盘')),
  'uiTwo/btnyellow.png': body(290, 112, 'sun'),
  'uiTwo/btngreen.png': body(290, 112, 'leaf'),
  'uiTwo/txt_qzcj.png': videoWords('好运抽奖', 'sun', 42),
  'uiTwo/txt_spcj.png': videoWords('视频抽奖', 'leaf', 42),
};
