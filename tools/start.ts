import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { WEB_ROOT } from './games';
import { serveForPeople } from './serve/forPeople';
import { openInBrowser } from './serve/open';

/** Made soonest. */
const FIRST = ['ball', 'petrescue'];

/** Everything a player needs: build, serve, open. The hall opens with the first games; the larger ones follow. */
const { options } = readArguments(process.argv.slice(2));
const root = WEB_ROOT;
console.log('Building the games. The first time takes a minute or two …');
await buildSite({ root, content: false });
await buildSite({ root, games: FIRST, code: false });
const { url } = await serveForPeople({});
if (!options['no-open']) openInBrowser(url);
await buildSite({ root, code: false });
