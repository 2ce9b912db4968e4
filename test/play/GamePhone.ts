import { bundle } from '../../tools/build/bundle';
import { type GameFolder, gamesIn } from '../../tools/games';
import type { DeviceLab, PhoneOptions, PhonePage } from '../DeviceLab';
import { Fingers } from './Fingers';
import type { handles } from './handles';

/** What lies in the phone's memory, by key. */
export type Memory = Record<string, string>;

export type Handles = typeof handles & { restOf(name: string): Promise<{ x: number; y: number } | null> };

/** For broken games, not for busy machines. */
const LONGEST_START_MS = 100_000;

/** A game on a phone. Time stands still unless a test lets it go on. */
export class GamePhone<Game extends Handles> {
  /** Says in the page that the game can be played. */
  protected readonly isThere: string = '!!globalThis.game';

  protected constructor(
    readonly phone: PhonePage,
    private readonly place: GameFolder,
    readonly fingers: Fingers,
  ) {}

  /**
   * What the constructor needs: a phone with the hall open. The game in it comes with the handles of its `game.ts`.
   * `source`: the game's folder, here and under `games/`.
   */
  protected static async prepare(
    lab: DeviceLab,
    source: string,
    options: PhoneOptions,
  ): Promise<[PhonePage, GameFolder, Fingers]> {
    const [place] = gamesIn([source]);
    const scripts = { [`${place.folder}/${place.script}`]: await testBundle(place) };
    const phone = await lab.phone(null, { ...options, scripts });
    return [phone, place, await Fingers.on(phone)];
  }

  /** Picks the game in the hall. */
  async enter(): Promise<void> {
    await this.phone.getByText(this.place.title).tap();
    await this.ready();
  }

  async reload(): Promise<void> {
    const { phone } = this;
    // The page that is left would tell of what is still on its way to it, and that would count as trouble.
    while (phone.onTheWay.size > 0) await phone.waitForTimeout(20);
    await phone.view.goto(phone.view.url());
    await this.ready();
  }

  /** The pages before the game have no handles. */
  protected async ready(): Promise<void> {
    const { view } = this.phone;
    await view.waitForFunction(this.isThere, null, { polling: 50, timeout: LONGEST_START_MS }).catch(() => {
      throw new Error(`The game doesn't come up. ${this.report()}`);
    });
    this.fingers.picture = await this.ask((game) => game.picture);
  }

  /** What the page is doing. */
  private report(): string {
    const { view, onTheWay, lines } = this.phone;
    const files = [...onTheWay].map((request) => request.url());
    return [`It is at ${view.url()}, waits for:`, ...files, 'and said last:', ...lines.slice(-10)].join('\n');
  }

  /** The player has been here before. */
  remember(memory: Memory): Promise<void> {
    return this.phone.evaluate((texts) => {
      for (const [key, text] of Object.entries(texts)) localStorage.setItem(key, text);
    }, memory);
  }

  stored(key: string): Promise<string | null> {
    return this.phone.view.evaluate((name) => localStorage.getItem(name), key);
  }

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

  async touch(x: number, y: number): Promise<void> {
    const spot = this.fingers.onGlass({ x, y });
    await this.phone.touchscreen.tap(spot.x, spot.y);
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
    await this.phone.screenshot({ path: `look/${this.place.source}/${picture}.png` });
  }
}

const bundles = new Map<string, Promise<string>>();

/** A game with its handles, to be served in place of the script that its page asks for. */
export function testBundle({ source, script }: GameFolder): Promise<string> {
  const made =
    bundles.get(source) ??
    bundle(`test/${source}/game.ts`, script, { minify: !process.env.PLAIN }).then(
      (files) => files.find(({ path }) => path === script)!.content as string,
    );
  bundles.set(source, made);
  return made;
}
