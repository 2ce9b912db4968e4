import { Body, type Hit, type Node3, type Vector3, type World } from '#engine';

const GROUND = /Level|Yuan|Platform/;
/** Metres below the ball's middle: a little more than its radius. */
const PROBE_DEPTH = 0.55;
/** Falls faster than any hop; and what lies further down than this is no road that it could land on. */
const FALL_SPEED = -7;
const ROAD_DEPTH = 30;
/** The ball counts as grounded for this many ticks after its last touch: bumps don't take the steering away. */
const GRACE_TICKS = 10;

/** Has the ball left the road for good? It falls, and there is nothing beneath. */
export function isLost(ball: Node3): boolean {
  return ball.get(Body)!.velocity.y <= FALL_SPEED && !isOverGround(ball.world!, ball.worldPosition);
}

/** Is there ground below a place, at most so many metres down? */
export function isOverGround(world: World, place: Vector3, depth = ROAD_DEPTH): boolean {
  return isGroundBetween(world, place, place.clone().setY(place.y - depth));
}

export function isGroundBetween({ physics }: World, from: Vector3, to: Vector3): boolean {
  return physics.castRayAll(from, to).some((hit) => GROUND.test(hit.node.name));
}

/** The trigger around an island, or other scenery that a ball can't pass. */
export const isRock = ({ name }: Node3): boolean => name === 'RockCube';

export function rockBetween({ physics }: World, from: Vector3, to: Vector3): Hit | undefined {
  return physics.castRayAll(from, to, { triggers: true }).find((hit) => isRock(hit.node));
}

/** Knows whether the ball has ground under it. */
export class GroundSense {
  private groundTime = 0;

  touch(node: Node3): void {
    if (GROUND.test(node.name)) this.groundTime = 0;
  }

  /** Once a tick: probes below a ball that doesn't touch the ground, and answers whether it still counts as grounded. */
  probe(ball: Node3): boolean {
    if (this.groundTime > 0 && isOverGround(ball.world!, ball.worldPosition, PROBE_DEPTH))
      this.groundTime = 0;
    if (this.groundTime === GRACE_TICKS) return false;
    this.groundTime++;
    return true;
  }
}
