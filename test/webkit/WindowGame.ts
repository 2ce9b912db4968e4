import type { Page } from 'playwright-core';
import { gamesIn } from '../../tools/games';
import type { Act } from '../play/Fingers';
import type { Handles, Memory } from '../play/GamePhone';

/** What the tests need of a browser's window. `WebKit` is one. */
export interface BrowserWindow {
  goto(url: string): Promise<unknown>;
  evaluate<T>(expression: string): Promise<T>;
  act(acts: Act[]): Promise<void>;
}

export const chromiumWindow = (page: Page): BrowserWindow => ({
  goto: (url) => page.goto(url),
  evaluate: (expression) => page.evaluate(expression),
  async act(acts) {
    for (const { kind, x, y } of acts) {
      if (kind !== 'up') await page.mouse.move(Math.round(x), Math.round(y));
      if (kind !== 'move') await page.mouse[kind]();
    }
  },
});

/** A game of `makeTestRoot` in any browser's window: the few operations of `GamePhone` that work over WebDriver. */
export class WindowGame<Game extends Handles> {
  private constructor(private readonly window: BrowserWindow) {}

  /** `site`: the stand-in phone's address, or a web root on `file://`, where the game's page is opened directly. */
  static async open<Game extends Handles>(
    window: BrowserWindow,
    site: string,
    source: string,
    memory: Memory = {},
  ): Promise<WindowGame<Game>> {
    const [{ folder }] = gamesIn([source]);
    if (site.startsWith('file:')) await window.goto(`${site}/${folder}/index.html`);
    else {
      await window.goto(site);
      await window.evaluate(`void Object.assign(localStorage, ${JSON.stringify(memory)})`);
      await window.goto(`${site}/?open=${folder}`);
    }
    const game = new WindowGame<Game>(window);
    // Until then the start page may be in the frame, or be just leaving it.
    while (
      !(await game.inPage('!!globalThis.game && !!document.querySelector("canvas")').catch(() => false))
    );
    return game;
  }

  ask<T, A = undefined>(question: (game: Game, argument: A) => T | Promise<T>, argument?: A): Promise<T> {
    return this.inPage(`(${question})(game, ${JSON.stringify(argument)})`);
  }

  async until(holds: (game: Game) => boolean): Promise<void> {
    if (await this.inPage(`game.until(() => (${holds})(game))`)) return;
    throw new Error([`It never came to this: ${holds}`, ...(await this.troubles())].join('\n'));
  }

  /** At places of the stage. Each act is followed by so many ticks. */
  async act(acts: Act[], ticks = 0): Promise<void> {
    const { left, top, scale } = await this.ask((game) => game.picture);
    for (const { kind, x, y } of acts) {
      const act: Act = { kind, x: left + x * scale, y: top + y * scale };
      await this.window.act([act]);
      // WebKit's driver doesn't wait for the page: the next tick could come first, and see the finger where it was.
      while (!(await this.inPage(`hasSeen(${JSON.stringify(act)})`)));
      if (ticks) await this.ask((game, count) => game.run(count), ticks);
    }
  }

  /** Keeps a finger on a place for so many ticks. */
  async press(place: { x: number; y: number }, ticks = 2): Promise<void> {
    await this.act([{ kind: 'down', ...place }], ticks);
    await this.act([{ kind: 'up', ...place }], 2);
  }

  async tap(node: string): Promise<void> {
    const middle = await this.ask((game, name) => game.restOf(name), node);
    if (!middle) throw new Error(`There is no ${node} to tap on`);
    await this.press(middle);
  }

  /** Draws a frame and returns the colours (red, green, blue) at places of the stage. */
  colorsAt(places: { x: number; y: number }[]): Promise<number[][]> {
    return this.ask((game, spots) => {
      const canvas = document.querySelector('canvas')!;
      const pixel = document.createElement('canvas').getContext('2d')!;
      const { left, top, scale } = game.picture;
      const box = canvas.getBoundingClientRect();
      game.drawFrame();
      return spots.map(({ x, y }) => {
        const [across, down] = [left + x * scale - box.left, top + y * scale - box.top];
        pixel.drawImage(canvas, Math.round(across), Math.round(down), 1, 1, 0, 0, 1, 1);
        return [...pixel.getImageData(0, 0, 1, 1).data.slice(0, 3)];
      });
    }, places);
  }

  /** Uncaught errors, alerts and `console.error` lines so far. */
  troubles(): Promise<string[]> {
    return this.inPage('troubles');
  }

  private inPage<T>(expression: string): Promise<T> {
    const page = `(document.querySelector('#view')?.contentWindow ?? window)`;
    return this.window.evaluate(`${page}.eval(${JSON.stringify(expression)})`);
  }
}
