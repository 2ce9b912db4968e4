import { openBrowser } from '../../test/browser';
import { readArguments, UsageError } from '../../tools/arguments';
import { makeContent } from '../../tools/content/makeContent';
import { gamesIn } from '../../tools/games';
import { lookAtLayouts } from './layouts';
import { lookAtModels } from './models';
import { lookAtPictures } from './pictures';
import { sheets } from './sheet';

/**
 * `npm run look [game]`: everything the workshop made, on contact sheets under `look/`. `-- --only role` takes the files
 * whose path contains the text. Screens are shown as their layouts leave them; `--show a,b` and `--hide c` turn nodes on
 * and off as the game's code would. Who adds a kind of sheet writes a function like `lookAtModels` and calls it here.
 */
const { words, options } = readArguments({
  only: { type: 'string' },
  show: { type: 'string' },
  hide: { type: 'string' },
  'no-content': { type: 'boolean' },
});
const games = gamesIn(words);
const browser = await openBrowser();
try {
  for (const game of games) {
    if (!options['no-content']) await makeContent({ games: [game.source] });
    await lookAtPictures(game, options.only);
    await lookAtModels(game, browser, options.only);
    const [show, hide] = [options.show, options.hide].map((names) => names?.split(','));
    await lookAtLayouts(game, browser, { only: options.only, show, hide });
  }
} finally {
  await browser.close();
}
if (!sheets.length) throw new UsageError(`There is no picture, model or screen "${options.only ?? ''}"`);
process.exit(0);
