import { watch } from 'node:fs';
import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { forgetPhoneScript } from './serve/phone';
import { startServer } from './serve/server';
import { WEB_ROOT } from './site';

/** Serves, and builds anew what changed: `npm run dev [game …] [-- --root DIR]`. */
const { words, options } = readArguments(process.argv.slice(2));
const root = options.root ?? WEB_ROOT;
const content = !options['no-content'];
const server = await startServer({ root, live: true, port: Number(process.env.PORT ?? 8080) });
await buildSite({ root, games: words, content, minify: false });
console.log(`\n  The phone is at ${server.url}\n`);

let changed = false;
let busy = false;

async function buildChanges(): Promise<void> {
  if (busy) return;
  busy = true;
  while (changed) {
    changed = false;
    forgetPhoneScript();
    await buildSite({ root, games: words, content, minify: false });
  }
  busy = false;
  server.reload();
}

let soon: NodeJS.Timeout | undefined;
for (const folder of ['engine', 'SDK', 'shell', 'games', 'host', 'content', 'test/yard'])
  watch(folder, { recursive: true }, (_, name) => {
    if (name?.endsWith('.test.ts')) return;
    changed = true;
    // Editors save in several steps.
    clearTimeout(soon);
    soon = setTimeout(buildChanges, 150);
  });
