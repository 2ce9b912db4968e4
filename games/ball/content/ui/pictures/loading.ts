import {
  at,
  barFill,
  barTrack,
  blur,
  box,
  down,
  group,
  logo,
  type Picture,
  picture,
  rays,
  type Svg,
} from '#content/picture';
import { ballPhoto } from './skins';

/** As high as the tallest phones are at this width. */
const HEIGHT = 1640;

const cloud = (color: string): Svg =>
  [
    [-70, 10, 46],
    [-20, -12, 62],
    [44, 0, 50],
    [92, 16, 34],
  ]
    .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`)
    .join('') + box(10, 34, 230, 44, 22, { fill: color });

/** The sky behind the loading bar. */
function sky(): Svg {
  const clouds: [number, number, number, number][] = [
    [-270, -470, 1.1, 0.75],
    [260, -330, 0.9, 0.6],
    [-300, 60, 0.8, 0.45],
    [300, 190, 1.2, 0.55],
  ];
  return (
    `<rect x="-360" y="${-HEIGHT / 2}" width="720" height="${HEIGHT}" fill="${down('#3f9cf5', '#7cc6ff', '#d3ecff', '#ffe9d2')}"/>` +
    at(0, -170, rays(640, 16, '#ffffff', 0.4)) +
    clouds.map(([x, y, scale, opacity]) => at(x, y, group(cloud('#ffffff'), { opacity }), scale)).join('') +
    // A sea of clouds below, so that the foot of the screen never looks empty.
    [0, 1, 2]
      .map((row) =>
        [-3, -2, -1, 0, 1, 2, 3]
          .map((i) =>
            at(i * 150 + row * 60, 520 + row * 90, cloud(['#cfe2fb', '#e6f0ff', '#ffffff'][row]), 1.35),
          )
          .join(''),
      )
      .join('') +
    box(0, 900, 760, 420, 0, { fill: '#ffffff', filter: blur(3) })
  );
}

/** What shows while the game loads. */
export const loading: Record<string, Picture> = {
  // Soft enough to be shown larger than it is drawn.
  'UIRes/load/sky.png': picture(360, HEIGHT / 2, at(0, 0, sky(), 0.5)),
  'UIRes/load/logo.png': picture(640, 200, logo(0, -8, 112, '滚球大冒险')),
  'UIRes/load/ball.png': picture(300, 300, ballPhoto(1, 300)),
  'UIRes/load/bar.png': picture(520, 64, barTrack(511, 44)),
  'UIRes/load/fill.png': picture(493, 32, barFill(493, 32, 'sun')),
};
