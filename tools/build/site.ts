import { existsSync } from 'node:fs';
import { join } from 'node:path';
import * as deployment from '../../deployment';
import { checkContent } from '../content/checkContent';
import { checkLayouts } from '../content/checkLayouts';
import { checkLevels } from '../content/checkLevels';
import { checkModels } from '../content/checkModels';
import { CACHE, madeFiles, makeContent } from '../content/makeContent';
import { gamesIn } from '../games';
import { toyMake } from '../serve/phone';
import { bundle, writeFiles } from './bundle';
import { checkDigests } from './digestOf';
import { NOTICES_FILE, thirdPartyNotices } from './notices';
import { buildPages } from './pages';

interface SiteOptions {
  /** The web root to write into. Nothing in it is deleted, so several builds may share it. */
  root: string;
  /** Source folders of the games to build; none = all. */
  games?: string[];
  /** Pages and scripts; pictures, models and sounds. */
  code?: boolean;
  content?: boolean;
  minify?: boolean;
}

/** Builds the web root. One broken part doesn't stop the others; the answer tells whether all went well. */
export async function buildSite({
  root,
  games = [],
  code = true,
  content = true,
  minify = true,
}: SiteOptions) {
  const chosen = gamesIn(games);
  checkDigests(deployment);
  // Said by every tool that builds: without a cache, nothing else is printed for a long while.
  if (content && !existsSync(CACHE)) console.log('Building. The first time takes a minute or two …');
  const started = Date.now();
  let whole = true;
  const part = async (name: string, work: () => Promise<void>): Promise<void> => {
    try {
      await work();
    } catch (error) {
      whole = false;
      console.error(`${name}: ${(error as Error).message}`);
    }
  };

  if (code) {
    await part('Pages', () => buildPages(root, chosen, minify));
    await part('Licences', async () =>
      writeFiles(root, [{ path: NOTICES_FILE, content: await thirdPartyNotices() }]),
    );
    for (const game of chosen) {
      const entry = `games/${game.source}/main.ts`;
      if (existsSync(entry))
        await part(game.title, async () =>
          writeFiles(join(root, game.folder), await bundle(entry, game.script, { minify })),
        );
      else console.log(`${game.title}: no ${entry} yet`);
    }
  }
  if (content) {
    // All games at once: a make that takes long leaves the other cores to the rest.
    await part('Content', () => makeContent({ games: chosen.map((game) => game.source), root }));
    // Or the hall would wait for them when it first opens.
    const toys = chosen.flatMap(({ source }) => toyMake(source) ?? []);
    await part('Hall', async () => void (await Promise.all(toys.map(madeFiles))));
    for (const game of chosen)
      await part(game.title, async () => {
        const checks = [checkContent, checkLayouts, checkModels, checkLevels];
        const missing = (await Promise.all(checks.map((check) => check(root, game)))).flat();
        if (missing.length) throw new Error(`content is missing\n  ${missing.join('\n  ')}`);
      });
  }
  console.log(
    `${whole ? 'Built' : 'Built with errors'}: ${root} (${((Date.now() - started) / 1000).toFixed(1)} s)`,
  );
  return whole;
}
