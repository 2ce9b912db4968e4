import { Color } from 'three';
import {
  ball,
  box,
  clay,
  dice,
  drum,
  egg,
  extrude,
  join,
  lathe,
  mix,
  type Paint,
  type Part,
  part,
  plate,
  ring,
  type Shape,
  Skin,
  soft,
  star,
  thin,
} from '#content/model';
import { FAR, island } from '../nature';
import { built, landmark } from './built';

export const MOONROCK = { grass: '#b9a8f5', rock: '#7a62c8', deep: '#3a2a8c' };

/** A full moon, half asleep. */
export function moon(): Part {
  const sphere = thin(
    ball(7, 72).paint((point, _normal, color) => {
      color.set('#ffeeb0').lerp(new Color('#ffc98a'), soft(2, -7, point.y));
      for (const [x, y, size] of [
        [-3.6, 3.4, 1.3],
        [3.9, -2.6, 1.6],
        [2.6, 4.6, 0.8],
        [-4.6, -2.4, 0.9],
        [0.3, -5.4, 1],
      ]) {
        const away = Math.hypot(point.x - x, point.y - y);
        if (point.z > 0) color.lerp(new Color('#eeb070'), soft(size + 0.12, size - 0.12, away) * 0.7);
      }
    }),
    0.03,
  ).glow(0.55);
  const front = new Skin(sphere);
  const lid = (x: number) =>
    front
      .line(
        [
          [x - 1, 0.5],
          [x - 0.5, 0.15],
          [x, 0.05],
          [x + 0.5, 0.15],
          [x + 1, 0.5],
        ],
        0.16,
        0.05,
      )
      .paint('#8a4a5a');
  return landmark(
    'Moon',
    join(
      sphere,
      lid(-2.1),
      lid(2.1),
      front
        .line(
          [
            [-0.9, -1.5],
            [-0.4, -1.9],
            [0, -2],
            [0.4, -1.9],
            [0.9, -1.5],
          ],
          0.16,
          0.05,
        )
        .paint('#8a4a5a'),
      [-1, 1].map((side) =>
        front
          .stick(ball([0.9, 0.55, 0.1], 14), [side * 3.5, -0.9])
          .paint('#ff9a8a')
          .glow(0.5),
      ),
      cap(),
    ),
  );
}

/** Its night cap, with a bobble that hangs down. */
const cap = (): Shape =>
  join(
    thin(
      clay(
        [
          egg([0, 6.2, 0], [4.6, 2.2, 4.6], '#6f78f0', { melt: 0.8 }),
          egg([2.2, 8.6, 0], [2.4, 1.8, 2.4], '#6f78f0', { melt: 1.2 }),
          egg([4.8, 8.8, 0.3], [1.5, 1.1, 1.4], '#6f78f0', { melt: 1 }),
          egg([6.6, 7.4, 0.5], [0.8, 1.2, 0.8], '#6f78f0', { melt: 0.8 }),
        ],
        0.4,
      ),
      0.04,
    ),
    ring(4.9, 0.75, { steps: 34, facets: 9 }).at(0, 5, 0).paint('#ffffff'),
    ball(1, 14).at(7, 5.8, 0.6).paint('#ffffff'),
  );

/** Bands of colour and a wide ring. */
export function planet(one: Paint, other: Paint, hoop: Paint, seed: number): Shape {
  const roll = dice(seed);
  const shift = roll(0, 3);
  return join(
    thin(
      ball(2, 40).paint((point, _normal, color) => {
        const band = Math.sin(point.y * 3.4 + Math.sin(point.x * 1.4 + shift) * 0.35 + shift);
        color.set(one).lerp(new Color(other), soft(-0.2, 0.2, band));
      }),
      0.018,
    ).glow(0.2),
    [2.9, 3.45].map((radius, i) =>
      ring(radius, 0.22 - i * 0.06, { steps: 34, facets: 4 })
        .scale(1, 0.25, 1)
        .paint(i ? hoop : mix(hoop, '#ffffff', 0.5))
        .glow(0.3),
    ),
  ).turn(14, 0, 22);
}

