import { makeContent } from './content/makeContent';

const args = process.argv.slice(2);
const only = args.includes('--only') ? args[args.indexOf('--only') + 1] : undefined;
const game = args.find((arg) => !arg.startsWith('--') && arg !== only);
await makeContent({ games: game ? [game] : undefined, only });
