import { bundle } from '../../tools/build/bundle';
import type { PhonePage } from '../phone';
import type { handles } from './handles';

/** Page pixels per stage unit. */
export const SCALE = 0.5;

type Handles = typeof handles & { restOf(name: string): Promise<{ x: number; y: number } | null> };

/** A game on a phone. Time stands still unless a test lets it go on. */
export class GamePhone<Game extends Handles> {
  constructor(
    readonly phone: PhonePage,
    /** Folder of its pictures. */
    private readonly name: string,
  ) {}

  /** Runs in the game's page; see its `game.ts` for what is there. */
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

  /** The pages before the game have no handles, and may be gone while they are asked. */
  protected async loaded(isThere: string): Promise<void> {
    while (!(await this.phone.view.evaluate(isThere).catch(() => false))) await this.phone.waitForTimeout(50);
  }

  async touch(x: number, y: number): Promise<void> {
    await this.phone.touchscreen.tap(x * SCALE, y * SCALE);
    await this.run(2);
  }

  /** Taps the middle of a node, once it shows and has come to rest. */
  async tap(node: string): Promise<void> {
    const middle = await this.ask((game, name) => game.restOf(name), node);
    if (!middle) throw new Error(`There is no ${node} to tap on`);
    await this.touch(middle.x, middle.y);
  }

  /** A picture for people, under `look/`. */
  async look(picture: string): Promise<void> {
    await this.ask((game) => game.drawFrame());
    await this.phone.screenshot({ path: `look/${this.name}/${picture}.png` });
  }
}

const bundles = new Map<string, Promise<string>>();

/** A game with its handles, to be served in place of the script that its page asks for. */
export function testBundle(source: string, script: string): Promise<string> {
  const made =
    bundles.get(source) ??
    bundle(source, script).then((files) => files.find(({ path }) => path === script)!.content as string);
  bundles.set(source, made);
  return made;
}
