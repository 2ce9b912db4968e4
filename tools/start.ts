import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { GAMES, WEB_ROOT } from './games';
import { serveForPeople } from './serve/forPeople';
import { openInBrowser } from './serve/open';

/** Made soonest. */
const first = ['ball', 'petrescue'];
const later = GAMES.map(({ source }) => source).filter((source) => !first.includes(source));

/** Everything a player needs: build, serve, open. The hall opens with the first games; the larger ones follow. */
const { options } = readArguments({ 'no-open': { type: 'boolean' } });
await buildSite({ root: WEB_ROOT, games: first });
const { url } = await serveForPeople({});
if (!options['no-open']) openInBrowser(url);
// The hall shows a game as soon as its script is there: that comes last.
await buildSite({ root: WEB_ROOT, games: later, code: false });
await buildSite({ root: WEB_ROOT, games: later, content: false });
