/** Hops from side to side, with a pause after every few. */
export interface Dance {
  /** Metres. */
  height: number;
  /** Degrees to the side. */
  lean: number;
  /** Ticks of a hop, hops in a row, and ticks until the next row. */
  hop: number;
  hops: number;
  pause: number;
  /** How much it gives when it lands. */
  give: number;
}

/** Before the run: now and then, as if to say "come on". */
export const PATIENCE: Dance = { height: 0.22, lean: 7, hop: 20, hops: 2, pause: 130, give: 0.05 };
/** The dance at the finish. */
export const JOY: Dance = { height: 0.75, lean: 14, hop: 24, hops: 3, pause: 8, give: 0.09 };

interface Step {
  /** Metres above the ground. */
  lift: number;
  /** Degrees to the side. */
  tilt: number;
  /** How hard it comes down in this tick; 0 = it doesn't. */
  lands: number;
}

export const STILL: Step = { lift: 0, tilt: 0, lands: 0 };

/** Where a dancer is so many ticks after it came to rest. It collects itself first. */
export function step({ height, lean, hop, hops, pause, give }: Dance, ticks: number): Step {
  const now = ticks % (pause + hops * hop);
  const dancing = now - pause;
  if (dancing < 0) return { ...STILL, lands: ticks > 0 && now === 0 ? give : 0 };
  const way = (dancing % hop) / hop;
  const side = Math.floor(dancing / hop) % 2 ? -1 : 1;
  return {
    lift: 4 * height * way * (1 - way),
    tilt: side * lean * Math.sin(way * Math.PI),
    lands: way === 0 && dancing > 0 ? give : 0,
  };
}
