import {
  at,
  blur,
  box,
  COLORS,
  down,
  glow,
  group,
  inside,
  type Picture,
  picture,
  rays,
  type Svg,
} from '#content/picture';

/** As high as the tallest phones are at this width. */
const SKY = 1640;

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
    `<rect x="-360" y="${-SKY / 2}" width="720" height="${SKY}" fill="${down('#3f9cf5', '#7cc6ff', '#d3ecff', '#ffe9d2')}"/>` +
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

/** Where a ball is shown off: a patch of sky with light beams. */
function showplace(width: number, height: number): Svg {
  const patch = (style: object): Svg => box(0, 0, width, height, 36, style);
  return (
    patch({ fill: down('#6fc4ff', '#a9b8ff', '#c9a8ff') }) +
    group(rays(width * 0.7, 16, '#ffffff', 0.55) + glow(210, '#ffffff', 0.9), { clip: inside(patch({})) }) +
    patch({ fill: 'none', stroke: '#fff', strokeWidth: 5, strokeOpacity: 0.7 })
  );
}

/** Skies, shades and beams. Most are shown larger than they are drawn, so they keep all their colours. */
export const light: Record<string, Picture> = {
  'UIRes/load/sky.png': picture(360, SKY / 2, at(0, 0, sky(), 0.5)),
  'UIRes/tuisong/Image_tuisong_01.png': picture(560, 420, showplace(540, 400)),
  /** Darkens the game behind a pop-up. */
  'common/dim.png': picture(8, 8, box(0, 0, 12, 12, 0, { fill: COLORS.dim, fillOpacity: 0.84 })),
  /** Lets white signs stand out from a bright sky. */
  'UIRes/game/shade.png': picture(
    8,
    200,
    box(0, 0, 12, 200, 0, { fill: down(['#1450b4', 0.4], ['#1450b4', 0]) }),
  ),
  'movie/rays.png': picture(430, 430, rays(215, 14, '#ffe9a0', 0.75)),
  'movie/glow.png': picture(260, 260, glow(130)),
};
