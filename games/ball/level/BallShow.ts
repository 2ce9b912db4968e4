import type { Node3, Vector3 } from '#engine';
import { TICKS_PER_SECOND } from '#engine';
import { aim, flat } from './aim';

/** Degrees of spin per tick and unit of speed. */
const SPIN = 1.5;
/** Part of the way that a ball at the finish turns towards the camera in each tick. */
const GREETING = 0.12;

/** The ball the player sees. It copies the solid one's place, but rolls the way it travels, face first. */
export class BallShow {
  /** One child per skin. */
  private readonly levelRotateMeshNode: Node3;
  /** At the finish the camera looks back at the ball: once it rests there, it shows its face. */
  private atFinish = false;

  constructor(private readonly node: Node3) {
    this.levelRotateMeshNode = node.children[0];
  }

  get visible(): boolean {
    return this.node.active;
  }

  set visible(visible: boolean) {
    this.node.active = visible;
  }

  refreshRoleSkin(skin: number): void {
    this.levelRotateMeshNode.children.forEach((child, index) => {
      child.active = index + 1 === skin;
    });
  }

  place(position: Vector3, direction: Vector3): void {
    this.node.worldPosition = position;
    aim(this.node, direction);
  }

  /** Judged by the way it went, not by its velocity: scripted moves carry a ball that has none. */
  refreshBallShow(ball: Vector3): void {
    const way = ball.clone().sub(this.node.worldPosition);
    const speed = way.length() * TICKS_PER_SECOND;
    if (speed <= 0.001) {
      if (this.atFinish) this.turnFace(180, GREETING);
      return;
    }
    this.node.worldPosition = ball;
    const travel = flat(way);
    if (travel.lengthSq() > 0) aim(this.node, travel);
    this.levelRotateMeshNode.euler.x += SPIN * speed;
  }

  finish(): void {
    this.atFinish = true;
  }

  /** Ready for the next course: the face towards the player again. */
  begin(): void {
    this.atFinish = false;
    this.turnFace(0, 1);
  }

  /** Upright, and around by `yaw` degrees. */
  private turnFace(yaw: number, share: number): void {
    const { euler } = this.levelRotateMeshNode;
    euler.x += (Math.round(euler.x / 360) * 360 - euler.x) * share;
    euler.y += (yaw - euler.y) * share;
  }
}
