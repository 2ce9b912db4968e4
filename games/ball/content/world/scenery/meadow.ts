import type { Part } from '#content/model';
import type { Route } from '../course/lay';
import type { SceneStyle } from '../kit/scene';
import { rainbow } from './heaven';
import { appleTree, balloon, castle, windmill } from './landmarks/meadow';
import { backdrop, CLOUD, cloud, firm, hut, island, tree } from './nature';
import { meadowProps } from './props/meadow';
import { pinwheel } from './roadside';
import { beside, beyond, cloudSea, put, scatter, vistas } from './scatter';

const GROUND = { grass: '#86d668', rock: '#d99a7a', deep: '#b06a8a' };

/** Floating orchards over a sea of summer clouds. */
function world(routes: Route[]): Part[] {
  const [first, second, third] = routes;
  const islands = [
    island(GROUND, 3, [
      tree('#5fc46a', 1),
      tree('#ff9db8', 2),
      hut('#fff4e2', '#ff6f6d'),
      tree('#5fc46a', 3),
    ]),
    island(GROUND, 8, [tree('#ff9db8', 4), tree('#ffb7c9', 5), tree('#8fd977', 6)]),
    island(GROUND, 14, [hut('#ffe9c9', '#5bb7e0'), tree('#5fc46a', 7), tree('#f7c04a', 8)]),
  ].map((shape) => firm(backdrop('Island', shape)));
  const clouds = [7, 8, 9].map((seed) => backdrop('Cloud', cloud(seed, '#ffffff', '#c9c4f2'), CLOUD));
  const balloons = [
    balloon('#ffffff', '#ff7f6b'),
    balloon('#ffe27a', '#59b7e8'),
    balloon('#ffd0e0', '#a57bf2'),
  ].map((shape) => backdrop('Balloon', shape));
  const mill = firm(windmill());
  const apples = firm(appleTree());
  const landmarks = [
    // The first thing that a new player sees.
    put(mill, beside(first, 62, -13, -4)),
    put(balloons[0].copy().scale(1.7), beside(first, 44, 10, 3.5)),
    put(balloons[2].copy().scale(1.5), beside(first, 110, -12, -2)),
    put(mill.copy(), beside(first, 250, 14, -4)),
    put(apples, beside(second, 76, 13, -7)),
    put(apples.copy(), beside(second, 200, -13, -7)),
    put(mill.copy(), beside(second, 320, 14, -4)),
    put(balloons[1].copy().scale(1.8), beside(third, 60, -11, 2)),
    put(mill.copy(), beside(third, 180, 14, -5)),
    put(firm(castle()), beyond(third, 40, -5)),
  ];
  return [
    ...landmarks,
    ...vistas(routes, islands, 2.1, landmarks),
    ...scatter(routes, islands, {
      seed: 4,
      every: 26,
      away: [5, 16],
      height: [-7, -2],
      size: [1, 1.7],
      girth: 3,
    }),
    ...scatter(routes, balloons, {
      seed: 11,
      every: 60,
      away: [8, 20],
      height: [3, 9],
      size: [1.2, 1.8],
      girth: 1.6,
    }),
    ...cloudSea(routes, clouds, 21),
  ];
}

export const meadow: SceneStyle = {
  palette: {
    roads: [
      { tiles: ['#fff6e6', '#ffd9ae'], body: '#ff8a5c', deep: '#e2557a' },
      { tiles: ['#fff8ee', '#bfe8ee'], body: '#5cc6d6', deep: '#3f7fd0' },
      { tiles: ['#fff8ee', '#e2d2fb'], body: '#b48cf0', deep: '#7a4fc8' },
      { tiles: ['#fff6ea', '#ffd0dc'], body: '#ff8fab', deep: '#d0518f' },
    ],
    // A chequerboard.
    floor: { tile: [1.3, 1.33], colorAt: (column, row) => (column + row) % 2 },
    kerb: ['#ff5f6d', '#ffffff'],
    rail: '#ffc233',
    arch: '#35d0b0',
    frame: '#5a63c9',
    trim: '#ffc233',
    danger: '#ff4f74',
    leg: ['#ff9d7a', '#c76aa8'],
    arrow: '#ffc233',
  },
  sky: {
    colors: ['#3f9fe6', '#a5e4f8', '#fff3e6', '#8fd0f5'],
    stops: [-0.8, -0.26, -0.04, 0.2],
    fog: { near: 34, far: 95, max: 0.85 },
    haze: { from: -5, to: -26, max: 0.75 },
  },
  sun: { color: '#fff0d2', intensity: 3 },
  air: { color: '#d8e4ff', ground: '#ffc9b0', intensity: 0.6 },
  props: meadowProps,
  roadside: pinwheel(),
  world,
  heaven: [rainbow(46, 8).at(14, -16, 118)],
};
