import { readdirSync } from 'node:fs';
import { DeviceLab } from '../test/DeviceLab';
import type { Soak } from '../test/figures';
import { readArguments } from './arguments';

/** Plays at random for a long time: `npm run soak [name] -- --minutes 10`. */
const { words, options } = readArguments(process.argv.slice(2));
const lab = await DeviceLab.open();
try {
  for (const file of readdirSync('test/soak')) {
    const [, name] = /^(.+)\.soak\.ts$/.exec(file) ?? [];
    if (!name?.includes(words[0] ?? '')) continue;
    const { default: soak }: { default: Soak } = await import(`../test/soak/${name}.soak.ts`);
    await soak(lab, Number(options.minutes ?? 10));
    console.log(`${name}: fine`);
  }
} finally {
  await lab.close();
}
process.exit(0);
