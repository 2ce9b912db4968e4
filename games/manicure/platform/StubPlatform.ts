/** The salon's own way to a mini-game host. The app has none, so everything is there and nothing is reported. */
export class StubPlatform {
  /** Tells of each part, then of the end, all at once. */
  loadSubpackage(names: readonly string[], onDone?: () => void, onProgress?: (index: number) => void): void {
    for (const index of names.keys()) onProgress?.(index);
    onDone?.();
  }

  startLevel(_level: number): void {}
  endLevel(_level: number, _result = 'complete'): void {}
}
