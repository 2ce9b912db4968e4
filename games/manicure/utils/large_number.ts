const BASE = 1000;

/** A whole number of any size, in groups of three digits, the lowest first. */
export class large_number {
  constructor(readonly value_set: number[]) {
    this._adjust_bit_value(value_set);
  }

  /** Carries what is too much for a group into the next. */
  _adjust_bit_value(groups: number[]): void {
    for (let i = 0; i < groups.length; i++) {
      const over = Math.floor(groups[i] / BASE);
      if (over === 0) continue;
      groups[i] -= over * BASE;
      groups[i + 1] = (groups[i + 1] ?? 0) + over;
    }
  }

  large_add({ value_set: others }: large_number): void {
    for (const [i, group] of others.entries()) this.value_set[i] = (this.value_set[i] ?? 0) + group;
    this._adjust_bit_value(this.value_set);
  }

  format_string(): string {
    const [first, ...others] = [...this.value_set].reverse();
    return [first, ...others.map((group) => String(group).padStart(3, '0'))].join(' ');
  }
}
