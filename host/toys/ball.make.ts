import type { Make } from '#content/make';
import { portrait } from '#content/picture';
import { skins } from '../../games/ball/content/world/models/skins';
import { writeToy } from './writeToy';

/** The first ball, rolling out of its card. */
const make: Make = async (out) =>
  writeToy(out, await portrait(skins()[0], 640, { turn: [10, -20, -12], reach: 0.66 }));
export default make;
