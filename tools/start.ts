import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { serveForPeople } from './serve/forPeople';
import { openInBrowser } from './serve/open';
import { WEB_ROOT } from './site';

/** Everything a player needs: build, serve, open. */
const { options } = readArguments(process.argv.slice(2));
console.log('Building the games. The first time takes a minute or two …');
await buildSite({ root: WEB_ROOT });
const { url } = await serveForPeople({});
if (!options['no-open']) openInBrowser(url);
