import { Body, type Node3, Vector3 } from '#engine';

const GROUND = /Level|Yuan|Platform/;
/** A little more than the ball's radius. */
const PROBE = new Vector3(0, -0.55, 0);
/** Falls faster than any hop; and a place too far down to be a road. */
const FALL_SPEED = -7;
const NOTHING = new Vector3(0, -30, 0);
/** The ball counts as grounded for this many ticks after its last touch: bumps don't take the steering away. */
const GRACE_TICKS = 10;

/** Has the ball left the road for good? It falls, and there is nothing beneath. */
export function isLost(ball: Node3): boolean {
  if (ball.get(Body)!.velocity.y > FALL_SPEED) return false;
  const from = ball.worldPosition;
  const hits = ball.world!.physics.castRayAll(from, from.clone().add(NOTHING));
  return !hits.some((hit) => GROUND.test(hit.node.name));
}

function isGroundNear(ball: Node3): boolean {
  const from = ball.worldPosition;
  const hits = ball.world!.physics.castRayAll(from, from.clone().add(PROBE));
  return hits.some((hit) => GROUND.test(hit.node.name));
}

/** Knows whether the ball has ground under it. */
export class GroundSense {
  private groundTime = 0;

  touch(node: Node3): void {
    if (GROUND.test(node.name)) this.groundTime = 0;
  }

  /** Once a tick: probes below a ball that doesn't touch the ground, and answers whether it still counts as grounded. */
  probe(ball: Node3): boolean {
    if (this.groundTime > 0 && isGroundNear(ball)) this.groundTime = 0;
    if (this.groundTime === GRACE_TICKS) return false;
    this.groundTime++;
    return true;
  }
}
