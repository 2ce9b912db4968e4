import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import type { UserRecord } from '../../games/ball/GameUserData';
import { bundle } from '../../tools/build/bundle';
import type { PhoneOptions, PhonePage, PhoneShop } from '../phone';
import type { Game } from './game';

const FOLDER = 'QV_TOLPA_LAYA';
const TITLE = '滚球大冒险';
/** Page pixels per stage unit. */
const SCALE = 0.5;
const TOUCHES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd' } as const;

/** In records of players whom the sign-in leaves alone. */
export const signedToday = { isSign: true, curDay: new Date().getDate() };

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

  /** Picks the game in the hall. With a record, the player has been here before. */
  static async open(
    shop: PhoneShop,
    record?: Partial<UserRecord>,
    options?: PhoneOptions,
  ): Promise<BallPhone> {
    const scripts = { [`${FOLDER}/js/bundle.js`]: await testBundle() };
    const phone = await shop.phone(null, { height: 780, ...options, scripts });
    const game = new BallPhone(phone);
    if (record) await game.keep(record);
    await phone.getByText(TITLE).tap();
    await game.loaded();
    return game;
  }

  private keep(record: Partial<UserRecord>): Promise<void> {
    return this.phone.evaluate((text) => localStorage.setItem('userData', text), JSON.stringify(record));
  }

  /** The pages before it have no game, and may be gone while they are asked. */
  private async loaded(): Promise<void> {
    const isThere = () => this.phone.view.evaluate('globalThis.game?.screens.length > 0').catch(() => false);
    while (!(await isThere())) await this.phone.waitForTimeout(50);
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

  /** What lies in the phone's memory. */
  saved(): Promise<Partial<UserRecord>>;
  saved<K extends keyof UserRecord>(field: K): Promise<UserRecord[K]>;
  async saved(field?: keyof UserRecord): Promise<unknown> {
    const text = await this.phone.view.evaluate(() => localStorage.getItem('userData'));
    const record: Partial<UserRecord> = JSON.parse(text ?? '{}');
    return field ? record[field] : record;
  }

  /** Loads the page again, with another record if one is given. */
  async reload(record?: Partial<UserRecord>): Promise<void> {
    if (record) await this.keep(record);
    await this.phone.view.goto(this.phone.view.url());
    await this.loaded();
  }

  /** The course is set up, and the start view's controls work: they wait for a second. */
  async startView(): Promise<void> {
    await this.until(({ GameGlobals }) => GameGlobals.curLevelManager?.isReady === true);
    await this.run(70);
  }

  /** Starts the run, past the offer to try a skin. */
  async start(): Promise<void> {
    await this.startView();
    await this.touch(360, 800);
    await this.until(({ GameGlobals, screens }) => screens.length > 1 || GameGlobals.isingame);
    if ((await this.top()) === 'Push') await this.tap('btn_nothank');
    await this.until(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying);
  }

  play(line: GuidePoint[]): Promise<number> {
    return this.ask((game, way) => game.play(way), line);
  }

  async touch(x: number, y: number): Promise<void> {
    await this.phone.touchscreen.tap(x * SCALE, y * SCALE);
    await this.run(2);
  }

  /** Name of the topmost screen. */
  async top(): Promise<string | undefined> {
    return this.ask(({ screens }) => screens.at(-1));
  }

  /** After a fall: on without a video. */
  async goOn(): Promise<void> {
    const outOfBalls = (await this.saved('Blood')) === 0;
    await this.tap(outOfBalls ? 'getBtn2' : 'btn_nothank');
    await this.screen('GameRun');
  }

  /** Taps the middle of a node, once it shows and has come to rest. */
  async tap(node: string): Promise<void> {
    const middle = await this.ask((game, name) => game.restOf(name), node);
    if (!middle) throw new Error(`There is no ${node} to tap on ${await this.ask(({ screens }) => screens)}`);
    await this.touch(middle.x, middle.y);
  }

  /** Plays the course that is on with a finger on the phone's glass, until another screen opens over the run. */
  async playByHand(line: GuidePoint[]): Promise<void> {
    const glass = await this.phone.context().newCDPSession(this.phone);
    await this.ask((game, way) => game.follow(way), line);
    for (;;) {
      const { act, over } = await this.ask(async (game) => {
        // A browser hands on one move a picture, however many the finger made.
        let act = game.think();
        for (let more = 2; more > 0 && act?.kind === 'move'; more--) act = game.think() ?? act;
        await game.run(3);
        return { act, over: game.screens.length > 1 };
      });
      if (over) break;
      if (!act) continue;
      const type = TOUCHES[act.kind];
      const touchPoints = act.kind === 'up' ? [] : [{ x: act.x * SCALE, y: act.y * SCALE }];
      await glass.send('Input.dispatchTouchEvent', { type, touchPoints });
    }
    await glass.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** A picture for people, under `look/ball/`. */
  async look(name: string): Promise<void> {
    await this.ask((game) => game.drawFrame());
    await this.phone.screenshot({ path: `look/ball/${name}.png` });
  }
}
