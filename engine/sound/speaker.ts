import { ticker } from '../time/ticker';

/** Browsers keep a page silent until the player has touched it. */
const GESTURES = ['pointerup', 'touchend', 'keydown'];

/**
 * The page's way to the loudspeaker. It is open while the player has touched the page, looks at it, and the engine is
 * not paused; closed, every sound stands still and goes on later where it was.
 */
class Speaker {
  /** Sounds started now are heard, at the latest in a moment. */
  open = false;
  private touched = false;
  private made: AudioContext | undefined;

  constructor() {
    for (const gesture of GESTURES) {
      globalThis.addEventListener?.(gesture, () => this.touch(), true);
    }
  }

  /** Made when first needed; null where there is no sound at all. */
  get context(): AudioContext | null {
    if (!this.made && typeof AudioContext !== 'undefined') {
      this.made = new AudioContext({ latencyHint: 'interactive' });
      this.made.onstatechange = () => this.ask();
      document.addEventListener('visibilitychange', () => this.follow());
      ticker.on('pause', () => this.follow());
      ticker.on('touches', () => this.follow()); // this step runs while paused, too
    }
    return this.made ?? null;
  }

  private touch(): void {
    this.touched = true;
    this.follow();
    this.ask(); // may have been refused before, or a phone call came in between
  }

  private follow(): void {
    const active = navigator.userActivation?.hasBeenActive ?? this.touched;
    const open = active && !ticker.paused && !document.hidden;
    if (open === this.open) return;
    this.open = open;
    this.ask();
  }

  private ask(): void {
    const context = this.made;
    if (!context || this.open === (context.state === 'running')) return;
    (this.open ? context.resume() : context.suspend()).catch(() => undefined);
  }
}

export const speaker = new Speaker();
