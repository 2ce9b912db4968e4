import { type Part, part } from '#content/model';

/** A little cloud of white nail dust. */
export const nailDust = (name: string): Part =>
  part(name).particles({
    playOnAwake: false,
    duration: 0.12,
    burst: 7,
    rate: 60,
    life: [0.3, 0.75],
    speed: [0.03, 0.11],
    spread: 80,
    radius: 0.005,
    size: [0.004, 0.013],
    growth: [0.5, 1, 1.3],
    colors: ['#fff6ee', '#ffe3d6', '#ffd0c2'],
    fade: [0.9, 0.6, 0],
    gravity: -0.05,
    look: 'soft',
  });

/** Grains that fly for as long as the file works; the game gives them the polish's colour. */
export const filingDust = (name: string): Part =>
  part(name).particles({
    playOnAwake: false,
    duration: 1,
    loop: true,
    rate: 60,
    life: [0.4, 0.9],
    speed: [0.04, 0.12],
    spread: 100,
    radius: 0.004,
    size: [0.0015, 0.0045],
    growth: [0.8, 1, 0.4],
    colors: ['#ffffff', '#ffffff', '#ffffff'],
    fade: [1, 1, 0],
    drag: 2,
    look: 'dot',
  });
