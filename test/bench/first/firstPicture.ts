import type { BrowserContext, CDPSession } from 'playwright-core';

/** How long a page takes to its first picture, and how much processor time it and the drawing need for that; both in ms. */
export async function firstPicture(
  context: BrowserContext,
  address: string,
): Promise<{ ms: number; work: number }> {
  const page = await context.newPage();
  const browser = await context.browser()!.newBrowserCDPSession();
  const before = await processorTimes(browser);
  await page.goto(address);
  await page.waitForFunction('window.started', undefined, { timeout: 120_000, polling: 20 });
  let work = 0;
  for (const [process, time] of await processorTimes(browser)) work += time - (before.get(process) ?? 0);
  const ms = (await page.evaluate('started')) as number;
  await browser.detach();
  await page.close();
  return { ms, work };
}

/** Of each process that runs pages or draws for them. */
async function processorTimes(browser: CDPSession): Promise<Map<number, number>> {
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo');
  const ours = processInfo.filter(({ type }) => type === 'renderer' || type === 'GPU');
  return new Map(ours.map(({ id, cpuTime }) => [id, cpuTime * 1000]));
}
