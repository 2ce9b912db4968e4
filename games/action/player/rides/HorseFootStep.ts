import { type Node3, Script } from '#engine';
import { splash } from '../../world/effects/splash';
import type { Horse } from './Horse';

/** Each hoof that comes down in water splashes; clips call these. */
export class HorseFootStep extends Script<Node3> {
  horse!: Horse;

  zqt(): void {
    this.splash('Bip001 L Finger0');
  }
  yqt(): void {
    this.splash('Bip001 R Finger0');
  }
  zht(): void {
    this.splash('Bip001 L Toe0');
  }
  yht(): void {
    this.splash('Bip001 R Toe0');
  }

  private splash(hoof: string): void {
    const node = this.horse.onWater && this.owner.find(hoof);
    if (node) splash(node.worldPosition);
  }
}
