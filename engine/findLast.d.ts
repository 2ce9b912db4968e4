/** The two methods of ES2023 that the oldest supported web views have. `tsconfig.shipped.json` refuses all others. */
interface ReadonlyArray<T> {
  findLast(holds: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(holds: (value: T, index: number) => unknown): number;
}

interface Array<T> {
  findLast(holds: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(holds: (value: T, index: number) => unknown): number;
}
