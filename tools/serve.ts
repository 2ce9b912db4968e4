import { existsSync } from 'node:fs';
import { readArguments } from './arguments';
import { openInBrowser } from './serve/open';
import { startServer } from './serve/server';
import { WEB_ROOT } from './site';

const { options } = readArguments(process.argv.slice(2));
const root = options.root ?? WEB_ROOT;
if (!existsSync(root)) console.log(`${root} isn't built yet: npm run build`);
const { url } = await startServer({ root, port: Number(process.env.PORT ?? options.port ?? 8080) });
console.log(`\n  The phone is at ${url}\n`);
if (options.open) openInBrowser(url);
