import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import type { UserRecord } from '../../games/ball/GameUserData';
import type { PhoneOptions, PhoneShop } from '../phone';
import { GamePhone, SCALE, testBundle } from '../play/GamePhone';
import type { Game } from './game';

const FOLDER = 'QV_TOLPA_LAYA';
const TITLE = '滚球大冒险';
const TOUCHES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd' } as const;

/** In records of players whom the sign-in leaves alone. */
export const signedToday = { isSign: true, curDay: new Date().getDate() };

/** The ball game on a phone. */
export class BallPhone extends GamePhone<Game> {
  /** Picks the game in the hall. With a record, the player has been here before. */
  static async open(
    shop: PhoneShop,
    record?: Partial<UserRecord>,
    options?: PhoneOptions,
  ): Promise<BallPhone> {
    const scripts = { [`${FOLDER}/js/bundle.js`]: await testBundle('test/ball/game.ts', 'js/bundle.js') };
    const phone = await shop.phone(null, { height: 780, ...options, scripts });
    const game = new BallPhone(phone, 'ball');
    if (record) await game.keep(record);
    await phone.getByText(TITLE).tap();
    await game.ready();
    return game;
  }

  private keep(record: Partial<UserRecord>): Promise<void> {
    return this.phone.evaluate((text) => localStorage.setItem('userData', text), JSON.stringify(record));
  }

  private ready(): Promise<void> {
    return this.loaded('globalThis.game?.screens.length > 0');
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
    await this.ready();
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
}
