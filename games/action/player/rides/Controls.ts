type Button = 'forward' | 'back' | 'left' | 'right';
const OPPOSITE: Record<Button, Button> = { forward: 'back', back: 'forward', left: 'right', right: 'left' };

/** The four buttons under the driver's thumbs, and the wheel that two of them turn. */
export class Controls {
  forward = false;
  back = false;
  left = false;
  right = false;
  /** Degrees; positive is right. */
  angle = 0;

  /** Who presses one lets go of its opposite. */
  press(button: Button, on: boolean): void {
    this[button] = on;
    if (on) this[OPPOSITE[button]] = false;
  }

  letGo(): void {
    this.forward = this.back = this.left = this.right = false;
    this.angle = 0;
  }

  /** A tick of turning the wheel. Let go it is straight at once. */
  turnWheel(speed: number, most: number): void {
    if (this.right) this.angle = Math.min(most, Math.max(0, this.angle) + speed);
    else if (this.left) this.angle = Math.max(-most, Math.min(0, this.angle) - speed);
    else this.angle = 0;
  }
}
