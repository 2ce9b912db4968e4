import type { Recipe } from '#engine';

/** Light that flashes up on a nail that is done. */
export const GLEAM: Recipe = [
  {
    form: 'soft',
    count: 1,
    life: [0.5, 0.5],
    size: [0.042, 0.042],
    grow: [0.3, 1, 0.4],
    colors: ['#fff6d8'],
    fade: [0.4, 0.25, 0],
    glow: 1,
  },
  {
    form: 'glint',
    count: 1,
    life: [0.6, 0.6],
    size: [0.055, 0.055],
    grow: [0, 1, 0.75, 0],
    colors: ['#ffffff'],
    spin: [0.1, 0.1],
  },
];

/** Sparks where brush, pen or bottle bring something new. */
export const GLINT: Recipe = [
  {
    form: 'star',
    count: 3,
    born: [0, 0.1],
    life: [0.3, 0.55],
    size: [0.004, 0.009],
    grow: [0.2, 1, 0],
    colors: ['#ffffff', '#fff0b8', '#ffd0e6'],
    mixed: true,
    speed: [0.03, 0.09],
    cone: [20, 85],
    radius: 0.01,
    drag: 3,
    spin: [-0.6, 0.6],
  },
];
