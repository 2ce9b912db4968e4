import type { SaveData } from '../../games/action/world/data/SaveData';
import type { PhoneOptions, PhonePage, PhoneShop } from '../phone';
import { GamePhone, SCALE, testBundle } from '../play/GamePhone';
import type { Game } from './game';

const FOLDER = 'QV_KAMB_LAYA';
const TITLE = '小鹿闹翻天';
/** The width of the stage is half as many points, as `GamePhone` reckons; the phone lies on its side. */
const SIZE = { width: 734, height: 375 };

/** A player who has been here before, and knows the buttons. */
export const learned: Partial<SaveData> = { firstGame: false, guideId: 90 };

/** The action game on a phone. */
export class ActionPhone extends GamePhone<Game> {
  static readonly game = { folder: FOLDER, title: TITLE };

  /** Picks the game in the hall. With a record, the player has been here before. */
  static async open(
    shop: PhoneShop,
    record?: Partial<SaveData>,
    options?: PhoneOptions,
    /** Before the game is asked for. */
    prepare?: (phone: PhonePage) => Promise<void>,
  ): Promise<ActionPhone> {
    const scripts = { [`${FOLDER}/js/bundle.js`]: await testBundle('test/action/game.ts', 'js/bundle.js') };
    const phone = await shop.phone(null, { ...SIZE, ...options, scripts });
    const game = new ActionPhone(phone, 'action');
    await prepare?.(phone);
    if (record)
      await phone.evaluate(
        (text) => localStorage.setItem('game01.sav', text),
        JSON.stringify(JSON.stringify(record)),
      );
    await phone.getByText(TITLE).tap();
    await game.loaded('!!globalThis.game');
    return game;
  }

  async reload(): Promise<void> {
    await this.phone.view.goto(this.phone.view.url());
    await this.loaded('!!globalThis.game');
  }

  /** Keeps a finger on a node. */
  async hold(node: string, ticks: number): Promise<void> {
    const place = await this.ask((game, name) => game.restOf(name), node);
    if (!place) throw new Error(`There is no ${node} to hold`);
    const touches = await this.phone.context().newCDPSession(this.phone);
    const point = { x: place.x * SCALE, y: place.y * SCALE };
    await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] });
    await this.run(ticks);
    await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await this.run(3);
  }

  /** The first level stands. */
  async town(): Promise<void> {
    await this.until((game) => game.running, 90);
  }
}
