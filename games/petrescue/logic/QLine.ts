import type { Node3 } from '#engine';
import { attach } from './place';

/** Shows in the first steps how long the plank should get. */
export class QLine {
  perfectLength = 0;
  minLength = 0;
  maxLength = 0;

  constructor(readonly sprite3D: Node3) {}

  setLength(perfect: number, min: number, max: number): void {
    this.perfectLength = perfect;
    this.minLength = min;
    this.maxLength = max;
    this.sprite3D.scale.y = perfect;
  }

  setColor(color: string): void {
    this.sprite3D.child('Mesh')?.material?.color.set(color);
  }

  setParent(parent: Node3): void {
    attach(this.sprite3D, parent);
  }

  setActive(on: boolean): void {
    this.sprite3D.active = on;
  }
}
