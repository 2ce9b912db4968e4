import type { Part } from '#content/model';
import type { Route } from '../course/lay';
import type { SceneStyle } from '../kit/scene';
import { crystals } from './landmarks/ice';
import { MOONROCK, moon, planet, rocket, saucer, starField } from './landmarks/night';
import { backdrop, CLOUD, cloud, firm, island, tree } from './nature';
import { nightProps } from './props/night';
import { beacon } from './roadside';
import { beside, beyond, cloudSea, put, scatter, vistas } from './scatter';

/** Between the planets, on roads of light. */
function world(routes: Route[]): Part[] {
  const [ferry, shot] = routes;
  const islands = [
    island(MOONROCK, 3, [
      crystals(3, '#5fd8f0', '#ffffff', 5).scale(0.7),
      tree('#5fd0c0', 1),
      tree('#f08ad0', 2),
    ]),
    island(MOONROCK, 8, [crystals(5, '#ff8ad8', '#fff0ff', 6).scale(0.8), tree('#8f8af8', 4)]),
    island(MOONROCK, 14, [
      tree('#f08ad0', 7),
      tree('#5fd0c0', 8),
      crystals(8, '#ffd24a', '#ffffff', 4).scale(0.6),
    ]),
  ].map((shape) => firm(backdrop('Island', shape)));
  const clouds = [7, 8, 9].map((seed) => backdrop('Cloud', cloud(seed, '#8f7ae8', '#3f2f9c'), CLOUD));
  const planets = [
    planet('#ff9d6a', '#ffd08a', '#ffe9a8', 1),
    planet('#5fd0d8', '#3f8fe0', '#c8b8ff', 2),
    planet('#f07ac0', '#a05ae0', '#8ff0ff', 3),
  ].map((shape) => firm(backdrop('Planet', shape)));
  const saucers = [saucer('#c8d0f8'), saucer('#ffc8e0')];
  const landmarks = [
    put(planets[0].copy().scale(3.2), beside(ferry, 200, 24, -5)),
    put(firm(rocket()), beyond(shot, 38, -6)),
  ];
  return [
    ...landmarks,
    ...vistas(routes, islands, 2.1, landmarks),
    ...scatter(routes, islands, {
      seed: 7,
      every: 28,
      away: [5, 16],
      height: [-7, -2],
      size: [1, 1.6],
      girth: 3,
    }),
    ...scatter(routes, planets, {
      seed: 14,
      every: 34,
      away: [8, 30],
      height: [-4, 7],
      size: [0.9, 2.2],
      girth: 3.6,
    }),
    ...scatter(routes, saucers, {
      seed: 18,
      every: 60,
      away: [4, 12],
      height: [1, 6],
      size: [0.9, 1.4],
      girth: 2,
    }),
    ...cloudSea(routes, clouds, 24),
  ];
}

export const night: SceneStyle = {
  palette: {
    roads: [
      { tiles: ['#9488f8', '#d8faff'], body: '#5a4fd8', deep: '#2f2a8c' },
      { tiles: ['#78a0f8', '#d8faff'], body: '#3f80e0', deep: '#2a3a9c' },
      { tiles: ['#b484f0', '#ffe4f8'], body: '#c85ad8', deep: '#5f2f9c' },
      { tiles: ['#d488dc', '#fff2c8'], body: '#ff8f6a', deep: '#a83f8c' },
    ],
    // A runway with a dashed middle line.
    floor: {
      tile: [0.62, 2],
      colorAt: (column, row, columns) => Number(row % 2 === 0 && Math.abs(column - (columns - 1) / 2) < 1),
    },
    kerb: ['#5ff0f0', '#ff7ad0'],
    rail: '#ffe27a',
    arch: '#ff7ad0',
    frame: '#6f78f0',
    trim: '#ffd24a',
    danger: '#ff5f94',
    leg: ['#7a6fe8', '#3a2f9c'],
    arrow: '#5fe8f0',
    neon: 0.55,
  },
  sky: {
    colors: ['#17124a', '#33248c', '#8a52c8', '#2a2070'],
    stops: [-0.7, -0.22, -0.01, 0.16],
    fog: { near: 40, far: 130, max: 0.92 },
    haze: { from: -6, to: -28, max: 0.75 },
  },
  sun: { color: '#dfe0ff', intensity: 2.4 },
  air: { color: '#a8a8ff', ground: '#ff8ad8', intensity: 0.8 },
  props: nightProps,
  roadside: beacon(),
  world,
  heaven: [starField(9, 260, 128), moon().at(20, -2, 116).turn(0, 190, 0)],
};
