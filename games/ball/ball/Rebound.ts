import { type Body, type Contact, Vector3 } from '#engine';
import { RADIUS } from './setUpBall';

/**
 * Part of the speed into a rail that comes back, and how much at most: metres a second. With 4 a beginner falls half as
 * often again on the narrow roads.
 */
const SHARE = 0.3;
const MOST = 2.5;
/** Slower than this the ball only leans on the rail, and slides along it. */
const LEAST_BLOW = 4;

/** The ball is of rubber: it comes back from a high rail, at any speed. From a low kerb it would hop off the road. */
export class Rebound {
  private readonly before = new Vector3();

  /** Once a tick, before physics stops the ball. */
  remember(ball: Body): void {
    this.before.copy(ball.velocity);
  }

  touch(hit: Contact, ball: Body): void {
    if (hit.node.name !== 'Lan' || ball.kinematic) return;
    const away = hit.points[0]?.normal.setY(0).normalize();
    if (!away) return;
    const { velocity } = ball;
    // What the rail has taken. One that moves takes less from a ball that goes with it.
    const blow = velocity.clone().sub(this.before).dot(away);
    if (blow < LEAST_BLOW) return;
    velocity.addScaledVector(away, Math.min(blow * SHARE, MOST));
    ball.velocity = velocity;
    // It still spins towards the rail, and the road is rough: it would go there again at once.
    ball.angularVelocity = new Vector3(velocity.z, 0, -velocity.x).divideScalar(RADIUS);
  }
}
