import { type Effect, notes, slide, thump } from '#content/sound/effect';
import { filter } from '#content/sound/signal/filter';
import { saw } from '#content/sound/signal/saw';
import { held, rise, struck } from '#content/sound/signal/shape';
import { hertz, layers, noise, render, TAU } from '#content/sound/signal/signal';
import { puff } from '#content/sound/voice/drums';
import { voices } from '#content/sound/voice/voices';

const softKnock = puff({ kind: 'band', hz: 700, sharp: 0.7, attack: 0.004, decay: 0.035 });
const whoosh = puff({ kind: 'band', hz: 1500, sharp: 0.9, attack: 0.05, decay: 0.07 });

/** A button: a small round pop with a breath of wood. */
const but: Effect = {
  loud: -5,
  make: () =>
    layers(
      [
        0,
        1,
        slide({
          seconds: 0.12,
          pitch: (t) => 420 + 500 * rise(t, 0.035),
          loud: (t) => struck(t, 0.003, 0.022),
        }),
      ],
      [0, 0.3, voices.wood(1100, 0, 0.5, 1)],
    ),
};

/** The ball against rails, posts, hammers and boxes: vinyl on wood. */
const zhuangji: Effect = {
  loud: -2,
  make: () =>
    layers(
      [0, 1, thump(420, 190, 0.045)],
      [0, 0.9, softKnock(0, 0, 1, 1)],
      [0, 0.35, voices.wood(330, 0, 0.9, 1)],
    ),
};

const Coins: Effect = {
  loud: -3,
  wet: 0.15,
  make: () =>
    layers(
      [0, 0.5, voices.glock(hertz(84), 0, 0.5, 1)],
      [0.065, 0.8, voices.glock(hertz(88), 0, 0.7, 2)],
      [0, 0.35, voices.marimba(hertz(72), 0, 0.8, 3)],
    ),
};

/** Off the track: a slide whistle that takes it with humour. */
const BallDrop: Effect = {
  loud: -4,
  wet: 0.3,
  make: () =>
    slide({
      seconds: 1.1,
      pitch: (t) => 1050 * 0.2 ** (t / 1.1) * (1 + 0.025 * Math.sin(TAU * 7 * t)),
      loud: (t) => held(t, 0.04, 0.55, 0.5),
      rich: 0.12,
    }),
};

/** A checkpoint: four steps up and a bell. */
const ballHit: Effect = {
  wet: 0.35,
  make: () =>
    layers(
      ...notes('kalimba', [67, 72, 76, 79], { step: 0.09 }),
      ...notes('bell', [91], { when: 0.27, loud: 0.4 }),
    ),
};

/** The little push boxes: a cardboard "pock". */
const hitBox: Effect = {
  loud: -2,
  make: () =>
    layers(
      [0, 0.9, voices.wood(420, 0, 0.8, 2)],
      [0, 0.8, thump(260, 130, 0.05)],
      [0.05, 0.4, voices.wood(620, 0, 0.5, 3)],
    ),
};

/** A trampoline: a spring that wobbles upwards. */
const spring: Effect = {
  loud: -3,
  wet: 0.15,
  make: () =>
    layers(
      [0, 0.6, thump(300, 160, 0.04)],
      [
        0,
        1,
        slide({
          seconds: 0.7,
          pitch: (t) =>
            (260 + 480 * rise(t, 0.28)) * (1 + 0.16 * Math.sin(TAU * 13 * t) * Math.exp(-t / 0.22)),
          loud: (t) => struck(t, 0.004, 0.13),
          rich: 0.25,
        }),
      ],
    ),
};

/** Through a hoop: a breath of air, and glass that rings in the music's key. */
const hoop: Effect = {
  loud: -6,
  wet: 0.3,
  make: () =>
    layers(
      [0, 0.7, whoosh(0, 0, 0.8, 3)],
      ...notes('glock', [79, 84, 91], { when: 0.03, step: 0.045, loud: 0.5 }),
      ...notes('bell', [96], { when: 0.14, loud: 0.2 }),
    ),
};

