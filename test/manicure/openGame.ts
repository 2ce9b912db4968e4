import type { PhoneOptions, PhoneShop } from '../phone';
import { GamePhone, SCALE, testBundle } from '../play/GamePhone';
import type { Act, Game } from './game';

const FOLDER = 'QV_SEVRO_LAYA';

/** What lies in the phone's memory, by key. */
type Memory = Record<string, string>;

/** The salon on a phone. */
export class SalonPhone extends GamePhone<Game> {
  /** With a memory, the player has been here before. */
  static async open(shop: PhoneShop, memory: Memory = {}, options?: PhoneOptions): Promise<SalonPhone> {
    const bundle = await testBundle('test/manicure/game.ts', 'js/bundle.js');
    const phone = await shop.phone(null, {
      height: 780,
      ...options,
      scripts: { [`${FOLDER}/js/bundle.js`]: bundle },
    });
    const game = new SalonPhone(phone, 'manicure');
    await phone.evaluate((texts) => {
      for (const [key, text] of Object.entries(texts)) localStorage.setItem(key, text);
    }, memory);
    await game.enter();
    return game;
  }

  /** Picks the game in the hall. */
  async enter(): Promise<void> {
    await this.phone.getByText('美甲小屋').tap();
    await this.ready();
  }

  private ready(): Promise<void> {
    return this.loaded('globalThis.game?.screens.length > 0');
  }

  /** Waits for a screen on top of the others. */
  async screen(name: string, seconds = 30): Promise<void> {
    const held = await this.phone.view.evaluate(
      `game.until(() => game.screens.at(-1) === ${JSON.stringify(name)}, ${seconds})`,
    );
    if (!held) throw new Error(`${name} is not on top: ${await this.ask((game) => game.screens)}`);
  }

  stored(key: string): Promise<string | null> {
    return this.phone.view.evaluate((name) => localStorage.getItem(name), key);
  }

  async gold(): Promise<number> {
    return JSON.parse((await this.stored('game-userdata')) ?? '{}').gold;
  }

  async reload(): Promise<void> {
    await this.phone.view.goto(this.phone.view.url());
    await this.ready();
  }

  /** Home, and the first stage behind it is ready. */
  async home(): Promise<void> {
    await this.screen('GameStartView');
    await this.until(({ ManicureSession }) => ManicureSession.bLoadEnd, 60);
  }

  /** Plays the level that is on with a finger on the phone's glass, until its end screen opens or so many steps are done. */
  async playLevel(steps = Number.POSITIVE_INFINITY): Promise<void> {
    const glass = await this.phone.context().newCDPSession(this.phone);
    const TOUCHES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd' } as const;
    let touches = false;
    const act = async ({ kind, x, y }: Act) => {
      if (!touches && kind !== 'down') return;
      touches = kind !== 'up';
      const type = TOUCHES[kind];
      await glass.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: touches ? [{ x: x * SCALE, y: y * SCALE }] : [],
      });
    };
    for (let i = 0; i < steps && (await this.ask(({ screens }) => screens.at(-1))) !== 'ShowOffView'; i++) {
      const acts = await this.ask(async (game) => {
        const acts = game.think();
        await game.run(acts.length ? 1 : 3);
        return acts;
      });
      for (const one of acts) await act(one);
    }
    await act({ kind: 'up', x: 0, y: 0 });
  }
}
