import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { WEB_ROOT } from './games';

const { words, options } = readArguments({
  out: { type: 'string' },
  'no-content': { type: 'boolean' },
  plain: { type: 'boolean' },
});
const done = await buildSite({
  root: options.out ?? WEB_ROOT,
  games: words,
  content: !options['no-content'],
  minify: !options.plain,
});
process.exit(done ? 0 : 1);
