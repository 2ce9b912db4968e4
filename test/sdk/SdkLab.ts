import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Frame } from 'playwright-core';
import { bundle, writeFiles } from '../../tools/build/bundle';
import { buildPages } from '../../tools/build/pages';
import { makeContent } from '../../tools/content/makeContent';
import { GAMES } from '../../tools/games';
import { DeviceLab, type PhoneOptions, type PhonePage } from '../DeviceLab';

const BALL = GAMES.find((game) => game.source === 'ball')!;

/** Phones whose ball game is only the little one of `game.ts`, so that the SDK can be seen alone. */
export class SdkLab {
  private constructor(
    private readonly root: string,
    readonly lab: DeviceLab,
  ) {}

  static async open(): Promise<SdkLab> {
    const root = await mkdtemp(join(tmpdir(), 'sdk-'));
    await buildPages(root, [BALL], false);
    await writeFiles(
      join(root, BALL.folder),
      await bundle('test/sdk/game.ts', BALL.script, { minify: false }),
    );
    // Pages of the SDK's games send for the physics module at once; this game has no use for it.
    await writeFiles(join(root, BALL.folder), [{ path: 'js/rapier_wasm3d_bg.wasm', content: '' }]);
    await makeContent({ games: [BALL.source], only: 'SDK/content', root });
    return new SdkLab(root, await DeviceLab.open(root));
  }

  async phone(options: PhoneOptions = {}): Promise<PhonePage> {
    const phone = await this.lab.phone(BALL.folder, options);
    await started(phone.view);
    return phone;
  }

  async close(): Promise<void> {
    await this.lab.close();
    await rm(this.root, { recursive: true, force: true });
  }
}

/** The SDK exists as soon as the game has called `init`. */
export const started = (view: Frame) => view.waitForFunction('globalThis.quvoSdk !== undefined');
