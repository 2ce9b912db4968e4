import { DeviceLab } from '../test/DeviceLab';
import type { Soak } from '../test/figures';
import { readArguments } from './arguments';
import { longRuns } from './longRuns';

/** Plays at random for a long time: `npm run soak [name] -- --minutes 10`. */
const { words, options } = readArguments({ minutes: { type: 'string' } });
const chosen = longRuns('soak', words[0]);
const lab = await DeviceLab.open();
try {
  for (const name of chosen) {
    const { default: soak }: { default: Soak } = await import(`../test/soak/${name}.soak.ts`);
    await soak(lab, Number(options.minutes ?? 10));
    console.log(`${name}: fine`);
  }
} finally {
  await lab.close();
}
process.exit(0);
