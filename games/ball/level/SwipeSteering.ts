import { type Body, type Point, stage, Vector3 } from '#engine';
import { GameUserData } from '../GameUserData';

/** Push per unit of swipe. */
const addForce = 6;
/** Share of it that is left in the air. */
const AIR_CONTROL = 0.2;
/** Shorter moves are collected until they are worth a push. */
const MIN_SWIPE = 2;

/** Turns finger moves into pushes on the ball: up the screen is away from the camera. */
export class SwipeSteering {
  private isTouched = false;
  private levelTouchX = 0;
  private levelTouchY = 0;
  /** The first move since the last tick. There is one push a tick; what else the finger did in it is lost. */
  private swipe: Point | null = null;

  initSceneData(): void {
    this.swipe = null;
    this.levelTouchX = 0;
    this.levelTouchY = 0;
  }

  mouseDown(): void {
    this.isTouched = true;
    this.moveAnchor();
  }

  mouseMove(): void {
    if (!this.isTouched) return;
    const x = stage.pointer.x - this.levelTouchX;
    const y = stage.pointer.y - this.levelTouchY;
    if (Math.hypot(x, y) <= MIN_SWIPE) return;
    this.swipe ??= { x, y };
    this.moveAnchor();
  }

  mouseUp(): void {
    this.isTouched = false;
  }

  private moveAnchor(): void {
    this.levelTouchX = stage.pointer.x;
    this.levelTouchY = stage.pointer.y;
  }

  /** Once a tick during play. `heading` is the horizontal direction that lies up the screen, length 1. */
  refreshMoveDirect(ball: Body, heading: Vector3): void {
    if (!this.swipe) return;
    this.playerMoveRectifyNew(ball, heading, this.swipe);
    this.swipe = null;
  }

  private playerMoveRectifyNew(ball: Body, heading: Vector3, { x, y }: Point): void {
    const right = new Vector3(-heading.z, 0, heading.x);
    const push = right.multiplyScalar(x).addScaledVector(heading, -y);
    ball.push(push.multiplyScalar(addForce * (GameUserData.isOnGround ? 1 : AIR_CONTROL)));
  }
}
