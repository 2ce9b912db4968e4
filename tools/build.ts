import * as deployment from '../deployment';
import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { standInSettings } from './build/standInSettings';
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
const standIn = standInSettings(deployment);
if (standIn.length)
  console.log(`Still the stand-in's values in deployment.ts: ${standIn.join(', ')} (see docs/shipping.md)`);
process.exit(done ? 0 : 1);
