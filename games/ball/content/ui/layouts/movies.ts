/** The little films of the result screens: parts that move about 0, 0. The first clip leads into the second. */
import { type Animations, group, image, point, scale, timeline, track, view } from '#content/layout';
import type { LayoutNode, LayoutTrack } from '#engine/layout/schema';

const part = (name: string, picture: string, x: number, y: number, size?: number): LayoutNode =>
  image(`movie/${picture}.png`, {
    name,
    ...point(x, y),
    ...(size && { width: size, height: size }),
  });

// Won: the ball hops into the light, three stars pop up, confetti rains.

/** The screen puts the film a little to the left of its middle. */
const X = 20;
const BALL_Y = 96;
const STARS = [
  { name: 'star1', x: X - 158, y: -26, turn: -14, size: 92 },
  { name: 'star2', x: X, y: -96, turn: 0, size: 122 },
  { name: 'star3', x: X + 158, y: -26, turn: 14, size: 92 },
];
const PAPERS = Array.from({ length: 18 }, (_, i) => ({
  name: `paper${i}`,
  picture: `paper_${(i % 6) + 1}`,
  x: X - 330 + ((i * 263) % 660),
  turn: (i * 67) % 360,
  /** Where in the rain's round it starts. */
  phase: (i * 37) % 96,
}));
const TOP = -330;
const RAIN = 96;

/** Falls again and again; the jump back happens unseen above the screen. */
function rain({ name, x, turn, phase }: (typeof PAPERS)[number]): LayoutTrack[] {
  const fall = (frame: number) => TOP + ((frame + phase) % RAIN) * 7;
  const jump = RAIN - phase;
  const keys = { 0: fall(0), [jump - 1]: fall(jump - 1), [jump]: TOP, [RAIN]: fall(0) };
  return [
    track(name, 'y', keys),
    track(name, 'x', { 0: x, 24: x + 18, 48: x, 72: x - 18, 96: x }),
    track(name, 'rotation', { 0: turn, 96: turn + 360 }),
  ];
}

const popStar = ({ name, turn }: (typeof STARS)[number], i: number): LayoutTrack[] => [
  ...scale(name, { 0: 0, [8 + i * 4]: [0, 'backOut'], [18 + i * 4]: 1 }),
  track(name, 'rotation', { 0: turn - 90, [8 + i * 4]: [turn - 90, 'backOut'], [18 + i * 4]: turn }),
];

const rockStar = ({ name, turn }: (typeof STARS)[number], i: number): LayoutTrack =>
  track(name, 'rotation', { 0: turn, [12 + i * 6]: turn + 6, [36 + i * 6]: turn - 6, 96: turn });

const won: Animations = {
  win_01: timeline(
    'wait',
    scale('rays', { 0: [0, 'backOut'], 14: 1 }),
    scale('ball', { 0: 0, 4: [0.3, 'backOut'], 18: 1 }),
    track('ball', 'y', { 0: BALL_Y + 200, 4: [BALL_Y + 200, 'backOut'], 18: BALL_Y }),
    ...STARS.map(popStar),
    ...PAPERS.map(({ name }) => track(name, 'alpha', { 0: 0, 10: 0, 26: 1 })),
    ...PAPERS.map(({ name, phase }) => track(name, 'y', { 0: TOP, 26: TOP + phase * 7 })),
  ),
  win_02: timeline(
    'wait',
    // One beam further is the same picture again.
    track('rays', 'rotation', { 0: 0, 96: 360 / 7 }),
    track('ball', 'y', {
      0: [BALL_Y, 'sineOut'],
      12: [BALL_Y - 22, 'sineIn'],
      24: [BALL_Y, 'sineOut'],
      36: [BALL_Y - 22, 'sineIn'],
      48: BALL_Y,
      96: BALL_Y,
    }),
    track('ball', 'rotation', { 0: 0, 12: -5, 24: 0, 36: 5, 48: 0, 96: 0 }),
    ...STARS.map(rockStar),
    ...PAPERS.map(rain),
  ),
};

// Lost: a dizzy ball with stars around its head.

