import type { CDPSession } from 'playwright-core';
import type { PhonePage } from '../phone';
import { SCALE } from '../play/GamePhone';

/** Several fingers on the glass at once. Places are those of the stage. */
export class Fingers {
  private readonly down = new Map<number, { x: number; y: number }>();

  private constructor(private readonly session: CDPSession) {}

  static async on(phone: PhonePage): Promise<Fingers> {
    return new Fingers(await phone.context().newCDPSession(phone));
  }

  async press(id: number, x: number, y: number): Promise<void> {
    this.down.set(id, { x, y });
    await this.send('touchStart');
  }

  async move(id: number, x: number, y: number): Promise<void> {
    this.down.set(id, { x, y });
    await this.send('touchMove');
  }

  async lift(id: number): Promise<void> {
    this.down.delete(id);
    await this.send('touchEnd');
  }

  private async send(type: 'touchStart' | 'touchMove' | 'touchEnd'): Promise<void> {
    const touchPoints = [...this.down].map(([id, { x, y }]) => ({ id, x: x * SCALE, y: y * SCALE }));
    await this.session.send('Input.dispatchTouchEvent', { type, touchPoints });
  }
}
