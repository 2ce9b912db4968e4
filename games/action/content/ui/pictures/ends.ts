import {
  at,
  CONFETTI,
  caption,
  coin,
  coins,
  confetto,
  disc,
  down,
  glow,
  heart,
  logo,
  type Picture,
  picture,
  rays,
  type Svg,
  shape,
  slab,
  starPath,
  TONES,
  videoMark,
} from '#content/picture';
import { glass } from '../drawing/hudParts';
import { go, link, title } from '../drawing/menuParts';
import { sign } from '../drawing/signs';
import { FIELDS, REACH } from '../wheel';

const COLORS = [
  ['#5fd0ff', '#1a66c9'],
  ['#86e04a', '#1d8c43'],
  ['#ff6f8d', '#c22c68'],
  ['#86e04a', '#1d8c43'],
  ['#5fd0ff', '#1a66c9'],
] as const;
const WIDE = (REACH * 2) / FIELDS.length;

const spot = (angle: number, radius: number): [number, number] => [
  Math.sin((angle * Math.PI) / 180) * radius,
  -Math.cos((angle * Math.PI) / 180) * radius,
];
function ringPart(from: number, to: number, inner: number, outer: number): string {
  const text = (angle: number, radius: number) =>
    spot(angle, radius)
      .map((n) => n.toFixed(1))
      .join(' ');
  return `M${text(from, outer)}A${outer} ${outer} 0 0 1 ${text(to, outer)}L${text(to, inner)}A${inner} ${inner} 0 0 0 ${text(from, inner)}Z`;
}
const field = (i: number): string => ringPart(-REACH + i * WIDE, -REACH + (i + 1) * WIDE, 176, 288);
const times = (i: number, size: number, ink: string, fill: string): Svg => {
  const angle = -REACH + (i + 0.5) * WIDE;
  return at(...spot(angle, 234), caption(0, 0, size, `x${FIELDS[i]}`, { ink, fill }), 1, angle);
};

/** The fan of factors that the needle swings over; its hub is 150 below the picture's middle. */
function fan(): Svg {
  const whole = ringPart(-REACH, REACH, 176, 292);
  return (
    at(0, 10, shape(whole, { fill: '#8f3d04', stroke: '#8f3d04', strokeWidth: 30 })) +
    shape(whole, { fill: '#ffc93f', stroke: '#8f3d04', strokeWidth: 30 }) +
    shape(whole, { fill: '#ffc93f', stroke: '#ffc93f', strokeWidth: 20 }) +
    COLORS.map(([color, dark], i) => shape(field(i), { fill: color, stroke: dark, strokeWidth: 3 })).join(
      '',
    ) +
    COLORS.map(([, dark], i) => times(i, 50, dark, '#fff')).join('')
  );
}

const needle = 'M0-186L16-40H-16Z';