const ORBIT = ['dizzy1', 'dizzy2', 'dizzy3'];
const ROUND = 48;

/** Round an oval in `ROUND` frames, smaller at the back. */
function circle(name: string, start: number, y: number): LayoutTrack[] {
  const steps = Array.from({ length: 13 }, (_, i) => i * 4);
  const angle = (frame: number) => ((frame / ROUND + start) % 1) * 2 * Math.PI;
  const along = (value: (angle: number) => number) =>
    Object.fromEntries(steps.map((frame) => [frame, Math.round(value(angle(frame)) * 100) / 100]));
  return [
    track(
      name,
      'x',
      along((a) => Math.sin(a) * 120),
    ),
    track(
      name,
      'y',
      along((a) => y + Math.cos(a) * 24),
    ),
    ...scale(
      name,
      along((a) => 0.8 + Math.cos(a) * 0.2),
    ),
  ];
}

const lost = (prefix: 'fail' | 'fail2', ballY: number): Animations => {
  const size = prefix === 'fail' ? 1 : 0.8;
  const crown = ballY - 112 * size;
  const hide = { 0: 0, 14: 0, 20: 1 };
  return {
    [`${prefix}_01`]: timeline(
      'wait',
      track('loser', 'y', { 0: [ballY - 500, 'bounceOut'], 20: ballY }),
      track('loser', 'rotation', { 0: -90, 20: 0 }),
      scale('loser', { 0: size }),
      ...ORBIT.map((name) => track(name, 'alpha', hide)),
      ...ORBIT.flatMap((name, i) => circle(name, i / 3, crown)),
    ),
    [`${prefix}_02`]: timeline(
      'wait',
      track('loser', 'y', { 0: ballY }),
      track('loser', 'rotation', { 0: 0, 12: 7, 36: -7, 48: 0 }),
      ...ORBIT.flatMap((name, i) => circle(name, i / 3, crown)),
    ),
  };
};

const happy = [
  part('rays', 'rays', X, BALL_Y, 900),
  part('glow', 'glow', X, BALL_Y, 560),
  ...PAPERS.map(({ name, picture, x }) => part(name, picture, x, TOP)),
  part('ball', 'ball', X, BALL_Y, 262),
  ...STARS.map(({ name, x, y, size }) => part(name, 'star', x, y, size)),
];
const sad = [part('loser', 'dizzy_1', 0, 0, 280), ...ORBIT.map((name) => part(name, 'star', 0, 0, 54))];

/** Each clip shows its own half. */
const showing = (half: 'happy' | 'sad', clips: Animations): Animations =>
  Object.fromEntries(
    Object.entries(clips).map(([name, clip]) => [
      name,
      { ...clip, tracks: [track(half, 'visible', { 0: true }), ...clip.tracks] },
    ]),
  );

export const resultMovie = view(
  {},
  [group({ name: 'happy', visible: false }, ...happy), group({ name: 'sad', visible: false }, ...sad)],
  { ...showing('happy', won), ...showing('sad', { ...lost('fail', -20), ...lost('fail2', 44) }) },
);

// Offered: sparkles around the new skin.

const SPARKLES = Array.from({ length: 8 }, (_, i) => {
  const angle = (i / 8) * 2 * Math.PI + 0.3;
  return {
    name: `sparkle${i}`,
    x: Math.round(Math.cos(angle) * (i % 2 ? 218 : 186)),
    // The picture's sky lies above the film's middle.
    y: Math.round(Math.sin(angle) * (i % 2 ? 120 : 150)) - 90,
    start: (i * 5) % 8,
  };
});

export const sparkleMovie = view(
  {},
  SPARKLES.map(({ name, x, y }, i) => part(name, 'sparkle', x, y, i % 2 ? 44 : 64)),
  {
    twinkle: timeline(
      'wait',
      ...SPARKLES.map(({ name, start }) =>
        scale(name, { 0: 0, [start * 5 + 1]: 0, [start * 5 + 9]: 1, [start * 5 + 18]: 0, 60: 0 }),
      ),
    ),
  },
);
