import type { DeviceLab, PhoneOptions } from '../DeviceLab';
import { GamePhone, type Memory } from '../play/GamePhone';
import type { Game } from './game';

/** The salon on a phone. */
export class SalonPhone extends GamePhone<Game> {
  protected override readonly isThere = 'globalThis.game?.screens.length > 0';

  /** Picks the game in the hall. With a memory, the player has been here before. */
  static async open(lab: DeviceLab, memory: Memory = {}, options?: PhoneOptions): Promise<SalonPhone> {
    const game = new SalonPhone(...(await GamePhone.prepare(lab, 'manicure', { height: 780, ...options })));
    await game.remember(memory);
    await game.enter();
    return game;
  }

  /** Waits for a screen on top of the others. */
  async screen(name: string, seconds = 30): Promise<void> {
    const held = await this.phone.view.evaluate(
      `game.until(() => game.screens.at(-1) === ${JSON.stringify(name)}, ${seconds})`,
    );
    if (!held) throw new Error(`${name} is not on top: ${await this.ask((game) => game.screens)}`);
  }

  async gold(): Promise<number> {
    return JSON.parse((await this.stored('game-userdata')) ?? '{}').gold;
  }

  /** Home, the first stage behind it is ready, and nothing of the customer is still on its way. */
  async home(): Promise<void> {
    await this.screen('GameStartView');
    await this.until(
      ({ ManicureSession, ManicureScene, loader }) =>
        ManicureSession.bLoadEnd && !!loader.get(`customers/${ManicureScene.instance.customer}-joy.png`),
      60,
    );
  }

  /** Plays the level that is on with a finger on the phone's glass, until its end screen opens or so many steps are done. */
  async playLevel(steps = Number.POSITIVE_INFINITY): Promise<void> {
    for (let i = 0; i < steps && (await this.ask(({ screens }) => screens.at(-1))) !== 'ShowOffView'; i++) {
      const acts = await this.ask(async (game) => {
        const acts = game.think();
        await game.run(acts.length ? 1 : 3);
        return acts;
      });
      for (const act of acts) await this.fingers.act(act);
    }
    await this.fingers.act({ kind: 'up', x: 0, y: 0 });
  }
}
