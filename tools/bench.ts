import { DeviceLab } from '../test/DeviceLab';
import type { Bench } from '../test/figures';
import { longRuns } from './longRuns';

/** Runs `test/bench/*.bench.ts` one after the other and prints their figures: `npm run bench [name]`. */
const chosen = longRuns('bench', process.argv[2]);
const lab = await DeviceLab.open();
let over = 0;
try {
  for (const name of chosen) {
    console.log(`\n${name}`);
    const { default: bench }: { default: Bench } = await import(`../test/bench/${name}.bench.ts`);
    for (const { name: figure, value, unit = '', limit } of await bench(lab)) {
      const tooMuch = limit !== undefined && value > limit;
      if (tooMuch) over++;
      const number = `${Number(value.toPrecision(4))} ${unit}`.padStart(14);
      console.log(
        `  ${figure.padEnd(52)}${number}${limit === undefined ? '' : `  (at most ${limit})`}${tooMuch ? '  OVER' : ''}`,
      );
    }
  }
} finally {
  await lab.close();
}
process.exit(over ? 1 : 0);
