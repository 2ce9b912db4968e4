import type { Node3, Vector3 } from '#engine';
import { TICKS_PER_SECOND } from '#engine';
import { aim, flat } from './aim';

/** Degrees of spin per tick and unit of speed. */
const SPIN = 1.5;

/** The ball the player sees. It copies the solid one's place, but rolls the way it travels, face first. */
export class BallShow {
  /** One child per skin. */
  private readonly levelRotateMeshNode: Node3;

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
    if (speed <= 0.001) return;
    this.node.worldPosition = ball;
    const travel = flat(way);
    if (travel.lengthSq() > 0) aim(this.node, travel);
    this.levelRotateMeshNode.euler.x += SPIN * speed;
  }
}
