import type { Body } from '#engine';

/** Metres a second: more than any hill or trampoline gives. */
const FASTEST = 32;

/** A ball that is squeezed between a hammer and a kerb must not leave for the moon. */
export function limitSpeed(ball: Body): void {
  const { velocity } = ball;
  if (velocity.lengthSq() > FASTEST ** 2) ball.velocity = velocity.clone().setLength(FASTEST);
}
