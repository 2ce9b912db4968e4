import type { Recipe } from '#engine';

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
