/**
 * Without a graphics card a frame takes far longer than the ticks it shows. So the page under test draws only when it
 * is asked to, and its time goes on by `ticker.step`.
 */
let waiting: FrameRequestCallback | null = null;
let now = 0;

globalThis.requestAnimationFrame = (draw) => {
  waiting = draw;
  return 0;
};

export function drawFrame(): void {
  const draw = waiting;
  waiting = null;
  now = now ? now + 1000 / 60 : performance.now(); // by the clock, a frame could come too soon to be drawn
  draw?.(now);
}
