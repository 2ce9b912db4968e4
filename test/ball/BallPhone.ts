import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import type { UserRecord } from '../../games/ball/GameUserData';
import type { DeviceLab, PhoneOptions } from '../DeviceLab';
import { GamePhone } from '../play/GamePhone';
import type { Game } from './game';

/** In records of players whom the sign-in leaves alone. */
export const signedToday = {
  isSign: true,
  get curDay() {
    return new Date().getDate(); // midnight may come between two tests
  },
};

const memoryOf = (record: Partial<UserRecord>) => ({ userData: JSON.stringify(record) });

/** The ball game on a phone. */
export class BallPhone extends GamePhone<Game> {
  protected override readonly isThere = 'globalThis.game?.screens.length > 0';

  /** Picks the game in the hall. With a record, the player has been here before. */
  static async open(
    lab: DeviceLab,
    record?: Partial<UserRecord>,
    options?: PhoneOptions,
  ): Promise<BallPhone> {
    const game = new BallPhone(...(await GamePhone.prepare(lab, 'ball', { height: 780, ...options })));
    if (record) await game.remember(memoryOf(record));
    await game.enter();
    return game;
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
    const record: Partial<UserRecord> = JSON.parse((await this.stored('userData')) ?? '{}');
    return field ? record[field] : record;
  }

  /** Loads the page again, with another record if one is given. */
  override async reload(record?: Partial<UserRecord>): Promise<void> {
    if (record) await this.remember(memoryOf(record));
    await super.reload();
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

  /** Of a label on the topmost screen. */
  textOf(label: string): Promise<string> {
    return this.ask((game, name) => game.textOf(name), label);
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
    await this.ask((game, way) => game.follow(way), line);
    for (;;) {
      const { act, over } = await this.ask(async (game) => {
        // A browser hands on one move a frame, however many the finger made.
        let act = game.think();
        for (let more = 2; more > 0 && act?.kind === 'move'; more--) act = game.think() ?? act;
        await game.run(3);
        return { act, over: game.screens.length > 1 };
      });
      if (over) break;
      if (act) await this.fingers.act(act);
    }
    await this.fingers.act({ kind: 'up', x: 0, y: 0 });
  }
}
