import { Body, Collider, type Node3 } from '#engine';

export const RADIUS = 0.5;

/** Weight and feel of the player's ball, anew for each course. */
export function setUpBall(ball: Node3): void {
  if (!ball.get(Body)) {
    ball.addComponent({ type: 'collider', shapes: [{ kind: 'sphere', radius: RADIUS }] });
    ball.addComponent({ type: 'body', mass: 1, gravity: [0, -25, 0], fast: true });
  }
  ball.get(Collider)!.friction = 100.2;
  ball.get(Collider)!.trigger = false;
  Object.assign(ball.get(Body)!, {
    mass: 1.9,
    rollingFriction: 0.004,
    linearDamping: 0.4,
    angularDamping: 0.01,
    kinematic: false,
  });
}
