import type { Numbers, Shape } from '../shape';

/** Less than this is nothing. */
const LEAST = 1e-6;

/** Which vertices of a skin lie side by side. */
export class Edges {
  /** Where each vertex's neighbours begin in the list of all; they end where the next one's begin. */
  private readonly starts: Uint32Array;
  private readonly neighbours: Uint32Array;
  /** How far apart the numbers of two neighbours can be. */
  private readonly span: number;

  constructor({ count, index }: Shape) {
    const target = (i: number): number => index[i % 3 === 2 ? i - 2 : i + 1];
    this.starts = new Uint32Array(count + 1);
    for (let i = 0; i < index.length; i++) this.starts[target(i) + 1]++;
    for (let vertex = 0; vertex < count; vertex++) this.starts[vertex + 1] += this.starts[vertex];
    this.neighbours = new Uint32Array(index.length);
    const free = this.starts.slice();
    this.span = 0;
    for (let i = 0; i < index.length; i++) {
      this.neighbours[free[target(i)]++] = index[i];
      this.span = Math.max(this.span, Math.abs(target(i) - index[i]));
    }
  }

  /** A value for each vertex becomes the middle of its own and its neighbours', `rounds` times. */
  evenOut(values: Numbers, rounds: number): Numbers {
    const { starts, neighbours, span } = this;
    let low = values.findIndex((value) => value > 0);
    if (low < 0) return values;
    let high = values.findLastIndex((value) => value > 0);
    let now = values;
    let next = new Float32Array(values.length);
    for (let round = 0; round < rounds; round++) {
      // Beyond these all is 0 and stays so.
      const from = Math.max(0, low - span);
      const to = Math.min(values.length - 1, high + span);
      for (let vertex = from, i = starts[from]; vertex <= to; vertex++) {
        const end = starts[vertex + 1];
        const parts = end - i + 1;
        let sum = now[vertex];
        for (; i < end; i++) sum += now[neighbours[i]];
        next[vertex] = sum < LEAST ? 0 : sum / parts;
        if (sum < LEAST) continue;
        low = Math.min(low, vertex);
        high = Math.max(high, vertex);
      }
      [now, next] = [next, now];
    }
    return now;
  }
}
