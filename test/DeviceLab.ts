import type { Browser, Frame } from 'playwright-core';
import type { Answers } from '../host/answers';
import type { Action } from '../host/panel';
import { type Server, startServer } from '../tools/serve/server';
import { type OpenPage, openBrowser, openPage, type PageOptions } from './browser';

export interface PhoneOptions extends Partial<Answers>, PageOptions {}

export interface PhonePage extends OpenPage {
  /** The web view. It keeps its identity when the page in it changes. */
  view: Frame;
  /** What pages asked of the phone so far. */
  actions(): Promise<Action[]>;
  /** Changes what the phone answers from now on. */
  answer(answers: Partial<Answers>): Promise<void>;
}

/** Opens stand-in phones: a server and a browser. Close it when done. */
export class DeviceLab {
  private constructor(
    readonly server: Server,
    readonly browser: Browser,
  ) {}

  static async open(root?: string): Promise<DeviceLab> {
    return new DeviceLab(await startServer({ root }), await openBrowser());
  }

  /** A phone with a fresh profile, in the hall or straight in a game. Videos are short unless told otherwise. */
  async phone(open: string | null = null, options: PhoneOptions = {}): Promise<PhonePage> {
    const { width, height, touch, scale, userAgent, scripts, ...answers } = {
      videoSeconds: 0.2,
      spotSeconds: 0,
      ...options,
    };
    const address = new URLSearchParams(Object.entries(answers).map(([key, value]) => [key, String(value)]));
    if (open) address.set('open', open);
    const page = await openPage(this.browser, `${this.server.url}/?${address}`, {
      width,
      height,
      touch,
      scale,
      userAgent,
      scripts,
    });
    const view = await (await page.waitForSelector('#view', { state: 'attached' })).contentFrame();
    if (!view) throw new Error('The phone has no web view');
    return Object.assign(page, {
      view,
      actions: () =>
        page.evaluate(() => (window as unknown as { phone: { actions: Action[] } }).phone.actions),
      answer: (changes: Partial<Answers>) =>
        page.evaluate((values) => {
          Object.assign((window as unknown as { phone: { answers: Answers } }).phone.answers, values);
        }, changes),
    });
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }
}
