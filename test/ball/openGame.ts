import { bundle } from '../../tools/build/bundle';
import type { PhoneOptions, PhonePage, PhoneShop } from '../phone';
import type { Game } from './game';

const FOLDER = 'QV_TOLPA_LAYA';
/** Page pixels per stage unit. */
const SCALE = 0.5;

let script: Promise<string> | undefined;

/** The game with handles for tests, in place of the script that the page asks for. */
function testBundle(): Promise<string> {
  script ??= bundle('test/ball/game.ts', 'js/bundle.js').then(
    (files) => files.find(({ path }) => path === 'js/bundle.js')!.content as string,
  );
  return script;
}

/** The ball game on a phone. Time stands still unless a test lets it go on. */
export class BallPhone {
  constructor(readonly phone: PhonePage) {}

  static async open(shop: PhoneShop, options?: PhoneOptions): Promise<BallPhone> {
    const body = await testBundle();
    const phone = await shop.phone(FOLDER, { ...options, scripts: { [`${FOLDER}/js/bundle.js`]: body } });
    const game = new BallPhone(phone);
    await game.ready();
    return game;
  }

  /** After the first start and after every reload. */
  async ready(): Promise<void> {
    await this.phone.view.waitForFunction('globalThis.game?.screens.length > 0', undefined, { polling: 50 });
  }

  /** Runs in the game's page; see `game.ts` for what is there. */
  ask<T, A = undefined>(question: (game: Game, argument: A) => T | Promise<T>, argument?: A): Promise<T> {
    return this.phone.view.evaluate(`(${question})(game, ${JSON.stringify(argument)})`) as Promise<T>;
  }

  run(ticks: number): Promise<void> {
    return this.ask((game, count) => game.run(count), ticks);
  }

  async until(holds: (game: Game) => boolean, seconds?: number): Promise<void> {
    const held = await this.phone.view.evaluate(`game.until(() => (${holds})(game), ${seconds})`);
    if (!held) throw new Error(`It never came to this: ${holds}`);
  }

  /** Waits for a screen on top of the others. */
  async screen(name: string): Promise<void> {
    const held = await this.phone.view.evaluate(
      `game.until(() => game.screens.at(-1) === ${JSON.stringify(name)})`,
    );
    if (!held) throw new Error(`${name} is not on top: ${await this.ask((game) => game.screens)}`);
  }

  /** Taps the middle of a node once it shows. */
  async tap(node: string): Promise<void> {
    await this.phone.view.evaluate(`game.until(() => game.middleOf(${JSON.stringify(node)}) !== null)`);
    const middle = await this.ask((game, name) => game.middleOf(name), node);
    if (!middle) throw new Error(`There is no ${node} to tap`);
    await this.phone.touchscreen.tap(middle.x * SCALE, middle.y * SCALE);
    await this.run(2);
  }

  /** A picture for people, under `look/ball/`. */
  async look(name: string): Promise<void> {
    await this.ask((game) => game.drawFrame());
    await this.phone.screenshot({ path: `look/ball/${name}.png` });
  }
}
