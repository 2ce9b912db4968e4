import { type Node3, Particles } from '#engine';

/** Metres a second from which a ball draws a trail, and below which it stops: no flicker in between. */
const START_SPEED = 6.5;
const STOP_SPEED = 5;

/** What a fast ball leaves behind. Each skin has its own, in the skins' order. */
export class BallTrail {
  private worn: Particles[] = [];
  private isDrawn = false;

  constructor(private readonly trails: Node3) {}

  wear(skin: number): void {
    this.stop();
    this.worn = (this.trails.children[skin - 1]?.children ?? []).flatMap((part) => part.get(Particles) ?? []);
  }

  follow(speed: number): void {
    const draws = speed > (this.isDrawn ? STOP_SPEED : START_SPEED);
    if (draws === this.isDrawn) return;
    this.isDrawn = draws;
    for (const part of this.worn) {
      if (draws) part.play();
      else part.stop();
    }
  }

  stop(): void {
    this.follow(0);
  }
}
