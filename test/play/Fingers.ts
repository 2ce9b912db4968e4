import type { CDPSession } from 'playwright-core';
import type { PhonePage } from '../DeviceLab';

/** Page pixels per stage unit. */
export const SCALE = 0.5;

/** What a finger does, at a place of the stage. */
export interface Act {
  kind: 'down' | 'move' | 'up';
  x: number;
  y: number;
}

/** Fingers on the phone's glass. Places are those of the stage. */
export class Fingers {
  private readonly down = new Map<number, { x: number; y: number }>();

  private constructor(private readonly glass: CDPSession) {}

  static async on(phone: PhonePage): Promise<Fingers> {
    return new Fingers(await phone.context().newCDPSession(phone));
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
    const touchPoints = fingers.map((id) => {
      const { x, y } = this.down.get(id)!;
      return { id, x: x * SCALE, y: y * SCALE };
    });
    await this.glass.send('Input.dispatchTouchEvent', { type, touchPoints });
  }
}
