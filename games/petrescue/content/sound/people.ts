import type { Effect } from '#content/sound/effect';
import { curve, held, type Point } from '#content/sound/signal/shape';
import { TAU } from '#content/sound/signal/signal';
import { throat } from '#content/sound/voice/throat';

type Vowel = [time: number, first: number, second: number, third: number];

interface Person {
  /** Ground pitch in hertz. */
  pitch: number;
  /** A smaller head: all resonances lie higher. */
  size: number;
}
const man: Person = { pitch: 165, size: 1 };
const woman: Person = { pitch: 285, size: 1.17 };

interface Shout {
  seconds: number;
  /** Melody as factors of the ground pitch. */
  melody: Point[];
  vowels: Vowel[];
  wobble?: number;
}

const say = (who: Person, shout: Shout, seed: number): Effect => ({
  loud: -3,
  wet: 0.1,
  make: () =>
    throat({
      seconds: shout.seconds,
      pitch: (t) => who.pitch * curve(t, ...shout.melody) * (1 + (shout.wobble ?? 0) * Math.sin(TAU * 9 * t)),
      vowels: shout.vowels.map(([t, a, b, c]): Vowel => [t, a * who.size, b * who.size, c * who.size]),
      loud: (t) => held(t, 0.035, shout.seconds - 0.2, 0.16),
      breath: 0.06,
      seed,
    }),
});

/** "Waaah!" and "Oh-oh-ooo": toys fall, nobody gets hurt. */
const falls: Shout[] = [
  {
    seconds: 0.95,
    melody: [
      [0, 1.25],
      [0.1, 1.9],
      [0.3, 2],
      [0.95, 0.85],
    ],
    vowels: [
      [0, 320, 800, 2300],
      [0.12, 700, 1250, 2500],
      [0.95, 560, 1050, 2400],
    ],
    wobble: 0.04,
  },
  {
    seconds: 1.05,
    melody: [
      [0, 1.5],
      [0.18, 1.7],
      [0.24, 1.25],
      [0.4, 1.5],
      [0.48, 1.3],
      [1.05, 0.7],
    ],
    vowels: [
      [0, 480, 850, 2400],
      [0.2, 430, 800, 2400],
      [0.45, 470, 820, 2400],
      [1.05, 320, 700, 2300],
    ],
    wobble: 0.03,
  },
];

/** Short happy syllables at a turn: "hup", "hey", "oh?", "yo". */
const turns: Shout[] = [
  {
    seconds: 0.24,
    melody: [
      [0, 1.2],
      [0.24, 1.5],
    ],
    vowels: [
      [0, 500, 1050, 2400],
      [0.24, 420, 900, 2400],
    ],
  },
  {
    seconds: 0.34,
    melody: [
      [0, 1.3],
      [0.12, 1.6],
      [0.34, 1.25],
    ],
    vowels: [
      [0, 550, 1700, 2500],
      [0.34, 320, 2050, 2700],
    ],
  },
  {
    seconds: 0.32,
    melody: [
      [0, 1.15],
      [0.32, 1.75],
    ],
    vowels: [
      [0, 480, 850, 2400],
      [0.32, 400, 780, 2400],
    ],
  },
  {
    seconds: 0.3,
    melody: [
      [0, 1.5],
      [0.3, 1.15],
    ],
    vowels: [
      [0, 300, 1950, 2700],
      [0.12, 500, 900, 2400],
      [0.3, 430, 820, 2400],
    ],
  },
];

export const people: Record<string, Effect> = {};
falls.forEach((shout, i) => {
  people[`man_fall_${i + 1}`] = say(man, shout, i + 1);
  people[`woman_fall_${i + 1}`] = say(woman, shout, i + 5);
});
turns.forEach((shout, i) => {
  people[`man_turn_${i + 1}`] = say(man, shout, i + 11);
  // The game asks for the women's files under this spelling.
  people[`woman_trun_${i + 1}`] = say(woman, shout, i + 21);
});
