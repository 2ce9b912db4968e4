import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { readArguments, UsageError } from './arguments';
import { digestOf } from './build/digestOf';

/** Prints the digests of script files, for `deployment.ts`: `npm run digest bridge.js hybrid.js`. */
const { words } = readArguments({});
if (!words.length) throw new UsageError('Name the script files: npm run digest path/to/bridge.js');
for (const word of words) {
  const file = resolve(process.env.INIT_CWD ?? '.', word); // npm runs scripts in the project's folder
  if (!existsSync(file)) throw new UsageError(`No such file: ${file}`);
  console.log(`${word}  ${digestOf(file)}`);
}
