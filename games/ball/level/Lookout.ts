import { Vector3, type World } from '#engine';
import { isGroundBetween } from '../ball/GroundSense';

/** Metres from the ball. Above it and behind it the road's edge doesn't hide it; a ferry that comes back over it would. */
const PLACES = [
  { up: 5.5, back: 1, right: 0 },
  { up: 2, back: 3, right: 6 },
  { up: 2, back: 3, right: -6 },
];

/** From where one sees a falling ball. */
export class Lookout {
  /** Index of the place taken: it is kept while the ball can be seen from there. */
  private taken = 0;

  /** For the next fall. */
  reset(): void {
    this.taken = 0;
  }

  /** `heading`: up the screen, on the ground. */
  placeFor(ball: Vector3, heading: Vector3, world: World): Vector3 {
    const right = new Vector3(-heading.z, 0, heading.x);
    const places = PLACES.map((place) =>
      ball
        .clone()
        .setY(ball.y + place.up)
        .addScaledVector(heading, -place.back)
        .addScaledVector(right, place.right),
    );
    const isHidden = (place: Vector3) => isGroundBetween(world, ball, place);
    if (isHidden(places[this.taken]))
      this.taken = Math.max(
        places.findIndex((place) => !isHidden(place)),
        0,
      );
    return places[this.taken];
  }
}
