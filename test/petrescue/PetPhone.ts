import type { DeviceLab, PhoneOptions } from '../DeviceLab';
import { GamePhone, type Memory } from '../play/GamePhone';
import type { Game } from './game';

const SIZE = { width: 375, height: 667 };
/** Where the finger rests while a plank grows. */
const REST = [380, 1000] as const;

/** How a plank may come down: as far from the middle of the next platform as its name says. */
export type Aim = 'perfect' | 'good' | 'fair' | 'edge' | 'short' | 'long';

/** The plank game on a phone. */
export class PetPhone extends GamePhone<Game> {
  /** Picks the game in the hall. */
  static async open(
    lab: DeviceLab,
    { saved = {}, ...options }: PhoneOptions & { saved?: Memory } = {},
  ): Promise<PetPhone> {
    const game = new PetPhone(...(await GamePhone.prepare(lab, 'petrescue', { ...SIZE, ...options })));
    await game.remember(saved);
    await game.enter();
    return game;
  }

  /** The main screen is there. */
  protected override async ready(): Promise<void> {
    await super.ready();
    await this.until((game) => game.screens.isOpen(game.UI.UI_Main), 60);
  }

  textOf(label: string): Promise<string | undefined> {
    return this.ask((game, name) => game.textOf(name), label);
  }

  /** Taps a card in a row of pets or characters. */
  async tapCard(list: string, index: number): Promise<void> {
    await this.run(20);
    const { x, y } = await this.ask((game, card) => game.middleOfCard(card.list, card.index), {
      list,
      index,
    });
    await this.touch(x, y);
  }

  /** Chests come by chance: closes the wheel if one has opened it. */
  async closeDial(): Promise<void> {
    if (await this.ask((game) => game.screens.isOpen(game.UI.UI_Dial))) await this.tap('btnClose');
  }

  /** Starts a run, or continues one. */
  async start(): Promise<void> {
    await this.tap('btnStartGame');
    await this.run(70);
  }

  /** A finger that rests on the glass for so many ticks. */
  async hold(ticks: number, end: 'lift' | 'cancel' = 'lift'): Promise<void> {
    await this.fingers.press(...REST);
    await this.run(ticks);
    await this.fingers[end]();
    await this.run(1);
  }

  /** Holds as long as the plank needs. */
  async lay(aim: Aim): Promise<void> {
    await this.until((game) => game.play.curState === game.GameState.ready);
    const { middle, half, speed } = await this.ask((game) => game.gap);
    const off = {
      perfect: 0,
      good: 0.2,
      fair: 0.4,
      edge: (0.5 + half) / 2,
      short: half + 0.4,
      long: -half - 0.25,
    };
    await this.hold(Math.round(((middle - off[aim]) / speed) * 60));
  }

  /** Lays a plank and walks over it. */
  async cross(aim: Aim): Promise<void> {
    const step = await this.ask((game) => game.play.stepCount);
    await this.lay(aim);
    await this.phone.view.evaluate(`game.until(() => game.play.stepCount > ${step})`);
  }
}
