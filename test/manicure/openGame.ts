import type { PhoneOptions, PhoneShop } from '../phone';
import { GamePhone, SCALE, testBundle } from '../play/GamePhone';
import type { Game } from './game';

const FOLDER = 'QV_SEVRO_LAYA';

/** What lies in the phone's memory, by key. */
export type Memory = Record<string, string>;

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
    await phone.getByText('美甲小屋').tap();
    await game.ready();
    return game;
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

  /** The finger's way in stage units, by real touches. `then` runs at each place while the finger is down. */
  async drag(way: [x: number, y: number][], ticks = 2): Promise<void> {
    const glass = await this.phone.context().newCDPSession(this.phone);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', place?: [number, number]) =>
      glass.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: place ? [{ x: place[0] * SCALE, y: place[1] * SCALE }] : [],
      });
    await send('touchStart', way[0]);
    await this.run(ticks);
    for (const place of way.slice(1)) {
      await send('touchMove', place);
      await this.run(ticks);
    }
    await send('touchEnd');
    await this.run(ticks);
  }
}
