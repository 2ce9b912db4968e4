import { guarded } from '../events/report';
import type { Node } from './Node';

type Follower = (touch: Touch) => void;

/** One finger (or the mouse) on its way. Copy the numbers if you need them after the call-back. */
export class Touch {
  /** Place on the stage. */
  x = 0;
  y = 0;
  /** The node on which it is now; the stage if no other takes it. */
  target: Node;
  /** The node on which it came down. */
  readonly start: Node;
  stopped = false;
  /** The phone took it away: the finger never decided to let go. */
  cancelled = false;
  /** A list was dragged with it: it no longer counts as a click. */
  dragged = false;
  private readonly followers: { move: Follower; end: Follower | undefined; back: Follower | undefined }[] =
    [];

  constructor(
    /** 0 for the first finger on the screen, 1 for the second… */
    readonly id: number,
    start: Node,
  ) {
    this.start = start;
    this.target = start;
  }

  /**
   * For drags: tells of every move and of the end, wherever the finger goes. `onBack`: a newer finger had taken over and
   * has left; this one is still down and goes on, as another touch.
   */
  follow(onMove: Follower, onEnd?: Follower, onBack?: Follower): void {
    this.followers.push({ move: onMove, end: onEnd, back: onBack });
  }

  /** @internal */
  followed(what: 'move' | 'end' | 'back', touch: Touch = this): void {
    for (const follower of this.followers) guarded(() => follower[what]?.(touch));
  }

  /** The parents are not told of this event. */
  stop(): void {
    this.stopped = true;
  }
}
