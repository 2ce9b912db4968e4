/*
 * Puts the evening fun fair together as one style: colours, sky, light, props and a function that
 * builds the surroundings of the road. The fixed values are made once when the module loads, while
 * world does its work when it is called with the laid routes. It places the landmarks first,
 * because vistas needs that list as well as the routes, and then returns them along with the
 * scattered islands, lanterns and clouds.
 */
import type { Part } from '#content/model';
import type { Route } from '../course/lay';
import type { SceneStyle } from '../kit/scene';
import { eveningSun, firework } from './heaven';
import { bigTop, booth, ferrisWheel, lantern, lighthouse } from './landmarks/fair';
import { backdrop, CLOUD, cloud, firm, island, tree } from './nature';
import { fairProps } from './props/fair';
import { fairLamp } from './roadside';
import { beside, beyond, cloudSea, put, scatter, vistas } from './scatter';

/**
 * The landmarks of the fair write out the same three colours for the ground under wheel and tent.
 * Change both together, or those islands no longer match the scattered ones.
 */
const GROUND = { grass: '#f2a65e', rock: '#a86ab8', deep: '#5b3a9c' };

/** A fun fair above the evening clouds. */
function world(routes: Route[]): Part[] {
  const [dipper, carousel] = routes;
  const islands = [
    island(GROUND, 3, [booth('#ff5f8f'), tree('#e8795f', 1), booth('#35b0b0'), tree('#f0a04a', 2)]),
    island(GROUND, 8, [tree('#d85f8f', 4), tree('#f0a04a', 5), tree('#e8795f', 6)]),
    island(GROUND, 14, [booth('#ffb52e'), tree('#d85f8f', 7), booth('#8f5ff0')]),
  ].map((shape) => firm(backdrop('Island', shape)));
  const clouds = [7, 8, 9].map((seed) => backdrop('Cloud', cloud(seed, '#ffd8c0', '#a86ad0'), CLOUD));
  const lanterns = [
    lantern('#ffb04a', '#ff5f5f'),
    lantern('#ffe08a', '#ff9a3c'),
    lantern('#ff9ab8', '#c85ae0'),
  ];
  // Wheel and tent are modelled once each; the second place gets a copy, so the costly shaping
  // isn't repeated.
  const wheel = firm(ferrisWheel());
  const tent = firm(bigTop());
  const landmarks = [
    put(wheel, beside(dipper, 74, -17, -9)),
    put(wheel.copy(), beside(dipper, 260, 17, -9)),
    put(tent, beside(carousel, 74, 18, -6)),
    // The slide winds past its foot.
    put(firm(lighthouse(24)), beside(carousel, 200, 16, -4)),
    put(tent.copy(), beyond(carousel, 38, -5)),
  ];
  return [
    ...landmarks,
    ...vistas(routes, islands, 2.1, landmarks),
    ...scatter(routes, islands, {
      seed: 5,
      every: 28,
      away: [5, 16],
      height: [-7, -2],
      size: [1, 1.7],
      girth: 3,
    }),
    ...scatter(routes, lanterns, {
      seed: 12,
      every: 14,
      away: [3, 16],
      height: [-2, 7],
      size: [0.6, 1.2],
      girth: 1,
    }),
    ...cloudSea(routes, clouds, 22),
  ];
}

/**
 * The four sky colours pair up with the four stops, which rise. The sun stands 126 out, past the
 * fog's far end of 120, and still shows because its material has fog 0. The fireworks burst every
 * 2.3 and 3.1 seconds, so they keep falling out of step.
 */
export const fair: SceneStyle = {
  palette: {
    roads: [
      { tiles: ['#fff2dc', '#ffcfae'], body: '#7b4fd6', deep: '#4b2f9c' },
      { tiles: ['#fff4e4', '#cbb8f6'], body: '#ff5f8f', deep: '#b8347a' },
      { tiles: ['#fff4e4', '#a2e2dc'], body: '#2fa8a8', deep: '#2a5f9a' },
      { tiles: ['#fff6e4', '#ffe08a'], body: '#ff9d3c', deep: '#d8506a' },
    ],
    // A boardwalk.
    floor: { tile: [9, 0.67], colorAt: (_column, row) => row % 2 },
    kerb: ['#ffc42e', '#8a4fd8'],
    rail: '#ff5f8f',
    arch: '#ffc42e',
    frame: '#5a3fc0',
    trim: '#ffc42e',
    danger: '#ff4a5e',
    leg: ['#b07ae0', '#6a3fa0'],
    arrow: '#ff5f8f',
  },
  sky: {
    colors: ['#5a3fb8', '#d8709f', '#ffcf96', '#a070e0'],
    stops: [-0.75, -0.24, -0.03, 0.18],
    fog: { near: 36, far: 120, max: 0.96 },
    haze: { from: -6, to: -26, max: 0.75 },
  },
  sun: { color: '#ffd9a8', intensity: 2.9 },
  air: { color: '#e6ccff', ground: '#ff9a8a', intensity: 0.75 },
  props: fairProps,
  roadside: fairLamp(),
  world,
  heaven: [
    eveningSun(64).at(-22, 0, 126).turn(0, 180, 0),
    firework(2.3, ['#ffd52e', '#fff2a0']).at(-11, 20, 105),
    firework(3.1, ['#ff5fa8', '#ffc2e0']).at(8, 15, 110),
  ],
};
