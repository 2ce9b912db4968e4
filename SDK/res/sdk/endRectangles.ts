import { endWheel } from './endWheel';

/** The multiplier as a bar: a marker slides over x2 to x5. */
export class endRectangles extends endWheel {
  protected override readonly reach = 115;

  protected override get position(): number {
    return this.node('img_zb').centerX ?? 0;
  }
  protected override set position(value: number) {
    this.node('img_zb').centerX = value;
  }

  protected override rateAt(position: number): number {
    return Math.min(5, Math.floor((position + 148) / 74) + 2);
  }
}