/** Red and white, three fins, a round window; smoke and light below. */
export function rocket(): Part {
  const body = built(
    island(MOONROCK, 7, []).scale(1.7),
    lathe(
      [
        [1.3, 1.6],
        [1.75, 3.4],
        [1.8, 5.6],
        [1.35, 8.2],
        [0.7, 10],
        [0, 11.2],
      ],
      { facets: 28 },
    )
      .paint((point, _normal, color) => {
        color.set(point.y > 8.3 || point.y < 2.3 ? '#ff4f6e' : '#fffaf2');
      })
      .gloss(0.35),
    drum(1.05, 0.8, { top: 0.8, facets: 18 }).at(0, 1, 0).paint('#5a63c9'),
    ring(0.72, 0.17, { steps: 24, facets: 8 }).turn(90, 0, 0).at(0, 6.3, 1.68).paint('#ffc42e').gloss(0.6),
    ball([0.66, 0.66, 0.2], 18).at(0, 6.3, 1.65).paint('#7fe0ff').gloss(1),
    extrude(star(0.6), 0.14).at(0, 4.2, 1.8).paint('#ffc42e').gloss(0.5),
    [90, 210, 330].map((angle) =>
      extrude(
        [
          [1.1, 4],
          [2.9, 1.9],
          [2.9, 0.5],
          [1.2, 1.7],
        ],
        0.3,
        { bevel: 0.1 },
      )
        .turn(0, angle, 0)
        .paint('#ff4f6e'),
    ),
    [-1, 1].map((x) =>
      join(
        box(0.5, 9, 0.5, { round: 0.12, split: [1, 3, 1] })
          .at(x * 3.6, 4.8, -1)
          .paint('#6f78f0'),
        [3, 5.5, 8].map((y) =>
          box(1.7, 0.25, 0.3, { round: 0.1 })
            .at(x * 2.75, y, -1)
            .paint('#ffc42e'),
        ),
        ball(0.35, 10)
          .at(x * 3.6, 9.5, -1)
          .paint('#ff7a9c')
          .glow(),
      ),
    ),
  );
  return landmark('Rocket', body).add(
    part('Steam')
      .at(0, 1, 0)
      .particles({
        duration: 2,
        loop: true,
        rate: 7,
        life: [1.5, 2.6],
        speed: [0.6, 1.6],
        spread: 75,
        radius: 0.9,
        size: [1.2, 2.2],
        growth: [0.5, 1, 1.3],
        colors: ['#d8ccff', '#ffd0e8'],
        fade: [0, 0.5, 0],
        look: 'smoke',
      }),
  );
}

/** A saucer with a dome and running lights; about three metres across. It hums up and down. */
export function saucer(tint: Paint): Part {
  const shape = join(
    lathe(
      [
        [0, -0.35],
        [0.9, -0.28],
        [1.6, 0],
        [0.9, 0.25],
        [0.7, 0.3],
      ],
      { facets: 28 },
    )
      .paint(tint)
      .gloss(0.6),
    ball([0.72, 0.62, 0.72], 18).at(0, 0.28, 0).paint('#a8f0ff').gloss(1).glow(0.3),
    Array.from({ length: 8 }, (_, i) =>
      ball(0.12, 7)
        .at(Math.cos((i * Math.PI) / 4) * 1.42, 0.06, Math.sin((i * Math.PI) / 4) * 1.42)
        .paint(i % 2 ? '#fff0a0' : '#ff8ad0')
        .glow(),
    ),
  );
  return landmark('Saucer', thin(shape, 0.015));
}

/** A field of stars for the dome of the night: small lights, all of one piece. */
export function starField(seed: number, count: number, reach: number): Part {
  const roll = dice(seed);
  const dots = Array.from({ length: count }, () => {
    const angle = roll(0, Math.PI * 2);
    const high = roll(-0.12, 0.5);
    const out = Math.sqrt(1 - high * high) * reach;
    const size = roll(0.25, 0.85);
    return plate(size, size)
      .turn(0, 0, 45)
      .turn(0, (Math.atan2(-Math.cos(angle), -Math.sin(angle)) * 180) / Math.PI, 0)
      .at(Math.cos(angle) * out, high * reach, Math.sin(angle) * out)
      .paint(['#ffffff', '#ffe9b0', '#c8d8ff', '#ffc8e8'][Math.floor(roll(0, 3.99))])
      .glow();
  });
  return part('Stars', join(dots), { ...FAR, name: 'stars', fog: 0 }).shadow(false, false);
}