/** Through the gate: a glittering run upwards that ends open, because the fanfare follows. */
const effectFinalLine: Effect = {
  wet: 0.35,
  make: () =>
    layers(
      ...notes('marimba', [60, 64, 67, 72, 76, 79, 84], { step: 0.055, loud: 0.8 }),
      ...notes('glock', [84, 88, 91, 96], { when: 0.33, step: 0.07, loud: 0.5 }),
      ...notes('bell', [79], { when: 0.6, loud: 0.35 }),
    ),
};

/** A small trombone that shrugs. */
const fail: Effect = {
  loud: -3,
  wet: 0.2,
  make: () => {
    const horn = saw();
    const lip = filter('low');
    const starts = [0, 0.28, 0.56];
    const pitches = [62, 61, 60];
    return render(1.5, (t) => {
      const k = t < starts[1] ? 0 : t < starts[2] ? 1 : 2;
      const since = t - starts[k];
      const last = k === 2;
      const open = last ? 0.5 + 0.5 * Math.cos(TAU * 4.5 * since) : Math.exp(-since / 0.12);
      const sag = last ? 1.2 * rise(since - 0.2, 0.6) : 0;
      const breath = held(since, 0.03, last ? 0.55 : 0.2, last ? 0.3 : 0.07);
      return lip(horn(hertz(pitches[k] - sag)), 420 + 900 * open, 1.4) * breath;
    });
  },
};

/** Brass: three calls, a lift, and home. */
const Win: Effect = {
  loud: 2,
  wet: 0.3,
  make: () =>
    layers(
      ...notes('brass', [67, 67, 67], { step: 0.13, hold: 0.11 }),
      ...notes('brass', [60, 64, 67, 72], { when: 0.4, loud: 0.6, hold: 0.3, hard: 0.8 }),
      ...notes('brass', [65, 69, 72], { when: 0.8, loud: 0.55, hold: 0.2 }),
      ...notes('brass', [60, 67, 72, 76], { when: 1.07, loud: 0.7, hold: 0.75, hard: 0.9 }),
      ...notes('glock', [72, 76, 79, 84, 88, 91], { when: 1.07, loud: 0.5, step: 0.06 }),
      ...notes('kick', [60], { when: 0.4, loud: 0.5 }),
      ...notes('kick', [60], { when: 1.07, loud: 0.8 }),
    ),
};

const ROLL_SECONDS = 1.35;
const ROLL_OVERLAP = 0.35;

/**
 * A second of rolling. The game starts a new one every second, so each swells in while the last one fades: together
 * they make one even rumble.
 */
const BallRoll: Effect = {
  loud: -9,
  make: () => {
    const grain = noise(5);
    const stones = noise(6);
    const soften = filter('low');
    const slow = filter('low');
    const box = [190, 430, 820].map((hz) => ({ hz, resonance: filter('band') }));
    return render(ROLL_SECONDS, (t) => {
      const stone = stones();
      const unevenness = 0.5 + Math.min(1, Math.abs(slow(stone, 14)) * 30);
      const pebble = Math.abs(stone) > 0.9993 ? stone * 3 : 0;
      const sound = soften(grain(), 700) * unevenness + pebble;
      const rumble = box.reduce((sum, { hz, resonance }) => sum + resonance(sound, hz, 2.5), 0);
      // Square roots, because the two overlapping sounds add up by power.
      const fadeIn = Math.sqrt(Math.min(1, t / ROLL_OVERLAP));
      const fadeOut = Math.sqrt(Math.max(0, Math.min(1, (ROLL_SECONDS - t) / ROLL_OVERLAP)));
      return rumble * fadeIn * fadeOut;
    });
  },
};

export const effects = {
  but,
  zhuangji,
  Coins,
  BallDrop,
  ballHit,
  hitBox,
  spring,
  hoop,
  effectFinalLine,
  fail,
  Win,
  BallRoll,
};