/** What a level ends with. */
export const ends: Record<string, Picture> = {
  'end/done.png': title('任务完成', 62, '#841543'),
  'end/fan.png': picture(620, 380, at(0, 150, fan())),
  ...Object.fromEntries(
    FIELDS.map((_, i) => [
      `end/field${i}.png`,
      picture(
        620,
        380,
        at(
          0,
          150,
          shape(field(i), { fill: '#fff6c4', stroke: COLORS[i][1], strokeWidth: 3 }) +
            times(i, 66, '#8f3d04', '#ffd23d'),
        ),
      ),
    ]),
  ),
  'end/needle.png': picture(
    64,
    400,
    shape(needle, { fill: '#7a1616', stroke: '#7a1616', strokeWidth: 12 }) +
      shape(needle, { fill: down('#ff8a6b', '#f2543f'), stroke: '#f2543f', strokeWidth: 3 }),
  ),
  'end/hub.png': picture(
    116,
    116,
    slab(92, 92, TONES.sun, { radius: 46, lip: 8 }) +
      shape(starPath(19, 0.55), { fill: '#fff7c4', stroke: '#fff7c4', strokeWidth: 5 }),
  ),
  'end/coins.png': picture(180, 140, coins(3), undefined),
  'end/claim.png': go(420, 136, 'leaf', '领取', { thing: videoMark(TONES.leaf), size: 64 }),
  'end/plain.png': link('只领 150 金币'),
  'end/watch.png': picture(300, 48, caption(0, 0, 29, '看视频翻倍领取', { ink: '#1b1450' })),

  'end/win.png': picture(560, 220, logo(0, 0, 124, '胜利啦')),
  'end/allWon.png': picture(560, 220, logo(0, 0, 124, '通关啦')),
  'end/suitPay.png': picture(
    300,
    64,
    glass(0, 0, 292, 56) + caption(-66, 0, 32, '招财鹿', { fill: '#ffe27a' }),
  ),
  'end/next.png': go(388, 132, 'sun', '下一关', { icon: 'forward', size: 60 }),
  'end/hint.png': picture(
    520,
    76,
    glass(0, 0, 510, 66, 33, 0.74) + caption(0, 0, 30, '回主页看看：新玩法等你解锁', { fill: '#ffe27a' }),
  ),
  ...Object.fromEntries(
    CONFETTI.map((color, i) => [`end/confetto${i}.png`, picture(34, 34, at(0, 0, confetto(i, color), 1.3))]),
  ),

  'end/fail.png': picture(520, 200, logo(0, 0, 108, '再接再厉', TONES.sky)),
  'end/nearly.png': picture(520, 200, logo(0, 0, 108, '差一点点', TONES.sky)),
  'end/retry.png': go(400, 132, 'sun', '再来一次', { icon: 'again', size: 56 }),
  'end/dizzy.png': picture(
    44,
    44,
    shape(starPath(14, 0.5), { fill: '#ffe27a', stroke: '#d9840d', strokeWidth: 4 }),
  ),

  'end/again.png': title('还能再战', 66, '#841543'),
  'end/late.png': title('时间到啦', 66, '#7a1616'),
  'end/heart.png': picture(240, 230, at(0, 0, heart(), 3.3)),
  'end/clock.png': picture(
    240,
    230,
    disc(0, 0, 92, { fill: down('#ff8a6b', '#e2382f'), stroke: '#7a1616', strokeWidth: 8 }) +
      at(0, 0, sign('clock'), 2.5),
  ),
  'end/revive.png': go(440, 140, 'leaf', '复活', { thing: videoMark(TONES.leaf), size: 62 }),
  'end/moreTime.png': go(440, 140, 'leaf', '再来一轮', { thing: videoMark(TONES.leaf), size: 62 }),
  'end/giveUp.png': link('放弃'),

  'end/coin.png': picture(80, 80, coin()),
  'found/chest.png': title('宝箱', 62, '#8f3d04'),
  'found/laserGun.png': title('激光枪', 62, '#8f3d04'),
  'found/medkit.png': title('急救箱', 62, '#8f3d04'),
  'found/claim.png': go(400, 132, 'leaf', '领取', { thing: videoMark(TONES.leaf), size: 60 }),
  ...Object.fromEntries(
    Object.entries({ chest: '金币 +1000', laserGun: '超强火力', medkit: '生命回满' }).map(([name, text]) => [
      `found/${name}Gain.png`,
      picture(280, 72, glass(0, 0, 268, 64, 32, 0.7) + caption(0, 0, 38, text, { fill: '#ffe27a' })),
    ]),
  ),
  'found/sum.png': picture(
    620,
    240,
    at(-190, 6, coins(3), 2.2) +
      caption(-86, 0, 128, '+1000', { ink: '#8f3d04', fill: down('#fff6b8', '#ffb52e'), align: 'left' }),
  ),
};

/** Soft light, drawn small and shown large. */
export const lights: Record<string, Picture> = {
  'light/rays.png': picture(400, 400, glow(130, '#ffe9a8', 0.7) + rays(196, 18, '#fff3c4', 0.5)),
};
