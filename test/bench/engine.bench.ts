import { openPage } from '../browser';
import type { Bench, Figure } from '../figures';
import type { PhoneShop } from '../phone';

/**
 * The engine against the same scene written straight on its libraries: processor time for one tick and one picture,
 * both versions in turns on one page.
 */
const bench: Bench = async (shop) => [...(await frames(shop)), await starts(shop)];
export default bench;

/** From opening a page to its first picture, in turns. Here no file is waited for, while the engine translates shaders for later, too. */
async function starts({ browser, server }: PhoneShop): Promise<Figure> {
  const times: Record<string, number[]> = { engine: [], bare: [] };
  for (let round = 0; round < 3; round++) {
    for (const [name, all] of Object.entries(times)) {
      const page = await openPage(browser, `${server.url}/yard/bench?alone=${name}`, {
        width: 240,
        height: 200,
      });
      await page.waitForFunction('window.started', undefined, { timeout: 120_000 });
      all.push((await page.evaluate('started')) as number);
      await page.context().close();
    }
  }
  const [engine, bare] = [Math.min(...times.engine!), Math.min(...times.bare!)];
  return { name: 'first picture after opening the page, ratio', value: engine / bare, limit: 1.5 };
}

async function frames({ browser, server }: PhoneShop): Promise<Figure[]> {
  const page = await openPage(browser, `${server.url}/yard/bench`, { width: 240, height: 200 });
  await page.waitForFunction('window.measure', undefined, { timeout: 120_000 });
  const measure = (frames: number) =>
    page.evaluate(`measure(${frames})`) as Promise<
      Record<'engine' | 'bare', { ms: number; painted: number; touches: number }>
    >;
  await measure(120); // until the boxes have fallen and the code is warm
  const { engine, bare } = await measure(600);
  await page.close();
  return [
    { name: 'engine, one tick and one picture', value: engine.ms, unit: 'ms' },
    { name: 'three, pixi and Rapier alone', value: bare.ms, unit: 'ms' },
    { name: 'ratio', value: engine.ms / bare.ms, limit: 1.1 },
    { name: 'ratio with painting', value: engine.painted / bare.painted, limit: 1.2 },
    { name: 'ratio of touches told', value: engine.touches / bare.touches },
  ];
}
