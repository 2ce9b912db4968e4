export class StringEx {
  /** Pieces that hold no number give 0. */
  static SplitToIntArray(str: string, splitStr: string): number[] {
    return str.split(splitStr).map((piece) => Math.trunc(Number.parseFloat(piece)) || 0);
  }

  static IntArrToStr(arr: readonly number[]): string {
    return arr.map((one) => (one < 0 ? '-' : '') + Math.round(Math.abs(one))).join(',');
  }

  static IsNullOrEmpty(str: string | null | undefined): boolean {
    return !str;
  }
}
