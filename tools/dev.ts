/*
 * Builds the site once, serves it, then builds again after changes in the watched folders and
 * tells the server to reload. Watch events set `changed` and restart a 150 ms timer, which starts
 * `buildChanges`.
 */
import { watch } from 'node:fs';
import { readArguments } from './arguments';
import { buildSite } from './build/site';
import { WEB_ROOT } from './games';
import { serveForPeople } from './serve/forPeople';
import { forgetPhone } from './serve/phone';

/** Serves, and builds anew what changed: `npm run dev [game …] [-- --root DIR]`. */
const { words, options } = readArguments({ root: { type: 'string' }, 'no-content': { type: 'boolean' } });
const root = options.root ?? WEB_ROOT;
const content = !options['no-content'];
await buildSite({ root, games: words, content, minify: false });
const server = await serveForPeople({ root, live: true });

let changed = false;
let busy = false;

async function buildChanges(): Promise<void> {
  // A change during a build needs no second run: its event has already set `changed`, so the
  // running loop goes round once more before the reload.
  if (busy) return;
  busy = true;
  while (changed) {
    changed = false;
    forgetPhone();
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
