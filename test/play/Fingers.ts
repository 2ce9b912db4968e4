import type { CDPSession } from 'playwright-core';
import type { PhonePage } from '../DeviceLab';

/** What a finger does, at a place of the stage. */
export interface Act {
  kind: 'down' | 'move' | 'up';
  x: number;
  y: number;
}

/** Where a game's picture begins on the glass, and the glass's pixels per stage unit. */
export interface Picture {
  left: number;
  top: number;
  scale: number;
}

/** Fingers on the phone's glass. Places are those of the stage. */
export class Fingers {
  /** Of the game that is up. */
  picture: Picture = { left: 0, top: 0, scale: 1 };
  private readonly down = new Map<number, { x: number; y: number }>();

  private constructor(private readonly glass: CDPSession) {}

  static async on(phone: PhonePage): Promise<Fingers> {
    return new Fingers(await phone.context().newCDPSession(phone));
  }

  /** Where on the glass a place of the stage is seen. */
  onGlass({ x, y }: { x: number; y: number }): { x: number; y: number } {
    const { left, top, scale } = this.picture;
    return { x: left + x * scale, y: top + y * scale };
  }

  /** A finger that isn't down has nothing to move or lift. */
  async act({ kind, x, y }: Act, finger = 0): Promise<void> {
    if (kind === 'down') await this.press(x, y, finger);
    else if (!this.down.has(finger)) return;
    else if (kind === 'move') await this.move(x, y, finger);
    else await this.lift(finger);
  }

  async press(x: number, y: number, finger = 0): Promise<void> {
    this.down.set(finger, { x, y });
    await this.send('touchStart', [...this.down.keys()]);
  }

  async move(x: number, y: number, finger = 0): Promise<void> {
    this.down.set(finger, { x, y });
    await this.send('touchMove', [...this.down.keys()]);
  }

  /** The others stay. */
  async lift(finger = 0): Promise<void> {
    await this.send('touchEnd', [finger]);
    this.down.delete(finger);
  }

  /** The phone takes all touches away, as for a call. */
  async cancel(): Promise<void> {
    await this.send('touchCancel', []);
    this.down.clear();
  }

  private async send(
    type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel',
    fingers: number[],
  ): Promise<void> {
    const touchPoints = fingers.map((id) => ({ id, ...this.onGlass(this.down.get(id)!) }));
    await this.glass.send('Input.dispatchTouchEvent', { type, touchPoints });
  }
}
