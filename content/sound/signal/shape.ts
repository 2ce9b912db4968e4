/** Shapes over time: how loud, how high, how open. All take seconds. */

/** 0 → 1 along half a cosine. A straight line has corners, and a corner is a small click. */
export function rise(t: number, seconds: number): number {
  if (t >= seconds) return 1;
  return t <= 0 ? 0 : 0.5 - 0.5 * Math.cos((Math.PI * t) / seconds);
}

/** Something hit: up quickly, then down to a third every `decay` seconds. */
export const struck = (t: number, attack: number, decay: number): number =>
  t < 0 ? 0 : rise(t, attack) * Math.exp(-t / decay);

/** Something blown or bowed: up, stay, down. */
export const held = (t: number, attack: number, hold: number, release: number): number =>
  rise(t, attack) * (1 - rise(t - hold, release));

export type Point = [time: number, value: number];

/** Straight lines through the points; flat before the first and after the last. */
export function curve(t: number, ...points: Point[]): number {
  let [fromTime, fromValue] = points[0];
  for (const [time, value] of points) {
    if (t < time) {
      if (time === fromTime) return value;
      return fromValue + (value - fromValue) * Math.max(0, (t - fromTime) / (time - fromTime));
    }
    fromTime = time;
    fromValue = value;
  }
  return fromValue;
}
