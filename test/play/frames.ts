/**
 * Without a graphics card a picture takes far longer than the ticks it shows. So the page under test draws only when it
 * is asked to, and its time goes on by `ticker.step`.
 */
let waiting: FrameRequestCallback | null = null;

globalThis.requestAnimationFrame = (draw) => {
  waiting = draw;
  return 0;
};

export function drawFrame(): void {
  const draw = waiting;
  waiting = null;
  draw?.(performance.now());
}
