import type { Browser, CDPSession } from 'playwright-core';

/** Opens pages one after the other, as a phone would: with nobody listening, who makes the browser read scripts twice. */
export class Opener {
  private constructor(
    private readonly browser: CDPSession,
    private readonly browserContextId: string,
  ) {}

  static async start(browser: Browser): Promise<Opener> {
    const session = await browser.newBrowserCDPSession();
    const { browserContextId } = await session.send('Target.createBrowserContext');
    const opener = new Opener(session, browserContextId);
    await opener.open('about:blank'); // keeps the window: the browser is busy with itself whenever it opens one
    return opener;
  }

  /** How long a page takes to its first picture, and how much processor time it and the drawing need for that; both in ms. */
  async firstPicture(address: string): Promise<{ ms: number; work: number }> {
    const before = await this.processorTimes();
    const targetId = await this.open(address);
    let ms = Number.NaN;
    while (Number.isNaN(ms)) {
      await new Promise((done) => setTimeout(done, 20));
      const { targetInfo } = await this.browser.send('Target.getTargetInfo', { targetId });
      ms = Number.parseFloat(targetInfo.title);
    }
    let work = 0;
    for (const [process, time] of await this.processorTimes()) work += time - (before.get(process) ?? 0);
    await this.browser.send('Target.closeTarget', { targetId });
    return { ms, work };
  }

  async close(): Promise<void> {
    await this.browser.send('Target.disposeBrowserContext', { browserContextId: this.browserContextId });
    await this.browser.detach();
  }

  private async open(url: string): Promise<string> {
    const { browserContextId } = this;
    return (await this.browser.send('Target.createTarget', { url, browserContextId })).targetId;
  }

  /** For each process that runs pages or draws for them. */
  private async processorTimes(): Promise<Map<number, number>> {
    const { processInfo } = await this.browser.send('SystemInfo.getProcessInfo');
    const ours = processInfo.filter(({ type }) => type === 'renderer' || type === 'GPU');
    return new Map(ours.map(({ id, cpuTime }) => [id, cpuTime * 1000]));
  }
}
