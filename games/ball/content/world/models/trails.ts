import { type Part, part } from '#content/model';

interface Trail {
  /** Of the streak that the ball draws. */
  colors: string[];
  /** What glitters in it. */
  bits: { look: 'star' | 'heart' | 'dot' | 'spark'; colors: string[] };
}

/** What each skin leaves behind when it is fast, in the shop's order. */
const TRAILS: Trail[] = [
  { colors: ['#ff9a2e', '#ffb84a'], bits: { look: 'star', colors: ['#ffd93b', '#fff6d8'] } },
  { colors: ['#ff9ab8', '#ffc2d6'], bits: { look: 'heart', colors: ['#ff6f94', '#ffffff'] } },
  { colors: ['#5fd06a', '#8fe07a'], bits: { look: 'dot', colors: ['#ff5468', '#eafbd0'] } },
  {
    colors: ['#ff5f7a', '#ffb02e', '#ffe14a', '#4fd08a', '#47b9f2', '#a57bf2'],
    bits: { look: 'star', colors: ['#ffffff', '#ffe27a'] },
  },
  { colors: ['#7a4ff0', '#d86af0'], bits: { look: 'star', colors: ['#ffffff', '#ffd0f6', '#8ff0ff'] } },
  { colors: ['#ffc433', '#ffd98a'], bits: { look: 'spark', colors: ['#ffffff', '#fff0b0'] } },
];

/** On the road the ball rolls away from what it leaves behind. In the shop it stays, and the trail flows off itself. */
interface Flow {
  playOnAwake: boolean;
  streak: { speed: [number, number]; spread: number };
  bits: { speed: [number, number]; spread: number };
}
const LEFT_BEHIND: Flow = {
  playOnAwake: false,
  streak: { speed: [0, 0.1], spread: 180 },
  bits: { speed: [0.3, 1.2], spread: 180 },
};
const FLOWING: Flow = {
  playOnAwake: true,
  streak: { speed: [2, 2.2], spread: 2 },
  bits: { speed: [1.7, 2.6], spread: 24 },
};

/** Child 0 draws the streak, child 1 strews the bits. The game starts and stops them. */
export const trails = (): Part[] => TRAILS.map((trail) => make(trail, LEFT_BEHIND));

/** For the shop window: they flow where their +y points, as long as they are switched on. */
export const flowingTrails = (): Part[] => TRAILS.map((trail) => make(trail, FLOWING));

const make = ({ colors, bits }: Trail, flow: Flow): Part =>
  part('Trail').add(
    part('Streak').particles({
      ...flow.streak,
      playOnAwake: flow.playOnAwake,
      loop: true,
      duration: 1,
      rate: 32,
      life: [0.4, 0.5],
      radius: 0.05,
      size: [0.95, 1.05],
      growth: [0.6, 1, 0.7, 0.3],
      colors,
      fade: [0.6, 0.5, 0],
      look: 'soft',
    }),
    part('Bits').particles({
      ...flow.bits,
      playOnAwake: flow.playOnAwake,
      loop: true,
      duration: 1,
      rate: 14,
      life: [0.4, 0.7],
      radius: 0.35,
      size: [0.18, 0.3],
      colors: bits.colors,
      gravity: 1.5,
      spin: [-1, 1],
      look: bits.look,
    }),
  );
