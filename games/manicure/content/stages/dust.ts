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

/** The same, for as long as the file works. */
export const filingDust = (name: string): Part =>
  part(name).particles({
    playOnAwake: false,
    duration: 1,
    loop: true,
    rate: 38,
    life: [0.3, 0.8],
    speed: [0.03, 0.1],
    spread: 60,
    radius: 0.006,
    size: [0.003, 0.01],
    growth: [0.6, 1, 1.2],
    colors: ['#fff6ee', '#ffd9e4', '#ffc0d0'],
    fade: [0.9, 0.6, 0],
    gravity: -0.06,
    look: 'soft',
  });
