import { type Node3, timer } from '#engine';
import { GlobalUnit } from '../scene/GlobalUnit';
import { EFFECTS } from './recipes';

const EVERY_MS = 1000;
/** Further away nobody sees it; nearer its stars would hide the deer. */
const MAX_DISTANCE = 60;
const MIN_DISTANCE = 2.2;

/** A glow around something that can be taken. */
export class Halo {
  start(node: Node3): void {
    timer.loop(EVERY_MS, this, this.shine, node);
    this.shine(node);
  }

  stop(): void {
    timer.clearAll(this);
  }

  private shine(node: Node3): void {
    if (node.destroyed) {
      this.stop();
      return;
    }
    if (GlobalUnit.gameOver) return; // it would stand before the winner
    const place = node.worldPosition;
    const away = place.distanceTo(GlobalUnit.camera.node.worldPosition);
    if (away > MIN_DISTANCE && away < MAX_DISTANCE) GlobalUnit.s3d.effects.play(EFFECTS.halo, { place });
  }
}
