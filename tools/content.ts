/*
 * Makes the content of the games named as arguments, or of all, narrowed by `--only`.
 */
import { readArguments } from './arguments';
import { makeContent } from './content/makeContent';

const { words, options } = readArguments({ only: { type: 'string' } });
try {
  await makeContent({ games: words, only: options.only });
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}
