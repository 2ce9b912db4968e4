/*
 * Puts the snow world together as one style, with its surroundings, its palette and what hangs in
 * its sky. Snowfall and northern lights are finished parts by the time the module has loaded;
 * world builds islands, peaks and landmarks when it is called with the routes. The landmarks are
 * placed before the rest, since vistas takes them as an argument.
 */
import { type Part, part } from '#content/model';
import type { Route } from '../course/lay';
import type { SceneStyle } from '../kit/scene';
import { aurora, crystals, icePalace, peak, penguin, SNOW, snowman } from './landmarks/ice';
import { backdrop, CLOUD, cloud, firm, hut, island, pine } from './nature';
import { iceProps } from './props/ice';
import { candyCane } from './roadside';
import { beside, beyond, cloudSea, put, scatter, vistas } from './scatter';

/** Snow islands at the end of the world, under the northern lights. */
function world(routes: Route[]): Part[] {
  const [hall, serpentine, floes] = routes;
  // The middle crystal is 3.6 * 1.1 = 3.96 tall, so the scale of 0.7 brings it down to about 2.8,
  // closer to the penguins and their two metres.
  const islands = [
    island(SNOW, 3, [
      pine('#3fa98f', '#ffffff'),
      pine('#3f9fae', '#ffffff'),
      hut('#ffe9d8', '#ff7a8c'),
      penguin(),
    ]),
    island(SNOW, 8, [penguin(), penguin(), pine('#3fa98f', '#ffffff')]),
    island(SNOW, 14, [
      crystals(3, '#6fb4ff', '#ffffff', 5).scale(0.7),
      pine('#3f9fae', '#ffffff'),
      pine('#3fa98f', '#ffffff'),
    ]),
  ].map((shape) => firm(backdrop('Island', shape)));
  const clouds = [7, 8, 9].map((seed) => backdrop('Cloud', cloud(seed, '#ffffff', '#a9b8f8'), CLOUD));
  const peaks = [1, 2].map((seed) => backdrop('Peak', peak(seed)));
  const man = firm(snowman());
  const palace = firm(icePalace());
  const landmarks = [
    put(man, beside(hall, 60, 12, -6)),
    put(man.copy(), beside(hall, 230, -13, -6)),
    put(man.copy(), beside(serpentine, 60, -13, -6)),
    put(palace, beside(floes, 76, 20, -6)),
    put(palace.copy(), beyond(floes, 40, -5)),
  ];
  // Islands keep to 5 to 16 away and peaks begin at 20, so the two ranges don't overlap. Each
  // scatter has a seed of its own.
  return [
    ...landmarks,
    ...vistas(routes, islands, 2.1, landmarks),
    ...scatter(routes, islands, {
      seed: 6,
      every: 26,
      away: [5, 16],
      height: [-7, -2],
      size: [1, 1.7],
      girth: 3,
    }),
    ...scatter(routes, peaks, {
      seed: 13,
      every: 60,
      away: [20, 44],
      height: [-14, -8],
      size: [2, 3.4],
      girth: 4,
    }),
    ...cloudSea(routes, clouds, 23),
  ];
}

/**
 * At 45 flakes a second, living 1.7 to 2.6 seconds, some 77 to 117 are in the air at once. Raising
 * rate or life raises that number in proportion. The fade starts and ends at 0, so flakes neither
 * pop in nor vanish abruptly.
 */
const snow = part('Snow')
  .at(0, 5, 0)
  .particles({
    duration: 10,
    loop: true,
    rate: 45,
    life: [1.7, 2.6], // by then the ball has left them behind
    speed: [0.3, 1],
    spread: 180,
    radius: 13,
    size: [0.06, 0.15],
    growth: [1, 1],
    colors: ['#ffffff', '#e6efff'],
    fade: [0, 1, 1, 0],
    gravity: 0.5,
    look: 'soft',
  });

/**
 * The two auroras must not cut through each other: each wavers by 5 around its radius, so the
 * inner one reaches 112 + 5 = 117 and the outer one comes in to 122 - 5 = 117. Keep at least 10
 * between them.
 */
export const ice: SceneStyle = {
  palette: {
    roads: [
      { tiles: ['#d4eeff', '#a6d8fb'], body: '#5aa8f0', deep: '#3a5fc8' },
      { tiles: ['#d6f8f8', '#9fe4ea'], body: '#4fc8c8', deep: '#2f80c0' },
      { tiles: ['#e0f0ff', '#b4ccfa'], body: '#ff8fa8', deep: '#c85aa8' },
      { tiles: ['#e4e8ff', '#bfc0fa'], body: '#9a8cf2', deep: '#5f5ac8' },
    ],
    // Large slabs of ice.
    floor: { tile: [1.9, 2], colorAt: (column, row) => (column + row) % 2 },
    kerb: ['#4a86e8', '#ffffff'],
    rail: '#ff7a94',
    arch: '#6fd0ff',
    frame: '#4a5fc8',
    trim: '#ffd24a',
    danger: '#ff5f78',
    leg: ['#a9cdf8', '#6f8fe0'],
    arrow: '#ff8fa8',
  },
  sky: {
    colors: ['#3f86d8', '#9fe2ec', '#fdeef6', '#8f9cf0'],
    stops: [-0.8, -0.26, -0.05, 0.16],
    fog: { near: 36, far: 120, max: 0.94 },
    haze: { from: -6, to: -26, max: 0.7 },
  },
  sun: { color: '#fff0e0', intensity: 2.8 },
  air: { color: '#dce8ff', ground: '#c8b8ff', intensity: 0.75 },
  props: iceProps,
  roadside: candyCane(),
  world,
  heaven: [
    snow,
    aurora(3, '#5ff0b8', '#8fa8ff', 112).at(0, -2, 0),
    aurora(5, '#ff8ad0', '#a8a0ff', 122).at(0, 4, 0),
  ],
};
