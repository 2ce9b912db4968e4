import type { Body } from '#engine';

/** Metres a second: more than any hill or trampoline gives. */
const MAX_SPEED = 32;

/** A ball that is squeezed between a hammer and a kerb must not leave for the moon. */
export function limitSpeed(ball: Body): void {
  const { velocity } = ball;
  if (velocity.lengthSq() > MAX_SPEED ** 2) ball.velocity = velocity.clone().setLength(MAX_SPEED);
}
