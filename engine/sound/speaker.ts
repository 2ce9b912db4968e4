import { ticker } from '../time/ticker';

/** Browsers keep a page silent until the player has touched it. */
const GESTURES = ['pointerup', 'touchend', 'keydown'];

/**
 * The page's way to the loudspeaker. It is open while the player has touched the page, looks at it, and the engine is
 * not paused; closed, every sound stands still and goes on later where it was.
 */
class Speaker {
  private made: AudioContext | undefined;

  /** Made when first needed; null where there is no sound at all. */
  get context(): AudioContext | null {
    if (!this.made && typeof AudioContext !== 'undefined') {
      this.made = new AudioContext({ latencyHint: 'interactive' });
      for (const gesture of GESTURES) window.addEventListener(gesture, () => this.follow(), true);
      document.addEventListener('visibilitychange', () => this.follow());
      ticker.on('touches', () => this.follow()); // this step runs while paused, too
    }
    return this.made ?? null;
  }

  /** Sounds started now are heard, at the latest in a moment. */
  open = false;

  private follow(): void {
    const context = this.made;
    if (!context) return;
    this.open = !ticker.paused && !document.hidden && (navigator.userActivation?.hasBeenActive ?? true);
    if (this.open === (context.state === 'running')) return;
    // Refused until the first touch; the next gesture asks again.
    (this.open ? context.resume() : context.suspend()).catch(() => undefined);
  }
}

export const speaker = new Speaker();
