import { Vector3 } from '#engine';
import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { GameGlobals } from '../../games/ball/GameGlobals';
import type { Thumb } from './Thumb';

/** Stage units that the thumb moves in a tick at most, and per metre a second that the ball lacks. */
const FASTEST = 30;
const EAGERNESS = 6;
/** Where a stroke begins, and how far from there the thumb goes before it comes back for the next one. */
const HOME = { x: 360, y: 860 };
const STROKE = 280;
/** Ticks on the way back. */
const LIFTED = 5;

/** Plays a course as a player does: sees where the ball is, and strokes along the way it should go. */
export class Runner {
  /** Index of the point of the line that the ball is nearest to. */
  reached = 0;
  private lifted = 0;

  constructor(
    private readonly thumb: Thumb,
    private readonly line: readonly GuidePoint[],
  ) {}

  /** What the thumb does in this tick. */
  act(): void {
    const ball = GameGlobals.curLevelManager!.playerNode;
    const place = ball.worldPosition;
    this.follow(place);
    const stroke = this.swipeFor(this.wish(place, ball.body!.velocity));
    const { thumb } = this;
    if (this.lifted > 0) this.lifted--;
    else if (!thumb.isDown) thumb.down(HOME.x, HOME.y);
    else if (Math.hypot(thumb.x - HOME.x, thumb.y - HOME.y) > STROKE) {
      thumb.up();
      this.lifted = LIFTED;
    } else thumb.move(thumb.x + stroke.x, thumb.y + stroke.y);
  }

  /** Speed to add, so that the ball heads for a point further down the line. */
  private wish(place: Vector3, speed: Vector3): Vector3 {
    const point = (ahead: number) =>
      this.line[Math.min(this.line.length - 1, this.reached + Math.round(ahead))];
    const target = new Vector3(...point(2 + speed.length() * 0.3).position);
    const { pace } = point(1 + speed.length() * 0.4);
    const way = target.sub(place).setY(0).normalize().multiplyScalar(pace);
    return way.sub(speed).setY(0);
  }

  /** Up the screen is where the camera looks. */
  private swipeFor(wish: Vector3): { x: number; y: number } {
    const { x, z } = GameGlobals.curScene!.root.child('CameraAnimation')!.forward;
    wish.clampLength(0, FASTEST / EAGERNESS).multiplyScalar(EAGERNESS);
    return { x: -wish.x * z + wish.z * x, y: -(wish.x * x + wish.z * z) };
  }

  private follow(place: Vector3): void {
    const away = ({ position: [x, y, z] }: GuidePoint) => Math.hypot(place.x - x, place.y - y, place.z - z);
    let nearest = this.reached;
    // A fall puts the ball a good way back; a look around is enough otherwise.
    const [from, to] = away(this.line[nearest]) > 15 ? [0, this.line.length] : [nearest - 8, nearest + 13];
    for (let i = Math.max(0, from); i < Math.min(to, this.line.length); i++)
      if (away(this.line[i]) < away(this.line[nearest])) nearest = i;
    this.reached = nearest;
  }
}
