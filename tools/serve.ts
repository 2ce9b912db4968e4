import { existsSync } from 'node:fs';
import { readArguments } from './arguments';
import { WEB_ROOT } from './games';
import { serveForPeople } from './serve/forPeople';

/** Serves what is built: `npm run serve [-- --root DIR]`. */
const { options } = readArguments({ root: { type: 'string' } });
const root = options.root ?? WEB_ROOT;
if (!existsSync(root)) console.log(`${root} isn't built yet: npm run build`);
await serveForPeople({ root });
