import { stage } from '#engine';

/** A thumb on the glass, by the same events as a player's. Places are the stage's. */
export class Thumb {
  x = 0;
  y = 0;
  isDown = false;
  private readonly canvas = document.querySelector('canvas')!;

  down(x: number, y: number): void {
    this.isDown = true;
    this.tell('pointerdown', x, y);
  }

  move(x: number, y: number): void {
    this.tell('pointermove', x, y);
  }

  up(): void {
    if (this.isDown) this.tell('pointerup', this.x, this.y);
    this.isDown = false;
  }

  private tell(type: string, x: number, y: number): void {
    this.x = x;
    this.y = y;
    const scale = this.canvas.clientWidth / stage.width;
    const place = { clientX: x * scale, clientY: y * scale };
    this.canvas.dispatchEvent(new PointerEvent(type, { ...place, pointerId: 1, bubbles: true }));
  }
}
