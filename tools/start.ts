import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { openInBrowser } from './serve/open';
import { startServer } from './serve/server';
import { WEB_ROOT } from './site';

/** Everything a player needs: build, serve, open. */
const { options } = readArguments(process.argv.slice(2));
await buildSite({ root: WEB_ROOT });
const { url } = await startServer({ port: Number(process.env.PORT ?? 8080) });
console.log(`\n  The phone is at ${url}\n`);
if (!options['no-open']) openInBrowser(url);
