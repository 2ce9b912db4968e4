/**
 * What opens by itself, such as a prize or a wheel that was paid for. It waits while a plank is being measured. After a
 * miss it waits on until the player is safe or the result is shown: the end of a fall closes all screens.
 */
export class Notices {
  private held = false;
  private readonly waiting: (() => void)[] = [];

  show(open: () => void): void {
    if (this.held) this.waiting.push(open);
    else open();
  }

  hold(on: boolean): void {
    this.held = on;
    if (!on) for (const open of this.waiting.splice(0)) open();
  }
}
