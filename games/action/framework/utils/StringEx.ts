export class StringEx {
  /** Pieces that hold no number give 0. */
  static SplitToIntArray(str: string, splitStr: string): number[] {
    // biome-ignore lint/correctness/useParseIntRadix: without a radix "0x10" is read as 16, and all else as decimal
    return str.split(splitStr).map((piece) => Number.parseInt(piece) || 0);
  }

  static IntArrToStr(arr: readonly number[]): string {
    return arr.map((one) => (one < 0 ? '-' : '') + Math.round(Math.abs(one))).join(',');
  }

  static IsNullOrEmpty(str: string | null | undefined): boolean {
    return !str;
  }
}
