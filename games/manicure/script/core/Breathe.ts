import { Script, stopTweens, tween } from '#engine';

const STEP_MS = 500;
/** Where the next step goes, by the present scale; from any other it goes to 1. */
const NEXT: Record<number, number | undefined> = { 1: 0.9, 0.9: 1, 0.6: 0.7, 0.7: 0.6 };

/** Makes a control pulse. */
export class Breathe extends Script {
  isPlaying = false;

  override onEnable(): void {
    this.isPlaying = true;
    this.step();
  }

  private step(): void {
    const scale = NEXT[this.owner.scaleX] ?? 1;
    tween(this.owner, { scaleX: scale, scaleY: scale }, STEP_MS, {
      onDone: () => {
        if (this.isPlaying) this.step();
      },
    });
  }

  override onDisable(): void {
    this.isPlaying = false;
    stopTweens(this.owner);
  }
}
