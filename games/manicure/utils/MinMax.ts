/** The lowest and the highest of the numbers that it has been given. */
export class MinMax {
  min: number;
  max: number;

  constructor(first: number) {
    this.min = this.max = first;
  }

  add(value: number): void {
    this.min = Math.min(this.min, value);
    this.max = Math.max(this.max, value);
  }
}
