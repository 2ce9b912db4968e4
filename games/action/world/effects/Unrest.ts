/** The camera's unrest, in degrees on top of where it looks. Blows raise it, it calms down by itself. */
export class Unrest {
  private level = 0;
  private tick = 0;

  add(shake: number, metresAway = 0): void {
    const near = shake / (1 + (metresAway / 14) ** 2);
    // Not a sum: ten bullets a second would end in an earthquake.
    this.level = Math.min(1, Math.max(this.level, near) + 0.25 * Math.min(this.level, near));
  }

  /** Once a tick. It only turns the camera: that shakes what is far as much as what is near. */
  next(): { x: number; y: number; z: number } {
    this.level = Math.max(0, this.level - 1 / 50);
    const power = this.level ** 2;
    const seconds = this.tick++ / 60;
    const wave = (a: number, b: number): number => (Math.sin(seconds * a) + Math.sin(seconds * b + 1.7)) / 2;
    return { x: 2.4 * power * wave(71, 113), y: 2.4 * power * wave(83, 97), z: 3.5 * power * wave(61, 127) };
  }
}
