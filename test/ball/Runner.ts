import { Body, Vector3 } from '#engine';
import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { GameGlobals } from '../../games/ball/GameGlobals';
import type { Act } from '../play/Fingers';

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
  private reached = 0;
  private thumb: { x: number; y: number } | null = null;
  private lifted = 0;

  constructor(private readonly line: readonly GuidePoint[]) {}

  /** What the thumb does in this tick. */
  next(): Act | null {
    if (this.lifted > 0) {
      this.lifted--;
      return null;
    }
    if (!this.thumb) {
      this.thumb = { ...HOME };
      return { kind: 'down', ...HOME };
    }
    const { x, y } = this.thumb;
    if (Math.hypot(x - HOME.x, y - HOME.y) > STROKE) {
      this.thumb = null;
      this.lifted = LIFTED;
      return { kind: 'up', x, y };
    }
    const stroke = this.stroke();
    this.thumb = { x: x + stroke.x, y: y + stroke.y };
    return { kind: 'move', ...this.thumb };
  }

  private stroke(): { x: number; y: number } {
    const ball = GameGlobals.curLevelManager!.playerNode;
    const place = ball.worldPosition;
    this.follow(place);
    const wish = this.wish(place, ball.get(Body)!.velocity).multiplyScalar(EAGERNESS).clampLength(0, FASTEST);
    // Up the screen is where the camera looks.
    const { x, z } = GameGlobals.curScene!.root.child('CameraAnimation')!.forward;
    return { x: wish.z * x - wish.x * z, y: -(wish.x * x + wish.z * z) };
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

  private follow(place: Vector3): void {
    const away = ({ position: [x, y, z] }: GuidePoint) => Math.hypot(place.x - x, place.y - y, place.z - z);
    // A fall puts the ball a good way back, or on another turn of a spiral; otherwise a look around is enough.
    const lost = away(this.line[this.reached]) > 7;
    const from = lost ? 0 : Math.max(0, this.reached - 8);
    const to = lost ? this.line.length : Math.min(this.line.length, this.reached + 13);
    for (let i = from; i < to; i++) if (away(this.line[i]) < away(this.line[this.reached])) this.reached = i;
  }
}
