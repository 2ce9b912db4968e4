import { type Effect, notes, slide } from '#content/sound/effect';
import { rise, struck } from '#content/sound/signal/shape';
import { hertz, layers } from '#content/sound/signal/signal';
import { puff } from '#content/sound/voice/drums';
import { voices } from '#content/sound/voice/voices';

/** A button: a small glassy drop. */
const button: Effect = {
  loud: -5,
  make: () =>
    layers(
      [
        0,
        1,
        slide({
          seconds: 0.14,
          pitch: (t) => 520 + 560 * rise(t, 0.04),
          loud: (t) => struck(t, 0.003, 0.026),
        }),
      ],
      [0, 0.22, voices.glock(hertz(84), 0, 0.3, 1)],
    ),
};

const Coins: Effect = {
  loud: -4,
  wet: 0.15,
  make: () =>
    layers(
      [0, 0.5, voices.glock(hertz(86), 0, 0.5, 1)],
      [0.06, 0.8, voices.glock(hertz(91), 0, 0.7, 2)],
      [0, 0.3, voices.marimba(hertz(74), 0, 0.8, 3)],
    ),
};

/** The work is done: a run up the vibes into a chord that stays open. */
const win: Effect = {
  loud: -1,
  wet: 0.4,
  make: () =>
    layers(
      ...notes('vibes', [65, 69, 72, 76, 79], { step: 0.075, loud: 0.8 }),
      ...notes('glock', [84, 88, 91, 96], { when: 0.36, step: 0.07, loud: 0.45 }),
      ...notes('vibes', [72, 76, 79, 86], { when: 0.62, loud: 0.5, hold: 1.2 }),
    ),
};

/** The hand is shown: a little waltz for a catwalk of five. */
const win_end: Effect = {
  loud: -4,
  wet: 0.35,
  make: () =>
    layers(
      ...notes('vibes', [72, 76, 79, 84, 81, 79, 76, 79], { step: 0.27, loud: 0.8 }),
      ...notes('vibes', [81, 84, 86, 88, 86, 84, 81, 84], { when: 2.16, step: 0.27, loud: 0.8 }),
      ...notes('electricPiano', [60, 64, 67, 71], { loud: 0.45, hold: 1 }),
      ...notes('electricPiano', [57, 60, 64, 67], { when: 1.08, loud: 0.45, hold: 1 }),
      ...notes('electricPiano', [62, 65, 69, 72], { when: 2.16, loud: 0.45, hold: 1 }),
      ...notes('electricPiano', [55, 59, 65, 69], { when: 3.24, loud: 0.45, hold: 1 }),
      ...notes('vibes', [72, 76, 79, 84], { when: 4.32, loud: 0.55, hold: 1.4 }),
      ...notes('glock', [84, 88, 91, 96], { when: 4.32, step: 0.09, loud: 0.35 }),
    ),
};

const click = puff({ kind: 'band', hz: 1900, sharp: 1.4, attack: 0.001, decay: 0.012 });
const clack = puff({ kind: 'band', hz: 1100, sharp: 1.2, attack: 0.001, decay: 0.022 });

/** A camera, and a star that twinkles after the flash. */
const win_photo: Effect = {
  loud: -4,
  wet: 0.15,
  make: () =>
    layers(
      [0, 1, click(0, 0, 1, 1)],
      [0.075, 0.9, clack(0, 0, 1, 2)],
      ...notes('glock', [91, 96], { when: 0.16, step: 0.06, loud: 0.35 }),
    ),
};

/** Something precious is yours now. */
const unlock: Effect = {
  loud: -2,
  wet: 0.35,
  make: () =>
    layers(
      ...notes('kalimba', [67, 72, 76, 79, 84], { step: 0.08 }),
      ...notes('bell', [88], { when: 0.4, loud: 0.35 }),
      ...notes('glock', [91, 96], { when: 0.44, step: 0.08, loud: 0.4 }),
    ),
};

/** One thing on the list is done: three bright steps upwards. */
const done: Effect = {
  loud: -5,
  wet: 0.25,
  make: () =>
    layers(
      ...notes('kalimba', [76, 79, 84], { step: 0.06, loud: 0.8 }),
      ...notes('glock', [96], { when: 0.16, loud: 0.3 }),
    ),
};

export const moments = { button, Coins, done, win, win_end, win_photo, unlock };
