/** What a hit shows besides its effect. All of it is drawn only: rules and physics notice nothing. */
export interface Blow {
  /** Ticks in which both sides stand still; the rest of the world goes on. */
  pause: number;
  /** Unrest of the camera, 0 to 1. What one sees is its square: 0.3 is a nudge, 0.75 an earthquake. */
  shake: number;
  /** Ticks in which the target is white. */
  flash: number;
  /** Metres by which a light target is thrown back, before it swings home. */
  push: number;
}

// biome-ignore format: a table
export const BLOWS = {
  hooves:   { pause: 4, shake: 0.35, flash: 3, push: 0.6 },
  crazy:    { pause: 7, shake: 0.65, flash: 4, push: 1.2 },
  sword:    { pause: 5, shake: 0.35, flash: 3, push: 0.7 },
  baton:    { pause: 4, shake: 0.4,  flash: 3, push: 0.4 },
  handGun:  { pause: 0, shake: 0.15, flash: 2, push: 0.12 },
  AK:       { pause: 0, shake: 0.15, flash: 2, push: 0.1 },
  machine:  { pause: 0, shake: 0.18, flash: 2, push: 0.08 },
  rifle:    { pause: 1, shake: 0.3,  flash: 3, push: 0.35 },
  LaserGun: { pause: 2, shake: 0.35, flash: 4, push: 0.25 },
  sniper:   { pause: 3, shake: 0.4,  flash: 3, push: 0.6 },
  grenade:  { pause: 3, shake: 0.75, flash: 3, push: 1.4 },
  car:      { pause: 3, shake: 0.5,  flash: 3, push: 1 },
} as const satisfies Record<string, Blow>;
export type BlowName = keyof typeof BLOWS;

interface Target {
  /** How much of the push it takes: 0 stands like a rock. */
  gives: number;
  /** How far it leans, and how often it swings back. */
  sway: readonly [degrees: number, hertz: number];
  /** Flattened for a moment, in parts of its height. */
  squash: number;
  /** How much of the pause it takes. */
  holds: number;
  /** What one hears it is made of. */
  sound: 'Soft' | 'Wood' | 'Stone' | 'Metal';
}

// biome-ignore format: a table
export const TARGETS = {
  creature: { gives: 1,    sway: [13, 5],   squash: 0.15, holds: 1,   sound: 'Soft' },
  boss:     { gives: 0.1,  sway: [4, 6],    squash: 0.06, holds: 1.4, sound: 'Soft' },
  tree:     { gives: 0,    sway: [7, 3.5],  squash: 0,    holds: 0.5, sound: 'Wood' },
  house:    { gives: 0,    sway: [1.6, 11], squash: 0.02, holds: 0.5, sound: 'Stone' },
  car:      { gives: 0.35, sway: [5, 6],    squash: 0.05, holds: 1,   sound: 'Metal' },
} as const satisfies Record<string, Target>;
export type TargetName = keyof typeof TARGETS;

/** How a target looks in one of the ticks after a blow. */
export interface Reaction {
  /** It stands still in this tick. */
  still: boolean;
  /** Metres away from the blow, to the side and up. */
  back: number;
  aside: number;
  up: number;
  /** Degrees away from the blow. */
  lean: number;
  /** Height, in parts of its own. */
  tall: number;
  bright: boolean;
  over: boolean;
}

/** Away in five ticks, home in half a second. */
export function reaction(blow: Blow, target: Target, tick: number): Reaction {
  const hold = Math.round(blow.pause * target.holds);
  const still = tick < hold;
  const since = Math.max(0, tick - hold) / 60;
  const [degrees, hertz] = target.sway;
  const force = Math.min(1.6, 0.5 + blow.push);
  const thrown = blow.push * target.gives;
  return {
    still,
    back: 2.1 * thrown * (Math.exp(-6 * since) - Math.exp(-24 * since)),
    aside: still ? (tick % 2 ? 0.04 : -0.04) : 0,
    up: 0.7 * thrown * Math.max(0, 4 * (since / 0.32) * (1 - since / 0.32)),
    lean: degrees * force * Math.exp(-5 * since) * Math.sin(2 * Math.PI * hertz * since),
    tall: 1 - target.squash * (still ? 1 : Math.exp(-8 * since) * Math.cos(28 * since)),
    bright: tick < blow.flash,
    over: since > 0.8,
  };
}
