import type { CDPSession, Request } from 'playwright-core';
import type { PhoneOptions, PhonePage, PhoneShop } from '../phone';
import { GamePhone, testBundle } from '../play/GamePhone';
import type { Game } from './game';

const SIZE = { width: 375, height: 667 };

/** How a plank may come down: as far from the middle of the next platform as its name says. */
export type Aim = 'perfect' | 'good' | 'fair' | 'edge' | 'short' | 'long';

/** The pet game on a phone. */
export class PetPhone extends GamePhone<Game> {
  private readonly onTheWay = new Set<Request>();

  private constructor(
    phone: PhonePage,
    private readonly glass: CDPSession,
  ) {
    super(phone, 'petrescue');
    phone.on('request', (request) => this.onTheWay.add(request));
    phone.on('requestfinished', (request) => this.onTheWay.delete(request));
    phone.on('requestfailed', (request) => this.onTheWay.delete(request));
  }

  /** Picks the game in the hall. `saved`: what lies in the phone's memory, by key. */
  static async open(
    shop: PhoneShop,
    { saved = {}, ...options }: PhoneOptions & { saved?: Record<string, string> } = {},
  ): Promise<PetPhone> {
    const scripts = { 'PawHaven/code.js': await testBundle('test/petrescue/game.ts', 'code.js') };
    const phone = await shop.phone(null, { ...SIZE, ...options, scripts });
    const game = new PetPhone(phone, await phone.context().newCDPSession(phone));
    await phone.evaluate((all) => {
      for (const [key, value] of Object.entries(all)) localStorage.setItem(key, value);
    }, saved);
    await phone.getByText('萌宠木板桥').tap();
    await game.ready();
    return game;
  }

  /** The main screen is there. */
  private async ready(): Promise<void> {
    await this.loaded('!!globalThis.game');
    await this.until((game) => game.screens.isOpen(game.UI.UI_Main), 60);
  }

  /** What lies in the phone's memory. */
  saved(key: string): Promise<string | null> {
    return this.phone.view.evaluate((name) => localStorage.getItem(name), key);
  }

  async reload(): Promise<void> {
    // What is still on its way would fail, and count as trouble.
    while (this.onTheWay.size > 0) await this.phone.waitForTimeout(20);
    await this.phone.view.goto(this.phone.view.url());
    await this.ready();
  }

  textOf(label: string): Promise<string | undefined> {
    return this.ask((game, name) => game.textOf(name), label);
  }

  /** Starts a run, or continues one. */
  async start(): Promise<void> {
    await this.tap('btnStartGame');
    await this.run(70);
  }

  /** A finger that rests on the glass for so many ticks. */
  async hold(ticks: number, end: 'touchEnd' | 'touchCancel' = 'touchEnd'): Promise<void> {
    const place = { x: 190, y: 500 };
    await this.glass.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place] });
    await this.run(ticks);
    await this.glass.send('Input.dispatchTouchEvent', { type: end, touchPoints: [] });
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
