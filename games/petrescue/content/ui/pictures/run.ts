import {
  at,
  blur,
  box,
  caption,
  disc,
  down,
  glow,
  group,
  hand,
  line,
  type Picture,
  padlock,
  picture,
  rays,
  type Svg,
  shape,
  slab,
  star,
  starPath,
  TONES,
  type Tone,
  videoMark,
} from '#content/picture';
import { props } from './props';
import { brief, glass, paw } from './style';

/** A comic burst: points all around, drawn wide. */
function burst(width: number, height: number, tone: Tone, points: number, waist: number): Svg {
  const path = starPath(100, waist, points);
  const squeezed = (drawing: Svg): Svg =>
    `<g transform="scale(${width / 200} ${height / 200})">${drawing}</g>`;
  return (
    at(0, 8, group(squeezed(shape(path, { fill: tone.ink })), { opacity: 0.25, filter: blur(6) })) +
    squeezed(shape(path, { fill: '#fff', stroke: '#fff', strokeWidth: 12 })) +
    squeezed(at(0, 0, shape(path, { fill: down(tone.top, tone.bottom) }), 0.93)) +
    squeezed(at(0, 0, shape(path, { fill: tone.shine, opacity: 0.45 }), 0.74))
  );
}

/** The name tag of a tool's slot. */
const tag = (text: string): Picture =>
  picture(100, 40, glass(84, 34, 17, 0.62) + caption(0, 0, 24, text, { font: 'heavy' }));

/** A little wooden frame with a cream sheet. */
const board = (width: number, height: number, radius: number): Svg =>
  slab(width, height, TONES.wood, { radius, lip: 9, shadow: false }) +
  box(0, -4, width - 20, height - 28, radius - 9, {
    fill: '#fff6e6',
    stroke: TONES.wood.lip,
    strokeWidth: 3,
  });

export const run: Record<string, Picture> = {
  'ui/prop_0.png': picture(130, 130, props[0]),
  'ui/prop_1.png': picture(130, 130, props[1]),
  'ui/prop_2.png': picture(130, 130, props[2]),

  'ui/junei-daoju.png': picture(120, 128, board(106, 108, 36)),
  'ui/junei-daoju02.png': picture(
    48,
    48,
    disc(0, 1.5, 20, { fill: TONES.wood.ink }) +
      disc(0, 0, 19, { fill: TONES.wood.lip, stroke: '#fff', strokeWidth: 4 }),
  ),
  'ui/tubiao-1.png': tag('锯子'),
  'ui/tubiao-2.png': tag('锤子'),
  'ui/tubiao-3.png': tag('尺子'),
  'ui/unlock_video.png': picture(
    120,
    120,
    // Small, so that one sees what there is to win.
    at(-30, 26, padlock(), 0.62) + at(26, 32, videoMark(), 0.7),
  ),

  'ui/junei-fenshudi.png': picture(300, 56, glass(288, 48), [20, 40, 20, 40]),
  'ui/junei-zuigao.png': picture(
    330,
    110,
    slab(270, 72, TONES.sun, { radius: 36 }) +
      caption(0, -4, 44, '新纪录', { ink: TONES.sun.ink }) +
      at(-138, -4, star(), 1, -14) +
      at(138, -4, star(), 1, 14),
  ),
  'ui/junei-zuigao-2.png': brief(420, 420, glow(200, '#fff3b0', 0.85) + rays(205, 12, '#fff6c8', 0.85)),
  // Holds the number of rescued pets; a mini-game host draws the player's friends here.
  'ui/junei-chaoyue.png': picture(150, 150, board(134, 132, 34)),
  'ui/white.png': picture(104, 96, at(0, -24, paw(TONES.berry.top), 0.8)),

  'ui/bao-xiao.png': brief(360, 240, burst(332, 210, TONES.sun, 15, 0.8)),
  'ui/bao-da.png': brief(380, 250, burst(354, 224, TONES.berry, 17, 0.8)),
  'ui/bao-da-2.png': brief(460, 312, burst(436, 288, TONES.sun, 17, 0.66)),
  'ui/da-1.png': brief(460, 328, burst(434, 302, TONES.leaf, 19, 0.84)),
  'ui/juese-xiaodi.png': picture(16, 16, box(0, 0, 16, 16, 0, { fill: '#fff' })),

  'ui/NewHand.png': picture(
    560,
    190,
    glass(540, 150, 44, 0.6) +
      caption(50, -30, 40, '按住屏幕，木板长高', { font: 'heavy' }) +
      caption(50, 32, 40, '松手，搭到对面', { font: 'heavy', fill: '#ffe27a' }),
  ),
  'ui/shou.png': picture(130, 160, at(0, 0, hand(), 1.05, -8)),
  'ui/quan.png': picture(110, 110, disc(0, 0, 46, { fill: 'none', stroke: '#ffe27a', strokeWidth: 10 })),
  'uiTwo/bao-beishu.png': picture(
    110,
    110,
    disc(0, 3, 46, { fill: TONES.berry.lip }) +
      disc(0, 0, 46, { fill: down(TONES.berry.top, TONES.berry.bottom), stroke: '#fff', strokeWidth: 5 }) +
      line('M-28-18C-22-30-12-34-4-35', '#fff', 6, { opacity: 0.85 }),
  ),
  'uiTwo/help_pet.png': picture(
    230,
    110,
    at(0, 4, bubble(TONES.berry.lip)) +
      bubble('#fff') +
      caption(4, -12, 44, '救救我', { fill: TONES.berry.bottom }),
  ),
};

/** Its tail points down to the left. */
function bubble(fill: string): Svg {
  const style = { fill, stroke: TONES.berry.lip, strokeWidth: 5 };
  return (
    shape('M-70 14L-96 46L-36 24Z', style) +
    box(4, -12, 196, 72, 34, style) +
    shape('M-68 10L-86 36L-36 20Z', { fill })
  );
}
