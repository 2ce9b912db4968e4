import { Script, sequence } from '#engine';

const STEP_MS = 500;
const REACH = 20;

/** Draws the eye to the offer of a desktop icon: a heart that beats, and a finger that points at it. */
export class Shortcut extends Script {
  override onAwake(): void {
    this.beat();
    this.point();
  }

  private beat(): void {
    const halo = this.owner.find('heartBg')!;
    Object.assign(halo, { alpha: 1, scaleX: 1, scaleY: 1 });
    sequence(halo)
      .tween(halo, { alpha: 0, scaleX: 3, scaleY: 3 }, STEP_MS)
      .call(() => this.beat());
  }

  private point(): void {
    const finger = this.owner.find('figer')!;
    const { y } = finger;
    sequence(finger)
      .tween(finger, { y: y + REACH }, STEP_MS)
      .tween(finger, { y }, STEP_MS)
      .call(() => this.point());
  }
}
