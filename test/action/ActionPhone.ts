import type { SaveData } from '../../games/action/world/data/SaveData';
import type { DeviceLab, PhoneOptions, PhonePage } from '../DeviceLab';
import { GamePhone } from '../play/GamePhone';
import type { Game } from './game';

/** The width of the stage is half as many points, as `GamePhone` reckons; the phone lies on its side. */
const SIZE = { width: 734, height: 375 };

/** A player who has been here before, and knows the buttons. */
export const learned: Partial<SaveData> = { firstGame: false, guideId: 90 };

/** The action game on a phone. */
export class ActionPhone extends GamePhone<Game> {
  /** Picks the game in the hall. With a record, the player has been here before. */
  static async open(
    lab: DeviceLab,
    record?: Partial<SaveData>,
    options?: PhoneOptions,
    /** Before the game is asked for. */
    prepare?: (phone: PhonePage) => Promise<void>,
  ): Promise<ActionPhone> {
    const game = new ActionPhone(...(await GamePhone.prepare(lab, 'action', { ...SIZE, ...options })));
    await prepare?.(game.phone);
    if (record) await game.remember({ 'game01.sav': JSON.stringify(JSON.stringify(record)) });
    await game.enter();
    return game;
  }

  /** Keeps a finger on a node. */
  async hold(node: string, ticks: number): Promise<void> {
    const place = await this.ask((game, name) => game.restOf(name), node);
    if (!place) throw new Error(`There is no ${node} to hold`);
    await this.fingers.press(place.x, place.y);
    await this.run(ticks);
    await this.fingers.lift();
    await this.run(3);
  }

  /** The main menu is open. */
  async menu(): Promise<void> {
    await this.until(({ screens }) => screens.includes('Main'));
  }

  /** The first level stands. */
  async town(): Promise<void> {
    await this.until((game) => game.running, 90);
  }
}
