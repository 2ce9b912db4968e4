import type { Node } from '#engine';

/** Small helpers that the SDK offers to games. */

const two = (number: number): string => String(number).padStart(2, '0');

export const TimerOp = {
  /** Today as 2024/3/7. */
  GetDateDir(): string {
    const now = new Date();
    return [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('/');
  },

  TimeLog(): void {
    console.log('log时间:', new Date().getSeconds(), 'S');
  },

  /** When the local day began. */
  getDayZeroTime(): number {
    return new Date().setHours(0, 0, 0, 0);
  },

  /** What is left of `countDownTime` seconds that began at `lastTime` (ms), as minutes and seconds. */
  CountDownMinSecGetStr(countDownTime: number, lastTime: number): string {
    const rest = Math.max(0, countDownTime - (Date.now() - lastTime) / 1000);
    const minutes = Math.floor(rest / 60);
    return `${two(minutes)}:${two(Math.floor(rest - minutes * 60))}`;
  },
};

const UNITS = ['k', 'M', 'G', 'T', 'P', 'E'];

export const TxtOp = {
  /** Shortens a number that is longer than `minLength` signs: 123456 → 123.5k */
  setNumSize(value: number, minLength = 5): string {
    const text = String(value);
    if (text.length <= minLength) return text;
    const unit = Math.ceil((text.length - 3) / 3);
    if (unit < 1 || unit > UNITS.length) return '';
    return (value / 1000 ** unit).toFixed(unit === 1 ? 1 : 2) + UNITS[unit - 1];
  },
};

export const LayaNode = {
  /** The node at the end of a path of names: "box/btn". */
  find(path: string, node: Node): Node | undefined {
    let found = node;
    for (const name of path.split('/')) {
      const next = found.child(name);
      if (!next) {
        console.log('can not find node:', name);
        return undefined;
      }
      found = next;
    }
    return found;
  },
};
